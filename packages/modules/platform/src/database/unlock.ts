/** Sets the key of a database. The statement holds it, so nothing of its error gets out. */
export function unlock(setKey: () => void) {
  try {
    setKey();
  } catch {
    throw new Error('The database did not take its key');
  }
}
