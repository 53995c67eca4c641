/** Some would wait for ever for the rest of a file, and all later ones with it. */
const LONGEST_SILENCE = 60_000;

/** Ends what has been silent for a minute. */
export function watchSilence(end: () => void) {
  const begin = () => setTimeout(end, LONGEST_SILENCE);
  let timer = begin();
  const stop = () => clearTimeout(timer);
  const hear = () => {
    stop();
    timer = begin();
  };
  return { hear, stop };
}
