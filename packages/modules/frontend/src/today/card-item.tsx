import { device } from '@ql/platform/device';
import { memo } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { isThemeGradientProps, styled, useTheme } from '../theme';
import {
  ConfirmButton,
  defaultDropShadow,
  IconTitle,
  NavButton,
  PinchlyConnectPrimaryButton,
  PinchlyConnectSecondaryButton,
  PurpleGradientNavButton,
  StyledLinearGradient,
  ThemedStyledText,
  WhatsNewButton,
  WhiteNavButton,
  type ButtonType,
} from '../widgets';
import type { HighlightCategory, TodayCardModel } from './cards';
import { scaledFont, useTodayScale } from './scale';
import { todayCardActions } from './slice';

const Card = styled(View, { flex: 1, marginBottom: 10, ...defaultDropShadow });

const Content = styled(View, { flex: 1 });

const Texts = styled(View, { flexGrow: 1, justifyContent: 'center' });

const Body = styled(ThemedStyledText, { textAlign: 'center' });

const Buttons = styled(View, { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' });

/** Two buttons share the row, as long as their titles have room in it. */
const sharedRow = () => ({
  flexGrow: 1,
  flexShrink: 1,
  // Without a basis phones take both for one row, and make each as high as two.
  flexBasis: 110 * device.fontScale(),
  alignSelf: 'stretch' as const,
});

type ButtonPair = readonly [plain: ButtonType, highlighted: ButtonType];

const onColour: ButtonPair = [WhiteNavButton, WhiteNavButton];

const buttonsOn: Readonly<Record<HighlightCategory, ButtonPair>> = {
  A: onColour,
  B: onColour,
  C: onColour,
  D: onColour,
  E: [PurpleGradientNavButton, WhiteNavButton],
  F: [WhiteNavButton, ConfirmButton],
  G: [NavButton, WhatsNewButton],
  PINCHLYCONNECT: [PinchlyConnectSecondaryButton, PinchlyConnectPrimaryButton],
};

export const TodayCardItem = memo(function TodayCardItem({ card }: { card: TodayCardModel }) {
  const { title, body, Icon, highlight, buttons = [] } = card;
  const { today, text, primitives } = useTheme();
  const { colors, corners, font, spacing } = primitives;
  const scale = useTodayScale();
  const { height } = useWindowDimensions();
  const dispatch = useDispatch();

  const look = highlight && today.highlightedCard[highlight];
  const [Button, HighlightedButton] = highlight ? buttonsOn[highlight] : [NavButton, ConfirmButton];
  const background = look?.background ?? colors.white;
  const color = look?.textColor ?? text.defaultColor;
  const borderRadius = corners.largest;
  const gap = spacing.default * scale;
  const shownButtons = buttons.slice(0, 2);

  return (
    <Card
      style={{
        // In a low window the buttons come into view without scrolling.
        minHeight: Math.min(228 * scale, height / 3),
        marginHorizontal: (device.isIOS ? spacing.default / 2 : spacing.larger) * scale,
        borderRadius,
        backgroundColor: isThemeGradientProps(background) ? colors.white : background,
      }}
    >
      {isThemeGradientProps(background) && (
        <StyledLinearGradient
          colors={[background.startColor, background.endColor]}
          start={background.start}
          end={background.end}
          style={{ borderRadius }}
        />
      )}
      <Content style={{ padding: gap, gap }}>
        <Texts style={{ gap }}>
          <IconTitle
            icon={Icon && <Icon width={50 * scale} height={50 * scale} fill={color} />}
            gap={gap}
            style={[{ color }, font.weight.bold, scaledFont(font.size.large, scale)]}
          >
            {title}
          </IconTitle>
          <Body style={[{ color }, scaledFont(font.size.default, scale)]}>{body}</Body>
        </Texts>
        {shownButtons.length > 0 && (
          <Buttons style={{ gap }}>
            {shownButtons.map((button) => {
              const ButtonType = button.highlight ? HighlightedButton : Button;
              return (
                <ButtonType
                  key={button.label}
                  title={button.label}
                  fullwidth={shownButtons.length > 1}
                  style={shownButtons.length > 1 && sharedRow()}
                  onPress={() => {
                    dispatch(todayCardActions.buttonPressed({ card, button }));
                    button.action();
                  }}
                />
              );
            })}
          </Buttons>
        )}
      </Content>
    </Card>
  );
});
