import { Alert as SystemAlert } from 'react-native';

import { defaultButtons, type Alert } from './types';

export const alert: Alert = (title, message, buttons) =>
  new Promise((resolve) => {
    const shown = (buttons ?? defaultButtons).map(({ title: text, style }, index) => ({
      text,
      style,
      onPress: () => resolve(buttons?.[index]),
    }));
    SystemAlert.alert(title, message, shown);
  });
