export { AuthFormContainer } from './AuthFormContainer';
export { EditInfo } from './EditInfo';
