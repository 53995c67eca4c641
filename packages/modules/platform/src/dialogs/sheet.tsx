import type { ReactNode } from 'react';
import { Modal, Pressable, StyleSheet, Text, View } from 'react-native';

interface SheetInputs {
  readonly onConfirm: () => void;
  readonly onCancel: () => void;
  readonly children: ReactNode;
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
export function Sheet({ onConfirm, onCancel, children }: SheetInputs) {
  return (
    <Modal transparent animationType="slide" onRequestClose={onCancel}>
      <View style={styles.shade}>
        <View style={styles.sheet} accessibilityViewIsModal>
          <View style={styles.buttons}>
            <SheetButton title="Cancel" onPress={onCancel} />
            <SheetButton title="Done" onPress={onConfirm} />
          </View>
          {children}
        </View>
      </View>
    </Modal>
  );
}
