/** Every view is as large as the phone: this can't prove a layout. */
export const WIDTH = 390;
export const HEIGHT = 844;

type Give = (...numbers: number[]) => void;

export const measuring = {
  measure: (_: unknown, give: Give) => give(0, 0, WIDTH, HEIGHT, 0, 0),
  measureInWindow: (_: unknown, give: Give) => give(0, 0, WIDTH, HEIGHT),
  measureLayout: (_: unknown, __: unknown, ___: unknown, give: Give) => give(0, 0, WIDTH, HEIGHT),
};
