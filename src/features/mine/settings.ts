import { settingsOf } from '#app/ref/settings';

/** A setting of the mine. Screens load `mineConfigRef` first. */
export const mineSetting = settingsOf('mineConfigRef');
