import { formGroupForForm, type FormGroup, type MedicinalProduct } from '@ql/domain/medication';
import { View, type ColorValue } from 'react-native';

import {
  IconMedicinalFormCapsules,
  IconMedicinalFormCreamsGelsOintments,
  IconMedicinalFormDrops,
  IconMedicinalFormGums,
  IconMedicinalFormInhalant,
  IconMedicinalFormInjections,
  IconMedicinalFormLiquids,
  IconMedicinalFormOther,
  IconMedicinalFormPatchesFilms,
  IconMedicinalFormPowdersGranules,
  IconMedicinalFormSprays,
  IconMedicinalFormSuppository,
  IconMedicinalFormTablets,
  IconSchedule,
} from '../drawings';
import { styled, useTheme } from '../theme';
import type { IconType } from '../widgets';

const icons: Readonly<Record<FormGroup, IconType>> = {
  CAPSULES: IconMedicinalFormCapsules,
  TABLETS: IconMedicinalFormTablets,
  GUMS: IconMedicinalFormGums,
  SPRAYS: IconMedicinalFormSprays,
  INHALANT: IconMedicinalFormInhalant,
  DROPS: IconMedicinalFormDrops,
  PATCHES_AND_FILMS: IconMedicinalFormPatchesFilms,
  INTERNALS: IconMedicinalFormSuppository,
  CREAMS_GELS_AND_OINTMENTS: IconMedicinalFormCreamsGelsOintments,
  POWDERS_AND_GRANULES: IconMedicinalFormPowdersGranules,
  LIQUIDS: IconMedicinalFormLiquids,
  INJECTIONS: IconMedicinalFormInjections,
  OTHER: IconMedicinalFormOther,
  UNDEFINED: IconMedicinalFormOther,
};

export const administrationFormIconSource = ({ form }: MedicinalProduct): IconType =>
  icons[formGroupForForm(form)];

function PlainIcon({ Icon }: { readonly Icon: IconType }) {
  const { defaultColor } = useTheme().text;
  return <Icon width={40} height={40} fill={defaultColor} />;
}

/** Beside the name of a product in a form or a search. */
export const ProductIcon = ({ product }: { readonly product: MedicinalProduct }) => (
  <PlainIcon Icon={administrationFormIconSource(product)} />
);

const sizes = {
  normal: { box: 62, badge: 60, onBadge: 38, alone: 50 },
  compact: { box: 35, badge: 35, onBadge: 22, alone: 30 },
};

const Box = styled(View, { alignItems: 'center', justifyContent: 'center' });

const Badge = styled(View, { position: 'absolute' });

interface MedicinalProductFormIconInputs {
  readonly Icon: IconType;
  /** On the badge of what has a schedule. */
  readonly isScheduled: boolean;
  readonly compact?: boolean;
  readonly iconColor?: ColorValue | undefined;
  readonly BackgroundIcon?: IconType;
  readonly backgroundIconColor?: ColorValue | undefined;
}

export function MedicinalProductFormIcon({
  Icon,
  isScheduled,
  compact = false,
  iconColor,
  BackgroundIcon = IconSchedule,
  backgroundIconColor,
}: MedicinalProductFormIconInputs) {
  const { defaultColor } = useTheme().text;
  const { box, badge, onBadge, alone } = sizes[compact ? 'compact' : 'normal'];
  const size = isScheduled ? onBadge : alone;
  return (
    <Box style={{ width: box, height: badge }}>
      {isScheduled && (
        <Badge>
          <BackgroundIcon width={badge} height={badge} fill={backgroundIconColor ?? defaultColor} />
        </Badge>
      )}
      {/* The badge has its rings above, and its free space a little lower. */}
      <View style={{ marginTop: isScheduled ? 5 : 0 }}>
        <Icon width={size} height={size} fill={iconColor ?? defaultColor} />
      </View>
    </Box>
  );
}
