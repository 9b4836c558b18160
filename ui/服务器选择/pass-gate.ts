import { sceneHeader } from '../样板/scene-header';

/** The gate that players come through, cut from the scene that the login has loaded already. */
export const passGate = sceneHeader({
  height: 180,
  art: { name: 'login/back', top: -560, width: 720, height: 1280 },
});
