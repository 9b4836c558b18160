import { sceneHeader } from '../样板/scene-header';

/** Header picture, cut from the login's background, which is already loaded. */
export const passGate = sceneHeader({
  height: 180,
  art: { name: 'login/back', top: -560, width: 720, height: 1280 },
});
