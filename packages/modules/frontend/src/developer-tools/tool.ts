import type { ModuleFlag } from '@ql/core/build-configuration';
import { boundClock, CORE_TYPES, getGlobalContainer } from '@ql/core/container';
import type { Clock } from '@ql/core/dates';
import { ensureIsError } from '@ql/core/errors';
import type { Database } from '@ql/persistence/database';
import { appState } from '@ql/platform/app-state';
import { alert, type AlertButton } from '@ql/platform/dialogs';
import type { RootState } from '@ql/state/store';
import type { Action } from 'redux';
import type { ComponentType } from 'react';

import type { WithTodayCards } from '../today';

export interface Surroundings {
  readonly database: Database;
  readonly clock: Clock;
  readonly state: RootState & Partial<WithTodayCards>;
  readonly dispatch: (action: Action) => void;
}

/** What the tester reads after a press. */
export interface Outcome {
  readonly title: string;
  readonly text?: string;
  readonly buttons?: readonly AlertButton[];
  /** Later presses say nothing, as long as the page is open. */
  readonly isSaidOnce?: boolean;
}

type Answer = Outcome | void;
export type Tool = (surroundings: Surroundings) => Answer | Promise<Answer>;

const exit = { title: 'Exit app', style: 'destructive' } as const;

export const done = { title: 'Done' };

/** Screens and workflows still hold what the tool has changed in the database: only a new start helps. */
export const mustExit = (text?: string): Outcome => ({ ...done, text, buttons: [exit] });

export const mayExit = (text?: string, stay = 'Stay in app'): Outcome => ({
  ...done,
  text,
  buttons: [{ title: stay, style: 'cancel' }, exit],
});

function surroundings(): Surroundings {
  const container = getGlobalContainer();
  const store = container.get(CORE_TYPES.ReduxStore);
  return {
    database: container.get(CORE_TYPES.Database),
    clock: boundClock(),
    state: store.getState(),
    // The action that the store answers with is no outcome.
    dispatch: (action) => void store.dispatch(action),
  };
}

export type Run = (tool: Tool) => Promise<void>;

/** For one opening of the page. */
export function createRun(): Run {
  const said = new Set<Outcome>();
  return async (tool) => {
    try {
      const outcome = await tool(surroundings());
      if (!outcome || said.has(outcome)) return;
      if (outcome.isSaidOnce) said.add(outcome);
      const pressed = await alert(outcome.title, outcome.text, outcome.buttons);
      if (pressed === exit) await appState.end();
    } catch (thrown) {
      const { name, message } = ensureIsError(thrown);
      await alert(name, message);
    }
  };
}

interface RowBase {
  /** The row is missing where this is. */
  readonly needs?: ModuleFlag | 'Android';
}

export interface ToolRow extends RowBase {
  readonly label: string | ((state: RootState) => string);
  readonly tool: Tool;
}

/** Its label begins with "Show", and reads "Hide" while the value stands below it. */
export interface ViewerRow extends RowBase {
  readonly label: string;
  /** Looked at again whenever it changes. */
  readonly select?: (state: RootState) => unknown;
  /** Asked once, when the viewer opens. */
  readonly read?: () => unknown;
}

interface PartRow extends RowBase {
  readonly Part: ComponentType<{ readonly run: Run }>;
}

export type Row = ToolRow | ViewerRow | PartRow;

export interface Section {
  readonly title: string;
  readonly needs?: ModuleFlag;
  readonly rows: readonly Row[];
}
