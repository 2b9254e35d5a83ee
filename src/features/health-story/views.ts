export { HealthStoryPage } from './HealthStoryPage';
