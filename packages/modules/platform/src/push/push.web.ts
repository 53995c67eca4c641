/** Nothing arrives in a browser. */
export { push } from './push.memory';
