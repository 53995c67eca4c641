import { networkLog } from '@ql/platform/http';
import { useState } from 'react';

import { useTheme } from '../theme';
import { Bold, FlatListWithFade } from '../widgets';
import { ToolPanel, ToolText } from './widgets';

/** The requests until now, the latest first. */
export function NetworkLogScreen() {
  const { layout, primitives } = useTheme();
  const [requests] = useState(() => networkLog.requests().toReversed());
  return (
    <FlatListWithFade
      data={requests}
      style={{ backgroundColor: primitives.colors.grey.light }}
      contentContainerStyle={{ padding: layout.screenPadding }}
      renderItem={({ item: { when, method, url, outcome = 'under way' } }) => (
        <ToolPanel>
          <Bold>
            {method}: {outcome}
          </Bold>
          <ToolText selectable>{url}</ToolText>
          <ToolText style={primitives.font.size.smaller}>{when.toISOString()}</ToolText>
        </ToolPanel>
      )}
    />
  );
}
