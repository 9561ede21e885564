export { QuickActionsGrid } from './QuickActionsGrid';
export { QuickActionsContainer } from './QuickActionsProvider';
