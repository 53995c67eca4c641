/** How long a press would have waited at most in the next time, both in milliseconds. Runs in pages, too. */
export async function longestWait(time: number): Promise<number> {
  const end = performance.now() + time;
  let longest = 0;
  for (let last = performance.now(); last < end;) {
    await new Promise((resolve) => setTimeout(resolve));
    const now = performance.now();
    longest = Math.max(longest, now - last);
    last = now;
  }
  return longest;
}
