import type { BuildConfiguration, ModuleFlag } from '@ql/core/build-configuration';
import { nothingAssigned, type ProductOptions } from '@ql/domain/products';

/** The module that each option switches on. What has none is in every build. */
const modules: Readonly<Record<keyof ProductOptions, ModuleFlag | undefined>> = {
  assessments: 'assessments',
  content: undefined,
  diaries: undefined,
  trackingDiaries: 'trackingDiaries',
  episodes: 'episodes',
  exercises: 'exercises',
  goals: 'goals',
  involuntaryEvents: 'involuntaryEvents',
  measures: 'measures',
  medication: 'medication',
  messaging: 'messages',
  programmes: 'programmes',
  appsWithAccessTo: 'externalApps',
  qlra: undefined,
  pelvicDuradu: 'transanalIrrigation',
  mentalDuradu: 'mentalDuradu',
  carers: undefined,
};

/** Nothing is available of a module that the build leaves out, whatever the clinic assigns. */
export function optionsOfBuild(
  options: ProductOptions,
  { moduleFlags }: BuildConfiguration,
): ProductOptions {
  const leftOut = Object.entries(modules).flatMap(([option, module]) =>
    module && !moduleFlags[module] ? option : [],
  );
  const nothing = Object.entries(nothingAssigned).filter(([option]) => leftOut.includes(option));
  return { ...options, ...Object.fromEntries(nothing) };
}
