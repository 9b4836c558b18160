import { settingsOf } from '#app/ref/settings';

/** Requires `xuzhouBattleConfigRef` to be loaded. */
export const valleySetting = settingsOf('xuzhouBattleConfigRef');
