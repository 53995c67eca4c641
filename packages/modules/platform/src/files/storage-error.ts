/** The device refused to write, mostly because it is full. The reason is the cause. */
export class StorageError extends Error {
  override name = 'StorageError';
}

export async function stored<Result>(writing: Promise<Result>): Promise<Result> {
  try {
    return await writing;
  } catch (cause) {
    throw new StorageError('The device refused to write a file', { cause });
  }
}
