/**
 * Reply to a push-token registration; its `id` completes the delete path.
 */
export interface PushTokenRegistration {
  id: number;
}
