import { DI } from '#app/controller/di';
import { MonsterVO } from '#app/game/hero/monster-vo';
import type { CmdMonsterVO } from '#app/generated/messages';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { UIObject } from '#platform/ui/ui-object';
import type { Equip } from './equip';

const piecesInSuit = 4;

/** Shows the bonus of a suit and how many of its pieces the hero wears. Returns false if the piece has no suit. */
export function showSuit(com: UIObject, { itemRefId, ref }: Equip, hero?: CmdMonsterVO): boolean {
  const suit = DI.Ref.RefMgrequipmentSuitRef.getRef('refId', ref?.suitRefId);
  if (!suit || !DI.ModelMgr.ModelEquip.getCanEquipReset(itemRefId)) return false;
  const count = hero ? MonsterVO.of(hero).equipData.getSuitCount(suit.refId) : 1;
  com.tm('文本_套装名').text = `${FW.G_W(suit.name)}（${count}/${piecesInSuit}）`;
  com.tm('文本_效果').text = ([2, 3, 4] as const)
    .filter(pieces => suit[`desc${pieces}`])
    .map(pieces => StringUtil.format(FW.G_W('({0}件){1}'), pieces, FW.G_W(suit[`desc${pieces}`] ?? '')))
    .join('\n');
  return true;
}
