// React Native has renamed this pod. In the public list the old name, which the library asks for, is a stranger's.
import { withLibraryLine } from './library-line.mjs';

export default (config) =>
  withLibraryLine(config, {
    library: 'jail-monkey',
    source: 'jail-monkey.podspec',
    theirs: 's.dependency "React-Codegen"',
    ours: 's.dependency "ReactCodegen"',
  });
