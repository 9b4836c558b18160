import { DI } from '#app/controller/di';
import { settingsOf } from '#app/ref/settings';
import { bonusOf } from './amounts';

/** A setting of the silk road. Screens load `silkConfigRef` first. */
export const silkSetting = settingsOf('silkConfigRef');

/** The altars by their numbers: one blesses what caravans bring home, the other what is taken on the way. */
export const [sun, moon] = [0, 1] as const;

/** What an altar adds now, in hundredths, as far as the player knows. */
export function blessingOf(altar: typeof sun | typeof moon): number {
  const incense = DI.ModelMgr.ModelSilk.towerInfo?.[altar]?.cmdSilkWorship?.exp ?? 0;
  return bonusOf(silkSetting('worshipBlessings'), incense);
}
