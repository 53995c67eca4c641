import { Alert as SystemAlert } from 'react-native';

import { appState } from '../app-state';
import { noteAnswer } from '../second-tap/answers';
import { defaultButtons, type Alert, type AlertButton } from './types';

const whenInFront = () =>
  new Promise<void>((resolve) => {
    if (appState.isInFront()) return resolve();
    const stopListening = appState.onChange((isInFront) => {
      if (!isInFront) return;
      stopListening();
      resolve();
    });
  });

let previous: Promise<unknown> = Promise.resolve();

/** One after the other, and in front: Android loses any other alert, and nothing would answer it. */
export const alert: Alert = <Button extends AlertButton>(
  title: string,
  message?: string,
  buttons?: readonly Button[],
) => {
  const show = () =>
    new Promise<Button | undefined>((resolve) => {
      const shown = (buttons ?? defaultButtons).map(({ title: text, style }, index) => ({
        text,
        style,
        onPress: () => resolve(buttons?.[index]),
      }));
      SystemAlert.alert(title, message, shown, { onDismiss: () => resolve(undefined) });
    });
  const answer = previous.then(whenInFront).then(show);
  // A second tap would answer the next one, too.
  previous = answer.then(noteAnswer);
  return answer;
};
