import { settingsOf } from '#app/ref/settings';

/** What the tables say about the weekend's carp. */
export const carpSetting = settingsOf('weekendCarpConfigRef');
