/*
 * Runs the VPN detection hook from a component that renders nothing.
 */
import { useVPNDetection } from '#/data/app/useVPNDetection';

export const ConfigProvider = () => {
  useVPNDetection();
  return null;
};
