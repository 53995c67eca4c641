import { files } from './files';
import { folderOf } from './paths';

/** Stored paths begin below it, since its own path changes with an update of the application. */
export const AppRootDirectory = folderOf(files.documents);
