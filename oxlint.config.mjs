import { defineConfig } from 'oxlint';

// A package may import what stands above it; the three in one row do not know each other.
const layers = [
  ['platform'],
  ['core'],
  ['domain'],
  ['persistence', 'state', 'api'],
  ['application'],
  ['frontend'],
  ['questionnaires'],
];

const nativeLibraries = {
  group: [
    'expo',
    'expo-*',
    '@expo/*',
    'react-native-*',
    '@react-native-*/*',
    '@sentry/*',
    '@evolu/*',
    '@wuba/*',
    // These only draw or navigate.
    '!expo-image',
    '!expo-linear-gradient',
    '!react-native-gesture-handler',
    '!react-native-safe-area-context',
    '!react-native-screens',
    '!react-native-svg',
  ],
  message: 'Phone services are reached through @ql/platform.',
};

const kitComponents = {
  name: 'react-native',
  importNames: ['Text', 'TextInput', 'ScrollView', 'SafeAreaView', 'Alert'],
  message: "Use the kit's own: @ql/frontend/widgets, or @ql/platform/dialogs.",
};

function importRules(name, paths) {
  const allowed = layers.slice(
    0,
    layers.findIndex((layer) => layer.includes(name)),
  );
  const packages = allowed.flat();
  const otherPackages = {
    group: ['@ql/**', '!@ql/build-environment', ...packages.map((other) => `!@ql/${other}/**`)],
    message: `${name} may import only ${packages.join(', ') || 'nothing of this project'}.`,
  };
  const patterns = name === 'platform' ? [otherPackages] : [otherPackages, nativeLibraries];
  return { 'no-restricted-imports': ['error', { paths, patterns }] };
}

export default defineConfig({
  plugins: ['typescript', 'react', 'import', 'oxc', 'unicorn'],
  categories: { correctness: 'error' },
  rules: {
    'import/no-cycle': 'error',
    'react/exhaustive-deps': 'error',
    'react/rules-of-hooks': 'error',
    // Many a workflow's step has nothing to wait for.
    'require-yield': 'off',
    'typescript/no-explicit-any': 'error',
    'typescript/no-floating-promises': 'error',
  },
  ignorePatterns: ['**/dist', '**/.expo', '**/.generated'],
  overrides: [
    ...layers.flat().map((name) => ({
      files: [`packages/modules/${name}/src/**`],
      rules: importRules(name, name === 'platform' ? [] : [kitComponents]),
    })),
    { files: ['packages/modules/frontend/src/widgets/**'], rules: importRules('frontend', []) },
    {
      files: ['**/*.test.*', '**/testing/**', '**/testing.ts'],
      rules: { 'no-restricted-imports': 'off' },
    },
  ],
});
