import { IllegalStateError } from '@ql/core/errors';

const MARKETING_PARAMETERS = [
  'utm_campaign',
  'utm_content',
  'utm_id',
  'utm_medium',
  'utm_source',
  'utm_term',
];

export function removeUtmParametersFromUrl(url: string): string {
  const [, address = '', query = '', fragment = ''] = /^([^?#]*)\??([^#]*)(.*)$/s.exec(url) ?? [];
  const others = query
    .split('&')
    .filter((pair) => !MARKETING_PARAMETERS.includes(pair.replace(/=.*/s, '')))
    .join('&');
  return `${address}${others && `?${others}`}${fragment}`;
}

/** What an address of the scheme asks for. Links inside the application are only that. */
export function linkPath(address: string, scheme: string): string {
  const parts = removeUtmParametersFromUrl(address).trim().split('://');
  if (parts.length > 2) throw new IllegalStateError(`Malformed URL: ${address}`);
  if (parts.length === 2 && parts[0] !== scheme) {
    throw new IllegalStateError(`Unexpected protocol in URL: ${address}`);
  }
  return parts.at(-1) ?? '';
}
