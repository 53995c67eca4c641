import type { Section } from '../tool';
import { clinics } from './clinics';
import { content } from './content';
import { medication } from './deletions';
import { diaries, goals } from './diaries';
import { errors } from './errors';
import { exercises } from './exercises';
import { messages, notices } from './notices';
import { notifications } from './notifications';
import { patientPlan } from './patient-plan';
import { programmes } from './programmes';
import { deviceSecurity } from './security';
import { configuration, featureFlags, state } from './state';
import { todayCards } from './today-cards';

export const sections: readonly Section[] = [
  deviceSecurity,
  errors,
  configuration,
  notifications,
  exercises,
  content,
  notices,
  messages,
  programmes,
  patientPlan,
  diaries,
  goals,
  todayCards,
  medication,
  state,
  featureFlags,
  clinics,
];
