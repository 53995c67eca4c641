import { SECOND_TAP_MS, SHEET_ID } from '@ql/platform/second-tap';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** Takes the presses. Android would leave out a view that has neither look nor purpose. */
export const Cover = () => (
  <View id={SHEET_ID} testID={SHEET_ID} collapsable={false} style={StyleSheet.absoluteFill} />
);

/**
 * Lies for a moment over what has just come under the finger: the second tap of a trembling hand
 * isn't meant for it. A new key lays a new one.
 */
export function Sheet() {
  const [isThere, setThere] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setThere(false), SECOND_TAP_MS);
    return () => clearTimeout(timer);
  }, []);
  return isThere && <Cover />;
}

interface SheetAfterLossInputs {
  /** Of the rows that go once they are answered. */
  readonly keys: readonly string[];
}

/** Lies over a list as soon as one of its rows has gone: the others have moved under the finger. */
export function SheetAfterLoss({ keys }: SheetAfterLossInputs) {
  const [known, setKnown] = useState({ keys, losses: 0 });
  if (keys.join() !== known.keys.join()) {
    const left = new Set(keys);
    const isLoss = known.keys.some((key) => !left.has(key));
    setKnown({ keys, losses: known.losses + (isLoss ? 1 : 0) });
  }
  return known.losses > 0 && <Sheet key={known.losses} />;
}
