import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * Lies for a moment over what has just come under the finger: the second tap of a trembling hand
 * isn't meant for it. A new key lays a new one.
 */
export function Sheet() {
  const [isThere, setThere] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setThere(false), 400);
    return () => clearTimeout(timer);
  }, []);
  // Android would leave out a view that has neither look nor purpose.
  return isThere && <View testID="sheet" collapsable={false} style={StyleSheet.absoluteFill} />;
}

interface SheetAfterLossInputs {
  readonly keys: readonly string[];
}

/** Covers a screen when one of its items has gone, and another has taken its place. */
export function SheetAfterLoss({ keys }: SheetAfterLossInputs) {
  const [known, setKnown] = useState({ keys, losses: 0 });
  if (keys.join() !== known.keys.join()) {
    const isLoss = known.keys.some((key) => !keys.includes(key));
    setKnown({ keys, losses: known.losses + (isLoss ? 1 : 0) });
  }
  return <Sheet key={known.losses} />;
}
