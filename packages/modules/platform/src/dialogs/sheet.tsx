import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import { Modal, Pressable, StyleSheet, Text, View } from 'react-native';

/** The longest that a wheel turns. Back where it was, it may tell nothing. */
const TURNING_IN_MS = 2500;

/** A finger that only trembles, or goes sideways through the months, turns no wheel. */
const TURNING_WAY = 8;

interface SheetInputs<Value> {
  readonly first: Value;
  readonly onConfirm: (chosen: Value) => void;
  readonly onCancel: () => void;
  readonly children: (chosen: Value, choose: (value: Value) => void) => ReactNode;
}

const styles = StyleSheet.create({
  shade: { flex: 1, justifyContent: 'flex-end', backgroundColor: '#0006' },
  sheet: {
    padding: 15,
    paddingBottom: 40,
    borderTopLeftRadius: 14,
    borderTopRightRadius: 14,
    backgroundColor: 'white',
  },
  buttons: { flexDirection: 'row', justifyContent: 'space-between' },
  button: { padding: 10, color: '#1E0673', fontFamily: 'DMSans-Bold', fontSize: 17 },
});

function SheetButton({ title, onPress }: { title: string; onPress: () => void }) {
  return (
    <Pressable role="button" onPress={onPress}>
      <Text style={styles.button} maxFontSizeMultiplier={2}>
        {title}
      </Text>
    </Pressable>
  );
}

/** Comes up from the lower edge and holds a wheel or calendar, which iOS would leave lying open. */
export function Sheet<Value>({ first, onConfirm, onCancel, children }: SheetInputs<Value>) {
  const [chosen, setChosen] = useState(first);
  // Wheels turn on without the finger, and tell what is chosen only once they stand still.
  const [isTurning, setTurning] = useState(false);
  const from = useRef(0);
  const [isAwaited, setAwaited] = useState(false);
  const stopWaiting = useEffectEvent(() => onConfirm(chosen));

  useEffect(() => {
    if (!isAwaited) return undefined;
    const timer = setTimeout(stopWaiting, TURNING_IN_MS);
    return () => clearTimeout(timer);
  }, [isAwaited]);

  const choose = (value: Value) => {
    setTurning(false);
    setChosen(value);
    if (isAwaited) onConfirm(value);
  };
  const finish = () => (isTurning ? setAwaited(true) : onConfirm(chosen));

  return (
    <Modal transparent animationType="slide" onRequestClose={onCancel}>
      <View style={styles.shade}>
        <View style={styles.sheet} accessibilityViewIsModal>
          <View style={styles.buttons}>
            <SheetButton title="Cancel" onPress={onCancel} />
            <SheetButton title="Done" onPress={finish} />
          </View>
          <View
            onTouchStart={({ nativeEvent }) => {
              from.current = nativeEvent.pageY;
            }}
            onTouchMove={({ nativeEvent }) => {
              if (Math.abs(nativeEvent.pageY - from.current) > TURNING_WAY) setTurning(true);
            }}
          >
            {children(chosen, choose)}
          </View>
        </View>
      </View>
    </Modal>
  );
}
