export { PurselyBloc } from './PurselyBloc';
