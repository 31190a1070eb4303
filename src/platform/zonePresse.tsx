/** What every control stands on: it takes the touches, the keys and the focus. */
export { Pressable as ZonePresse } from 'react-native';
