import { settingsOf } from '#app/ref/settings';

/** Reads a setting of the mine. Screens must load `mineConfigRef` first. */
export const mineSetting = settingsOf('mineConfigRef');
