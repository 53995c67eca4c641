/** What a phone's screen reader says of a drawing. It passes over one without a label. */
export const describeDrawing = (label?: string) =>
  label
    ? { accessible: true, accessibilityRole: 'image' as const, accessibilityLabel: label }
    : undefined;
