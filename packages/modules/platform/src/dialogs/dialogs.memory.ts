import { defaultButtons, type Alert, type AlertButton } from './types';

interface ShownAlert {
  readonly title: string;
  readonly message: string | undefined;
  readonly buttons: readonly AlertButton[];
  /** Without a title the alert is put away. */
  readonly press: (title?: string) => void;
}

const shown: ShownAlert[] = [];

const show: Alert = (title, message, buttons) =>
  new Promise((resolve) => {
    const offered = buttons ?? defaultButtons;
    const press = (pressed?: string) => {
      const place = offered.findIndex((button) => button.title === pressed);
      if (pressed !== undefined && place < 0) throw new Error(`"${title}" has no "${pressed}"`);
      resolve(buttons?.[place]);
    };
    shown.push({ title, message, buttons: offered, press });
  });

export const alert = Object.assign(show, { shown });
