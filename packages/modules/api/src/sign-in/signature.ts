import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { IllegalArgumentError } from '@ql/core/errors';
import { PKCS1_SHA256, type PublicKey } from 'micro-rsa-dsa-dh/rsa.js';

const bytesOf = (base64: string) =>
  Uint8Array.from(atob(base64), (character) => character.charCodeAt(0));

const numberOf = (bytes: Uint8Array) => BigInt(`0x${bytesToHex(bytes)}`);

const INTEGER = 0x02;
const BIT_STRING = 0x03;
const SEQUENCE = 0x30;

/** A public key in PEM holds two integers, modulus and exponent, in nested sequences. */
export function readPublicKey(pem: string): PublicKey {
  const bytes = bytesOf(pem.replace(/-----[^-]+-----|\s/g, ''));
  const integers: bigint[] = [];
  let at = 0;
  while (at < bytes.length) {
    const [tag, shortLength = 0] = bytes.subarray(at, at + 2);
    at += 2;
    let length = shortLength;
    if (shortLength > 0x80) {
      const end = at + shortLength - 0x80;
      length = Number(numberOf(bytes.subarray(at, end)));
      at = end;
    }
    if (tag === SEQUENCE) continue;
    if (tag === INTEGER) integers.push(numberOf(bytes.subarray(at, at + length)));
    // Before its content a bit string has the number of unused bits.
    at += tag === BIT_STRING ? 1 : length;
  }
  const [n, e] = integers;
  // A certificate or a private key begins with a smaller number.
  if (n === undefined || e === undefined || n < e) {
    throw new IllegalArgumentError('The identity service has no usable public key');
  }
  return { n, e };
}

/** Only RS256 counts, whatever the token itself says: else it could name a weaker way. */
export function checkSignature(token: string, publicKeyPem: string) {
  const [, content = '', signature = ''] = /^([\w-]+\.[\w-]+)\.([\w-]+)$/.exec(token) ?? [];
  const signatureBytes = bytesOf(signature.replace(/-/g, '+').replace(/_/g, '/'));
  if (!PKCS1_SHA256.verify(readPublicKey(publicKeyPem), utf8ToBytes(content), signatureBytes)) {
    throw new IllegalArgumentError('The identity token has no valid signature');
  }
}
