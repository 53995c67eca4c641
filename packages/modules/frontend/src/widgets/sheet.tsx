import { SECOND_TAP_MS } from '@ql/platform/second-tap';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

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
  // Android would leave out a view that has neither look nor purpose.
  return isThere && <View testID="sheet" collapsable={false} style={StyleSheet.absoluteFill} />;
}
