import address from './licences.json?url';

/** An import that failed would fail again, also with a network. */
export async function loadLicenceTexts(): Promise<readonly string[]> {
  const response = await fetch(address);
  return response.json();
}
