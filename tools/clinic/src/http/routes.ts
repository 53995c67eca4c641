import { Refusal, type Answer } from './answers';
import type { ClinicRequest } from './request';

export interface Route {
  readonly method: string;
  /** Segments that begin with a colon are parameters; `*` alone is any path. */
  readonly path: string;
  answer(request: ClinicRequest): Answer;
}

export const get = (path: string, answer: Route['answer']): Route => ({
  method: 'GET',
  path,
  answer,
});

function match(pattern: string, path: string): Record<string, string> | undefined {
  if (pattern === '*') return {};
  const expected = pattern.split('/');
  const actual = path.split('/').map(decodeURIComponent);
  if (expected.length !== actual.length) return undefined;
  const params: Record<string, string> = {};
  for (const [index, segment] of expected.entries()) {
    const text = actual[index];
    if (text && segment.startsWith(':')) params[segment.slice(1)] = text;
    else if (segment !== text) return undefined;
  }
  return params;
}

export function answerByRoute(routes: readonly Route[], request: ClinicRequest): Answer {
  // HEAD asks for the headers of GET.
  const method = request.method === 'HEAD' ? 'GET' : request.method;
  for (const route of routes) {
    const params = route.method === method && match(route.path, request.path);
    if (params) {
      request.params = params;
      return route.answer(request);
    }
  }
  throw new Refusal(404, `Nothing at ${request.method} ${request.path}`);
}
