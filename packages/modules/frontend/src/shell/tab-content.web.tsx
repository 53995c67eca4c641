import { useIsFocused } from '@react-navigation/native';

import type { TabContentInputs } from './tab-content';

const style = { display: 'flex', flexDirection: 'column', flex: 1 } as const;

/** Only an inert one keeps the Tab key from walking through the screens behind the tab in front. */
export const TabContent = ({ children }: TabContentInputs) => (
  <div style={style} inert={!useIsFocused()}>
    {children}
  </div>
);
