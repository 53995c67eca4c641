import { createRegistry } from '@ql/core/registries';
import { checkLinkableKey } from '@ql/domain/registries';
import type { RootState } from '@ql/state/store';
import type { ReactNode } from 'react';

import type { ButtonType } from '../widgets';

export interface InformationCard {
  readonly title: string;
  readonly body: ReactNode;
  readonly footer?: ReactNode;
  readonly buttonType?: ButtonType;
  /** In place of "Next" or "Close". */
  readonly buttonLabel?: string;
  /** The body brings its own spacing. */
  readonly suppressContentPadding?: boolean;
}

/** A set of cards that follows the state of the application. */
export interface Help {
  readonly id: string;
  readonly cardFactory: (state: RootState) => readonly InformationCard[];
}

const helps = createRegistry<string, Help>({
  missing: (id) => `No InformationCardScreenConfig for ${id}`,
  refuseDuplicate: (id) => `config with id ${id} already registered, ignoring request`,
});

export function registerHelp(help: Help) {
  const { id } = help;
  if (!helps.find(id)) checkLinkableKey(id, `config id [${id}]`, 'config ids');
  helps.register(id, help);
}

export const { get: helpWithId } = helps;
export const hasHelp = (id: string) => helps.find(id) !== undefined;
