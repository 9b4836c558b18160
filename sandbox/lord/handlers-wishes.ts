import { PrivilegeType, RechargeType } from '#app/enum/recharge';
import type { CmdCompomentMakeAutoInfo, CmdCompomentVO } from '#app/generated/messages';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { hasBought } from '#sandbox/economy/offers';
import { equippedInSlotOf, kindOf, lordOf } from './gear';

/** The `attributeMatchType` that asks for a single one of the chosen attributes. */
const anyOfThem = 1;

export default handlers({
  CmdCompomentMakeAutoReqMsg(player, { info }) {
    if (!info) refuse('数据不存在');
    if (info.speedUp && !hasSpeedUp(player)) refuse('请先激活加速功能');
    lordOf(player).makeAutoInfo = info;
  },
});

/** Whether the lord may want a piece that the smith has made by himself. */
export function isWanted(player: Player, piece: CmdCompomentVO): boolean {
  const { makeAutoInfo: wishes } = lordOf(player);
  if (!wishes) return true;
  if (kindOf(piece.refId).order < wishes.order) return false;
  if (wishes.highScore && piece.score <= (equippedInSlotOf(player, piece)?.score ?? 0)) return false;
  return !wishes.attribute || hasAttributes(piece, wishes);
}

/** Each kind of gear is asked for by itself: a piece for attack has no attributes of defence. */
function hasAttributes(
  { tlCmdCompomentAttribute }: CmdCompomentVO,
  { attributeMatchType, atkInfo, defInfo }: CmdCompomentMakeAutoInfo,
): boolean {
  const types = tlCmdCompomentAttribute.flatMap(({ info }) => info).map(({ type }) => type);
  const wished = [atkInfo, defInfo]
    .map(kind => [kind?.firstAttributeRefId, kind?.secondAttributeRefId].filter(type => type))
    .filter(kind => kind.length > 0);
  const has = (type: number | undefined) => types.includes(type!);
  const isMet = (kind: (typeof wished)[number]) =>
    attributeMatchType === anyOfThem ? kind.some(has) : kind.every(has);
  return !wished.length || wished.some(isMet);
}

const hasSpeedUp = (player: Player): boolean =>
  hasBought(player, RechargeType.Privilege, PrivilegeType.ZhiZunZhongShenKa);
