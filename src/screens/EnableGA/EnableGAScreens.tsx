export { EnableGAFirstScreen } from './EnableGAFirstScreen';
export { EnableGAForthScreen } from './EnableGAForthScreen';
export { EnableGASecondScreen } from './EnableGASecondScreen';
export { EnableGAThirdScreen } from './EnableGAThirdScreen';
