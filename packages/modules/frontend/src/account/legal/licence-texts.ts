export const loadLicenceTexts = async (): Promise<readonly string[]> =>
  (await import('./licences.json')).default;
