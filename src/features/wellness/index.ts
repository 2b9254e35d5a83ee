export { Vivra } from './Vivra';
