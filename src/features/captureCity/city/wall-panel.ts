import { DI } from '#app/controller/di';
import type { CmdCity } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { FW } from '#framework/fw';
import type { UIObject } from '#platform/ui/ui-object';
import { cityIcon } from './city-icon';

/** Lines of the panel, each with the `type` of the wall effect that it shows. */
const lines = { text_attack: 3, text_defend: 5, text_life: 2 };

interface Wall {
  row: RefRow<'cityWallRef'>;
  /** Whether the wall has its highest level. */
  isHighest: boolean;
}

/** Shows a city with the effects of its wall, on the current level and on the next one. */
export function showWall(com: UIObject, { refId, camp, wall }: CmdCity): Wall {
  const table = DI.Ref.RefMgrcityWallRef;
  const row = table.getRef('refId', wall)!;
  const next = table.getRef('refId', wall + 1);
  for (const [at, level] of [row, next ?? row].entries()) {
    com.tm2(`text_lv${at + 1}`).text = FW.G_W('等级') + level.refId;
    for (const [name, type] of Object.entries(lines)) {
      const { addValue = 0 } = level.effect.find(effect => effect.type === type) ?? {};
      com.tm2(`${name}${at + 1}`).text = `${addValue / 100}%`;
    }
  }
  const { name, type } = DI.Ref.RefMgrcityRef.getRef('refId', refId)!;
  com.tm('text_cityName').text = FW.G_W(name);
  com.tm('img_city').icon = cityIcon(type, camp);
  return { row, isHighest: !next };
}
