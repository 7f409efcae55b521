export { MapDrawing as MapView } from './map/MapDrawing';
