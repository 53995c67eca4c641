import type { Alert, AlertButton } from './types';

interface ShownAlert {
  readonly title: string;
  readonly message: string | undefined;
  readonly buttons: readonly AlertButton[];
  /** Without a title the alert is put away. */
  readonly press: (title?: string) => void;
}

const shown: ShownAlert[] = [];

const show: Alert = (title, message, buttons = []) =>
  new Promise((resolve) => {
    const press = (pressed?: string) => {
      const button = buttons.find((offered) => offered.title === pressed);
      if (pressed !== undefined && !button) throw new Error(`"${title}" has no "${pressed}"`);
      resolve(button);
    };
    shown.push({ title, message, buttons, press });
  });

export const alert = Object.assign(show, { shown });
