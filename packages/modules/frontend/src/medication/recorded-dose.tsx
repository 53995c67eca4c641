import { useEffect, useRef } from 'react';
import { View } from 'react-native';

import { IconTick } from '../drawings';
import { CardText, LiveRegion, moveFocus, PageContents, Row } from '../widgets';

/** Says what has become of a dose, and takes the focus from the buttons that have gone with it. */
export function RecordedDose({ text }: { readonly text: string | undefined }) {
  const element = useRef<View>(null);
  useEffect(() => {
    if (text && element.current) moveFocus(element.current);
  }, [text]);
  return (
    <LiveRegion text={text}>
      {text && (
        <View ref={element} tabIndex={-1}>
          <PageContents>
            <Row gap="small">
              <IconTick width={20} height={20} fill="black" />
              <CardText style={{ flex: 1 }}>{text}</CardText>
            </Row>
          </PageContents>
        </View>
      )}
    </LiveRegion>
  );
}
