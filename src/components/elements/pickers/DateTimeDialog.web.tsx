export { DateTimeWheels as DateTimeDialog } from './DateTimeWheels';
