export { focusPage } from './keyboardFocus';
