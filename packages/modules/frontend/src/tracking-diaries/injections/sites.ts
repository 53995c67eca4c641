import { createEnum } from '@ql/core/enumerations';
import { Answer } from '@ql/domain/questions';

import { siteDrawing } from './site-drawings';

const site = (name: string, apiValue: string, ...[drawing]: [Parameters<typeof siteDrawing>[1]]) =>
  new Answer(name, apiValue, 0, siteDrawing(name, drawing));

const arm = { body: 'arm', x: 106, y: 96 } as const;
const thigh = { body: 'thigh', x: 82, y: 88 } as const;

export const Sites = createEnum('PalveronInjectionSites', {
  LeftArm: site('Left arm', 'LEFT_ARM', arm),
  RightArm: site('Right arm', 'RIGHT_ARM', { ...arm, isMirrored: true }),
  LeftAbdomen: site('Left abdomen', 'LEFT_ABDOMEN', { body: 'abdomen', x: 100, y: 84 }),
  RightAbdomen: site('Right abdomen', 'RIGHT_ABDOMEN', { body: 'abdomen', x: 50, y: 84 }),
  LeftThigh: site('Left thigh', 'LEFT_THIGH', thigh),
  RightThigh: site('Right thigh', 'RIGHT_THIGH', { ...thigh, isMirrored: true }),
  LeftButtock: site('Left buttock', 'LEFT_BUTTOCK', { body: 'buttocks', x: 46, y: 70 }),
  RightButtock: site('Right buttock', 'RIGHT_BUTTOCK', { body: 'buttocks', x: 104, y: 70 }),
});
