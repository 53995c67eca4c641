import { ActivityIndicator, StyleSheet, View } from 'react-native';

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#f5f5f5' },
});

export function Root() {
  return (
    <View style={styles.page}>
      <ActivityIndicator size="large" color="#5000A2" accessibilityLabel="Loading" />
    </View>
  );
}
