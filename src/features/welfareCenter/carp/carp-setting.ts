import { settingsOf } from '#app/ref/settings';

/** Reads a setting of the carp event. `weekendCarpConfigRef` must be loaded. */
export const carpSetting = settingsOf('weekendCarpConfigRef');
