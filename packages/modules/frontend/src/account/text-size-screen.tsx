import { useTheme } from '../theme';
import { BasicText, PageContents, ScrollViewWithFade } from '../widgets';

export const ChangingTextSizeScreen = () => (
  <ScrollViewWithFade>
    <PageContents>
      <BasicText style={useTheme().primitives.font.size.large}>
        You can change the text size in the app from your device's settings.
      </BasicText>
    </PageContents>
  </ScrollViewWithFade>
);
