export interface ArchiveEntry {
  readonly path: string;
  /** In bytes, once it is unpacked. */
  readonly size: number;
}

const MOST_BYTES = 500 * 1024 * 1024;

/** Whether a path from outside stays below the folder that it belongs to. */
export const staysInside = (path: string) =>
  !/^(?:[\\/]|[a-z]:)|(?:^|[\\/])\.\.(?:[\\/]|$)/i.test(path);

export function checkArchive(entries: readonly ArchiveEntry[]) {
  if (!entries.every(({ path }) => staysInside(path))) {
    throw new Error('The archive leads out of its folder');
  }
  const size = entries.reduce((sum, entry) => sum + entry.size, 0);
  if (size > MOST_BYTES) throw new Error(`The archive is too large: ${size} bytes`);
}
