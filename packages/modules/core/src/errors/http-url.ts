import { IllegalArgumentError } from './errors';

const ADDRESS = /^https?:\/\/(?:[^\s/?#@]+@)?([^\s/?#:@]+)(?::\d{2,5})?(?:[/?#]\S*)?$/i;
const IPV4 = /^(?:(?:25[0-5]|2[0-4]\d|1?\d?\d)(?:\.(?!$)|$)){4}$/;
const LOCAL_IPV4 = /^(?:0|10|127|169\.254|172\.(?:1[6-9]|2\d|3[01])|192\.168)\./;
const NAME = /^(?:[\p{L}\p{N}](?:[\p{L}\p{N}-]*[\p{L}\p{N}])?\.)+\p{L}{2,}$/u;

function isPublicHost(host: string): boolean {
  return NAME.test(host) || (IPV4.test(host) && !LOCAL_IPV4.test(host));
}

/** The text of a public HTTP or HTTPS address. */
export class HTTPURL {
  constructor(readonly value: string) {
    const host = ADDRESS.exec(value)?.[1];
    if (host === undefined || !isPublicHost(host)) {
      throw new IllegalArgumentError(`${value} is not a valid HTTP URL`);
    }
  }
}
