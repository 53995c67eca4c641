import { IllegalArgumentError, type HTTPURL } from '@ql/core/errors';

/** A path below a base address, where none of its parts can lead elsewhere. */
class ApiPath {
  // Being private, it keeps other objects from passing for a path.
  constructor(private readonly checked: string) {}

  get text(): string {
    return this.checked;
  }
}

export type { ApiPath };

type PathPart = string | number | undefined;

function encode(part: PathPart): string {
  const text = String(part ?? '');
  // Encoding leaves the dots as they are, and servers read them as steps.
  if (text === '' || text === '.' || text === '..') {
    throw new IllegalArgumentError(`"${text}" can't be a part of a path`);
  }
  return encodeURIComponent(text);
}

/** Encodes each value put into it; a path put into it stays as it is. */
export function path(
  texts: TemplateStringsArray,
  ...parts: readonly (PathPart | ApiPath)[]
): ApiPath {
  const encoded = parts.map((part) => (part instanceof ApiPath ? part.text : encode(part)));
  return new ApiPath(String.raw({ raw: texts }, ...encoded));
}

/** The path of a record as the platform answered it. */
export function storedLocation(location: string): ApiPath {
  const base = 'http://platform.example';
  // Another host or a step upwards would come out changed.
  if (new URL(location, base).href !== base + location) {
    throw new IllegalArgumentError(`${location} is no location on the platform`);
  }
  return new ApiPath(location);
}

export function addressOf(base: HTTPURL, below: ApiPath): string {
  return `${base.value.replace(/\/+$/, '')}/${below.text.replace(/^\//, '')}`;
}
