import { mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { Firebase } from './services/firebase';

export interface Scheduled {
  readonly notification: { readonly id: string; readonly title?: string; readonly body?: string };
  readonly trigger: { readonly timestamp: number };
}

interface Secret {
  readonly username: string;
  readonly password: string;
  /** Android has made a new key over the one that it needs. */
  isSpoilt?: boolean;
}

/** What a phone keeps while the application is closed. */
export class Storage {
  readonly folder = mkdtempSync(path.join(tmpdir(), 'phone-'));
  readonly secrets = new Map<string, Secret>();
  /** For a moment Android finds no keys, and spoils what is read. */
  missesKeys = false;
  readonly scheduled = new Map<string, Scheduled>();
  readonly shown = new Map<string, Scheduled['notification']>();
  readonly firebase = new Firebase();
  readonly openDatabases = new Set<object>();
  /** How often it has asked whether reminders may come. The patient always agrees. */
  timesAsked = 0;
  /** What the patient has said to the system's questions, by their names. */
  readonly permissions = new Map<string, boolean>();
  /** With Android's "Back", which Expo takes for a refusal for good. */
  closesNextQuestion = false;
  /** As on many Androids: the system tells a build in place of its name, and refuses exact alarms. */
  isChangedByMaker = false;

  constructor() {
    for (const name of ['documents', 'caches']) mkdirSync(path.join(this.folder, name));
  }

  remove() {
    rmSync(this.folder, { recursive: true });
  }
}
