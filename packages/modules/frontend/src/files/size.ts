const BYTES_IN_A_MEGABYTE = 1024 * 1024;

/** Cut to two decimals, so that no file seems larger than it may be. */
export function describeFileSize(bytes: number): string {
  const megabytes = Math.floor((bytes * 100) / BYTES_IN_A_MEGABYTE) / 100;
  return megabytes < 0.01 ? 'less than 0.01 MB' : `${megabytes} MB`;
}
