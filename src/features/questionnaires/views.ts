export { AskUserWidget } from './AskUserWidget';
