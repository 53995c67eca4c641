import type { FilmInputs } from './types';

export const Film = (_inputs: FilmInputs) => null;
