import { createEnum } from '@ql/core/enumerations';
import { Answer } from '@ql/domain/questions';

import type { Drawn } from '../drawings';
import {
  CrackedSausage,
  HardLumps,
  LiquidStool,
  LumpySausage,
  MushyStool,
  SmoothSausage,
  SoftBlobs,
} from './pictures';

class StoolType extends Answer {
  constructor(
    label: string,
    apiValue: string,
    override readonly Icon: Drawn,
    readonly caption: string,
  ) {
    super(label, apiValue, 0, Icon);
  }
}

/** The Bristol stool scale. */
export const BristolStoolScaleEnum = createEnum('BristolStoolScale', {
  HardLumps: new StoolType(
    'Separate hard lumps like nuts (hard to pass)',
    'SEPARATE_HARD_LUMPS_LIKE_NUTS',
    HardLumps,
    'Type 1 - Hard lumps',
  ),
  LumpySausage: new StoolType(
    'Sausage-shaped but lumpy',
    'SAUSAGE_SHAPED_BUT_LUMPY',
    LumpySausage,
    'Type 2 - Lumpy sausage',
  ),
  CrackedSausage: new StoolType(
    'Like a sausage but with cracks on its surface',
    'LIKE_A_SAUSAGE_BUT_WITH_CRACKS_ON_ITS_SURFACE',
    CrackedSausage,
    'Type 3 - Cracked sausage',
  ),
  SmoothSausage: new StoolType(
    'Like a sausage or snake – smooth and soft',
    'LIKE_A_SAUSAGE_OR_SNAKE_SMOOTH_AND_SOFT',
    SmoothSausage,
    'Type 4 - Smooth sausage',
  ),
  SoftBlobs: new StoolType(
    'Soft blobs with clear cut edges (easy to pass)',
    'SOFT_BLOBS_WITH_CLEAR_CUT_EDGES',
    SoftBlobs,
    'Type 5 - Soft blobs',
  ),
  MushyStool: new StoolType(
    'Fluffy pieces with ragged edges, a mushy stool',
    'FLUFFY_PIECES_WITH_RAGGED_EDGES_A_MUSHY_STOOL',
    MushyStool,
    'Type 6 - Mushy stool',
  ),
  LiquidStool: new StoolType(
    'Watery, no solid pieces',
    'WATERY_NO_SOLID_PIECES_ENTIRELY_LIQUID',
    LiquidStool,
    'Type 7 - Liquid stool',
  ),
});

export const BowelSymptomsMedicationEnum = createEnum('BowelSymptomsMedication', {
  Softeners: new Answer('Softeners (e.g. docusate)', 'SOFTENERS'),
  StimulantLaxatives: new Answer(
    'Stimulant laxatives (e.g. senna, bisacodyl)',
    'STIMULANT_LAXATIVES',
  ),
  OsmoticLaxatives: new Answer(
    'Osmotic laxatives (e.g. macrogols, lactulose)',
    'OSMOTIC_LAXATIVES',
  ),
  BulkFormingLaxatives: new Answer(
    'Bulk-forming laxatives (e.g. ispaghula husk-Fybogel)',
    'BULK_FORMING_LAXATIVES',
  ),
});
