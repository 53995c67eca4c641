import type { Behaviours } from '../calls';

interface Button {
  readonly label: string;
  readonly act: () => void;
}

export interface OpenAlert {
  readonly text: string;
  /** What each button does, by its words. */
  readonly buttons: ReadonlyMap<string, () => void>;
}

const keys = { buttonPositive: -1, buttonNegative: -2, buttonNeutral: -3 };

interface AndroidAlert extends Partial<Record<keyof typeof keys, string>> {
  readonly title: string;
  readonly message: string;
}

interface IosAlert {
  readonly title?: string;
  readonly message?: string;
  /** Each has one entry, from its number to its words. */
  readonly buttons: readonly Readonly<Record<string, string>>[];
}

export function alerts(open: OpenAlert[]): Behaviours {
  /** Alerts lie above each other, and an answer closes one. */
  function show(texts: readonly (string | undefined)[], buttons: readonly Button[]) {
    const alert: OpenAlert = {
      text: texts.filter(Boolean).join('\n'),
      buttons: new Map(
        buttons.map(({ label, act }) => [
          label,
          () => {
            open.splice(open.indexOf(alert), 1);
            act();
          },
        ]),
      ),
    };
    open.push(alert);
  }

  return {
    DialogManagerAndroid: {
      getConstants: () => ({ buttonClicked: 'buttonClicked', dismissed: 'dismissed', ...keys }),
      showAlert(
        alert: AndroidAlert,
        _: unknown,
        answer: (action: 'buttonClicked', key: number) => void,
      ) {
        const buttons = Object.entries(keys).flatMap(([name, key]) => {
          const label = Object.entries(alert).find(([property]) => property === name)?.[1];
          return label ? [{ label, act: () => answer('buttonClicked', key) }] : [];
        });
        show([alert.title, alert.message], buttons);
      },
    },
    AlertManager: {
      alertWithArgs({ title, message, buttons }: IosAlert, answer: (id: number) => void) {
        const labels = buttons.flatMap((button) => Object.entries(button));
        show(
          [title, message],
          labels.map(([id, label]) => ({ label, act: () => answer(Number(id)) })),
        );
      },
    },
  };
}
