import './src/core/platform/globals';
import { main } from './src/app/main';

main();
