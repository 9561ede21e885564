import { useVPNDetection } from '#/data/device/useVPNDetection';

export const ConfigProvider = () => {
  useVPNDetection();
  return null;
};
