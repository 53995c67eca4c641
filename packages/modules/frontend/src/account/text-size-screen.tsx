import { useTheme } from '../theme';
import { ContentParagraph, PageContents, ScrollViewWithFade } from '../widgets';

export const ChangingTextSizeScreen = () => (
  <ScrollViewWithFade>
    <PageContents>
      <ContentParagraph style={useTheme().primitives.font.size.large}>
        You can change the text size in the app from your device's settings.
      </ContentParagraph>
    </PageContents>
  </ScrollViewWithFade>
);
