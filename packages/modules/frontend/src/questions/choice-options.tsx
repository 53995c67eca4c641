import type { Choice } from '@ql/domain/questions';
import { device } from '@ql/platform/device';
import { View } from 'react-native';

import { IconTick } from '../drawings';
import { styled, useTheme } from '../theme';
import {
  defaultDropShadow,
  hasLargeText,
  Text,
  ThemedPressable,
  ThemedStyledText,
  themedPressableDropShadow,
} from '../widgets';
import { withoutMarkup } from './question-name';

export interface ChoiceOptionProps {
  readonly choice: Choice;
  readonly role: 'radio' | 'checkbox';
  readonly selected: boolean;
  readonly onPress: () => void;
}

const pressing = ({ choice, role, selected, onPress }: ChoiceOptionProps) => ({
  role,
  onPress,
  'aria-checked': selected,
  accessibilityHint: `${selected ? 'Deselect' : 'Select'} ${withoutMarkup(choice.label)}`,
});

function useColours(selected: boolean) {
  const { option } = useTheme().multipleChoiceQuestion;
  return {
    backgroundColor: selected ? option.selectedBackgroundColor : option.backgroundColor,
    color: selected ? option.selectedColor : option.color,
    rippleColor: selected ? option.selectedAndroidRippleColor : undefined,
  };
}

const Tick = ({ selected, size }: { readonly selected: boolean; readonly size: number }) => (
  <View style={{ opacity: selected ? 1 : 0 }}>
    <IconTick width={size} height={size} fill={useTheme().multipleChoiceQuestion.option.tickTint} />
  </View>
);

const TICK_WIDTH = 45;

interface ListOptionProps extends ChoiceOptionProps {
  readonly isFirst: boolean;
  readonly isLast: boolean;
  /** Leaves room for the scale at the left. */
  readonly isIndented: boolean;
}

export function ListOption({ isFirst, isLast, isIndented, ...inputs }: ListOptionProps) {
  const { option, borderRadius } = useTheme().multipleChoiceQuestion;
  const { label, Icon } = inputs.choice;
  const { backgroundColor, color, rippleColor } = useColours(inputs.selected);
  const top = isFirst ? borderRadius : 0;
  const bottom = isLast ? borderRadius : 0;
  return (
    <ThemedPressable
      {...pressing(inputs)}
      rippleColor={rippleColor}
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        minHeight: 60,
        overflow: 'hidden',
        marginLeft: isIndented ? 20 : 0,
        borderTopLeftRadius: isIndented ? 0 : top,
        borderBottomLeftRadius: isIndented ? 0 : bottom,
        borderTopRightRadius: top,
        borderBottomRightRadius: bottom,
        borderBottomWidth: isLast ? 0 : 1,
        borderBottomColor: option.borderColor,
        backgroundColor,
      }}
    >
      {Icon && (
        <View style={{ paddingLeft: 10 }}>
          <Icon width={40} height={40} />
        </View>
      )}
      <ThemedStyledText
        adjustsFontSizeToFit
        style={[
          option.fontSize,
          option.fontWeight,
          { flex: 1, paddingVertical: 10, color },
          Icon || hasLargeText()
            ? { paddingLeft: 10 }
            : // As wide as the tick.
              { paddingLeft: TICK_WIDTH, textAlign: 'center' },
        ]}
      >
        {label}
      </ThemedStyledText>
      <View style={{ width: TICK_WIDTH, alignItems: 'center' }}>
        <Tick selected={inputs.selected} size={30} />
      </View>
    </ThemedPressable>
  );
}

const TileSlot = styled(View, { width: '50%' }, (_, { primitives: { spacing } }) => ({
  paddingHorizontal: spacing.small / 2,
  paddingBottom: spacing.small,
}));

export function TiledOption(inputs: ChoiceOptionProps) {
  const { multipleChoiceQuestion, primitives } = useTheme();
  const { option, borderRadius } = multipleChoiceQuestion;
  const { label, Icon } = inputs.choice;
  const { backgroundColor, color, rippleColor } = useColours(inputs.selected);
  return (
    <TileSlot>
      <ThemedPressable
        {...pressing(inputs)}
        rippleColor={rippleColor}
        style={[
          themedPressableDropShadow,
          { flexGrow: 1, alignItems: 'center', padding: 5, borderRadius, backgroundColor },
        ]}
      >
        {Icon && (
          <View aria-hidden>
            <Icon width={80} height={80} />
          </View>
        )}
        <View style={{ flexGrow: 1, minHeight: 50, width: '100%', justifyContent: 'center' }}>
          <ThemedStyledText
            maxFontSizeMultiplier={1.5}
            style={[
              primitives.font.size.default,
              option.fontWeight,
              { textAlign: 'center', color },
            ]}
          >
            {label}
          </ThemedStyledText>
        </View>
        <View style={{ position: 'absolute', top: 5, right: 5 }}>
          <Tick selected={inputs.selected} size={20} />
        </View>
      </ThemedPressable>
    </TileSlot>
  );
}

export function PillOption(inputs: ChoiceOptionProps) {
  const { multipleChoiceQuestion, primitives } = useTheme();
  const { option, borderRadius } = multipleChoiceQuestion;
  const { backgroundColor, color } = useColours(inputs.selected);
  return (
    <View
      style={[
        defaultDropShadow,
        { flexGrow: 1, flexBasis: 0, minWidth: 36 * device.fontScale(), borderRadius },
      ]}
    >
      <ThemedPressable
        {...pressing(inputs)}
        style={{
          minHeight: 44,
          justifyContent: 'center',
          overflow: 'hidden',
          borderRadius,
          backgroundColor,
        }}
      >
        <Text
          numberOfLines={1}
          style={[primitives.font.size.default, option.fontWeight, { textAlign: 'center', color }]}
        >
          {inputs.choice.label}
        </Text>
      </ThemedPressable>
    </View>
  );
}
