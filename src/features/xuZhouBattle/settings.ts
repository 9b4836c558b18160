import { settingsOf } from '#app/ref/settings';

/** A setting of the valley. Screens load `xuzhouBattleConfigRef` first. */
export const valleySetting = settingsOf('xuzhouBattleConfigRef');
