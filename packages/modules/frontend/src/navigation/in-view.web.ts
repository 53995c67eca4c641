/** Nothing glides there. */
export { useIsFocused as useIsInView } from '@react-navigation/native';
