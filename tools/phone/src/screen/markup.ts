import type { Properties } from './view';

/** Phones begin with the opacity, and Android has a sign. */
export function colour(value: unknown): string {
  const digits = (Number(value) >>> 0).toString(16).padStart(8, '0');
  return `#${digits.slice(2)}${digits.slice(0, 2)}`;
}

export const kebab = (name: string) =>
  name.replaceAll(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);

export const escape = (text: unknown) =>
  String(text).replaceAll(/[&<>"]/g, (sign) => `&#${sign.codePointAt(0)};`);

export const element = (name: string, attributes: Properties, content = '') =>
  `<${name}${Object.entries(attributes)
    .map(([attribute, value]) => ` ${attribute}="${escape(value)}"`)
    .join('')}>${content}</${name}>`;
