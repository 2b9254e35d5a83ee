export { getCroppedImage } from './getCroppedImage';
