import { useVPNDetection } from '#/data/useVPNDetection';

export const ConfigProvider = () => {
  useVPNDetection();
  return null;
};
