export { recordedAnalytics as analyticsService } from './recordedAnalytics';
