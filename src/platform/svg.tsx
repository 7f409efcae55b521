// Must be .tsx like the web version: the bundler resolves by extension before platform.
export { Circle, G, Path, Svg, SvgUri } from 'react-native-svg';
