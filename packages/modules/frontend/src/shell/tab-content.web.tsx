import { useIsFocused } from '@react-navigation/native';

import type { TabContentInputs } from './tab-content';

/** Whatever reached beyond its sides could be scrolled to, and push the whole tab aside. */
const style = { display: 'flex', flexDirection: 'column', flex: 1, overflow: 'clip' } as const;

/** Only an inert one keeps the Tab key from walking through the screens behind the tab in front. */
export const TabContent = ({ children }: TabContentInputs) => (
  <div style={style} inert={!useIsFocused()}>
    {children}
  </div>
);
