import { readDefinition } from './definitions';
import { expoModules, filesOf, linkedPackages, read } from './packages';
import { methodsOf, parseSpec, propertiesOf } from './specs';
import { anything, type Build, type Method, type Parameter, type System } from './types';
import { readOldViews } from './views';

const specFile = /\/(Native[^/]*|[^/]*NativeComponent)(?<!\.d)\.(ts|tsx|js)$/;

/** How native code names the spec that it implements. */
const implementations = {
  android: { files: /\/(android|ReactAndroid)\/.*\.(java|kt)$/, name: /\bNative\w+(?=Spec\b)/g },
  ios: { files: /\.mm$/, name: /\bNative\w+(?=SpecJSI\b)/g },
};

function implementedSpecs(files: readonly string[], system: System): Set<string> {
  const native = implementations[system];
  const sources = files.filter((file) => native.files.test(file)).map(read);
  return new Set(sources.flatMap((source) => source.match(native.name) ?? []));
}

/** Reads what the native side of a build will have from the packages that go into it. */
export function readBuild(system: System): Build {
  const platform = system === 'ios' ? 'iOS' : 'android';
  const { names, newNames } = readOldViews(system);
  const modules = new Map<string, ReadonlyMap<string, Method>>();
  const views = new Map<string, ReadonlyMap<string, Parameter>>(
    names.map((name) => [name, new Map()]),
  );

  for (const files of linkedPackages(system).map(filesOf)) {
    const implemented = implementedSpecs(files, system);
    const schemas = files
      .filter((file) => specFile.test(file))
      .flatMap((file) => Object.entries(parseSpec(file).modules));
    for (const [spec, schema] of schemas) {
      if (schema.type === 'Component') {
        for (const [name, shape] of Object.entries(schema.components))
          if (!shape.excludedPlatforms?.includes(platform)) views.set(name, propertiesOf(shape));
      } else if (implemented.has(spec) || schema.moduleName.endsWith('Cxx')) {
        modules.set(schema.moduleName, methodsOf(schema));
      }
    }
  }

  const definitions = new Map(
    expoModules(system).map(({ file, className }) => readDefinition(read(file), className)),
  );
  for (const [module, { views: parts }] of definitions) {
    for (const [name, { attributes }] of parts) {
      const properties = new Map(attributes.map((attribute) => [attribute, anything]));
      const adapter = `ViewManagerAdapter_${module}`;
      views.set(`${adapter}_${name}`, properties);
      if (!views.has(adapter)) views.set(adapter, properties);
    }
  }
  return {
    modules,
    expoModules: definitions,
    viewNamed(name) {
      const short = name.replace(/^RCT/, '');
      return views.get(newNames.get(short) ?? short);
    },
  };
}
