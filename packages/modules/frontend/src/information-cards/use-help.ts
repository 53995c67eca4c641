import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { routing } from '../navigation';

/** Opens what a feature is for, and tells whether the patient has looked: then the next step leads. */
export function useHelp(informationCardConfigId: string) {
  const { push } = routing(useNavigation());
  const [wereOpened, setOpened] = useState(false);
  const open = () => {
    setOpened(true);
    push('Common_InformationCard', { informationCardConfigId });
  };
  return [wereOpened, open] as const;
}
