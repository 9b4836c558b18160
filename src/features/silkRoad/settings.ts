import { DI } from '#app/controller/di';
import { settingsOf } from '#app/ref/settings';
import { bonusOf } from './amounts';

/** Reads a setting of the silk road. Screens must load `silkConfigRef` first. */
export const silkSetting = settingsOf('silkConfigRef');

/** Indexes of the altars. The sun's bonus applies to arriving caravans, the moon's to robberies and pickups. */
export const [sun, moon] = [0, 1] as const;

/** Returns an altar's current bonus in percent, 0 until its data has loaded. */
export function blessingOf(altar: typeof sun | typeof moon): number {
  const incense = DI.ModelMgr.ModelSilk.towerInfo?.[altar]?.cmdSilkWorship?.exp ?? 0;
  return bonusOf(silkSetting('worshipBlessings'), incense);
}
