let region: HTMLElement | undefined;

function createRegion() {
  const made = document.createElement('div');
  made.ariaLive = 'polite';
  // With room of its own it would make the page higher than the window.
  Object.assign(made.style, { position: 'fixed', clipPath: 'inset(100%)' });
  document.body.append(made);
  return made;
}

/** Screen readers say only what changes in a region that they know. */
const UNTIL_KNOWN_MS = 100;

/** Whoever reads to the end of a later page must not meet them there. */
const UNTIL_HEARD_MS = 5000;

let emptying: ReturnType<typeof setTimeout> | undefined;

export function announce(text: string) {
  const known = (region ??= createRegion());
  known.textContent = '';
  setTimeout(() => (known.textContent = text), UNTIL_KNOWN_MS);
  clearTimeout(emptying);
  emptying = setTimeout(() => (known.textContent = ''), UNTIL_HEARD_MS);
}
