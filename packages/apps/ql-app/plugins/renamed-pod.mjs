// React Native has renamed this pod. In the public list the old name, which the library asks for, is a stranger's.
import { withLibraryLines } from './library-lines.mjs';

export default (config) =>
  withLibraryLines(config, 'jail-monkey', [
    {
      source: 'jail-monkey.podspec',
      theirs: 's.dependency "React-Codegen"',
      ours: 's.dependency "ReactCodegen"',
    },
  ]);
