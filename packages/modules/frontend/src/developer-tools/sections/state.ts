import { getBuildConfiguration } from '@ql/core/build-configuration';
import { remoteConfiguration } from '@ql/platform/remote-configuration';
import { appInfoActions, featureFlagsSelector } from '@ql/state/app-info';
import { configSelector } from '@ql/state/remote-configuration';

import type { Section } from '../tool';

export const configuration: Section = {
  title: '⚙️ Config',
  rows: [
    { label: '🔥 Show remote configuration 🔥', read: remoteConfiguration.all },
    { label: '♻️ Show config state ♻️', select: configSelector },
    { label: '👷🏻 Show Vesk build configuration 👷🏻', read: getBuildConfiguration },
  ],
};

export const state: Section = {
  title: '♻️ State',
  rows: [{ label: '♻️ Show state ♻️', select: (whole) => whole }],
};

const flags = [
  'platformPing',
  'searchIndexSectionTitles',
  'searchResultDebugInfo',
  'bookmarks',
] as const;

export const featureFlags: Section = {
  title: '🚩 Feature flags',
  rows: flags.map((flag) => ({
    label(whole) {
      const isOn = featureFlagsSelector(whole)[flag];
      const moon = isOn ? '🌝' : '🌚';
      return `${moon}️ Turn ${isOn ? 'off' : 'on'} '${flag}' feature flag ${moon}`;
    },
    tool: ({ dispatch }) => dispatch(appInfoActions.toggleFeatureFlag(flag)),
  })),
};
