export { MomentWheels as MomentPicker } from './MomentWheels';
