const parametersIn = (query: string) =>
  query
    .split('&')
    .filter(Boolean)
    .map((pair): [string, string] => {
      const [name = '', ...value] = pair.split('=').map(decodeURIComponent);
      return [name, value.join('=')];
    });

/** Opens another application, at a place of its own where there is one, and says who sends the patient. */
export function launchAddress(scheme: string, origin: string, deepLink = ''): string {
  const [path = '', query = ''] = deepLink.split('?');
  const parameters = new Map(parametersIn(query))
    .set('utm_source', origin)
    .set('utm_medium', 'app');
  const pairs = [...parameters].map((pair) => pair.map(encodeURIComponent).join('='));
  return `${scheme}://${path}?${pairs.join('&')}`;
}
