import { Platform, View } from 'react-native';

import { styled, useTheme } from '../theme';
import { ScrollView, Text, ThemedPressable, themedPressableDropShadow } from '../widgets';
import { FilledEntryIcon } from './entry-icon';
import type { EntryLook } from './registry';

const SIDE = Platform.OS === 'android' ? 73 : 75;

const Button = styled(
  ThemedPressable,
  {
    ...themedPressableDropShadow,
    width: SIDE,
    height: SIDE,
    margin: 3,
    alignItems: 'center',
    justifyContent: 'center',
  },
  (_, { primitives: { corners, spacing } }) => ({
    gap: spacing.smaller,
    borderRadius: corners.large,
  }),
);

/** Browsers don't shrink a text: the longest word of a name has just room. */
const Title = styled(Text, { fontSize: 11, lineHeight: 15, textAlign: 'center' });

function EntryButton({
  look,
  onPress,
}: {
  readonly look: EntryLook;
  readonly onPress: () => void;
}) {
  const { button, diaries, primitives, text } = useTheme();
  const { name, Icon, iconTheme } = look;
  const [color, backgroundColor] = iconTheme
    ? [text.defaultColor, primitives.colors.white]
    : [button.confirm.color, button.confirm.backgroundColor];
  return (
    <Button onPress={onPress} style={{ backgroundColor }}>
      {iconTheme ? (
        <FilledEntryIcon
          Icon={Icon}
          size="Large"
          background={diaries.filledEntryIconThemes[iconTheme]}
        />
      ) : (
        <Icon width={28} height={28} fill={color} />
      )}
      {/* Android rounds each of two lines up. */}
      <View style={{ height: 31, justifyContent: 'center' }}>
        <Title numberOfLines={2} allowFontScaling={false} adjustsFontSizeToFit style={{ color }}>
          {name}
        </Title>
      </View>
    </Button>
  );
}

interface EntryButtonsInputs<Type> {
  readonly types: readonly Type[];
  readonly lookOf: (type: Type) => EntryLook;
  readonly onPress: (type: Type) => void;
}

/** One button for each kind of entry that can be added. */
export const EntryButtons = <Type extends { readonly key: string }>({
  types,
  lookOf,
  onPress,
}: EntryButtonsInputs<Type>) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    style={{ flexGrow: 0 }}
    contentContainerStyle={{ flexGrow: 1, justifyContent: 'center' }}
  >
    {types.map((type) => (
      <EntryButton key={type.key} look={lookOf(type)} onPress={() => onPress(type)} />
    ))}
  </ScrollView>
);
