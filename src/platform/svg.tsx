// In a .tsx file like its web version: the bundler looks for the extension first, for the platform second.
export { Circle, Ellipse, G, Path, Svg, SvgUri } from 'react-native-svg';
