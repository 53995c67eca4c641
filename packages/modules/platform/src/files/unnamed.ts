/** Errors get into reports, where what patients call their files has no place. */
export async function unnamed<Result>(work: Promise<Result>, ...paths: string[]): Promise<Result> {
  try {
    return await work;
  } catch (error) {
    const names = paths.flatMap((path) => [path, path.slice(path.lastIndexOf('/') + 1)]);
    throw new Error(names.reduce((text, name) => text.replaceAll(name, '…'), String(error)));
  }
}
