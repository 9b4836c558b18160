/*
 * Stores a player's wishes for automatic forging and judges forged pieces by them. A request
 * replaces `makeAutoInfo` as a whole, and `meetsForgeSettings` reads it later for each piece,
 * checking order, score and attributes in turn.
 */
import { PrivilegeType, RechargeType } from '#app/enum/recharge';
import type { CmdCompomentMakeAutoInfo, CmdCompomentVO } from '#app/generated/messages';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { hasBought } from '#sandbox/economy/offers';
import { equippedInSlotOf, kindOf, lordOf } from './gear';

/** `attributeMatchType`: a piece needs only one of the chosen attributes. */
const matchesAny = 1;

export default handlers({
  CmdCompomentMakeAutoReqMsg(player, { info }) {
    if (!info) refuse('数据不存在');
    if (info.speedUp && !hasSpeedUp(player)) refuse('请先激活加速功能');
    lordOf(player).makeAutoInfo = info;
  },
});

/** Returns whether an automatically forged piece meets the lord's settings. */
export function meetsForgeSettings(player: Player, piece: CmdCompomentVO): boolean {
  const { makeAutoInfo: wishes } = lordOf(player);
  if (!wishes) return true;
  if (kindOf(piece.refId).order < wishes.order) return false;
  // An empty slot counts as score 0. An equal score isn't enough: a piece of 500 fails against a
  // worn one of 500.
  if (wishes.highScore && piece.score <= (equippedInSlotOf(player, piece)?.score ?? 0)) return false;
  return !wishes.attribute || hasAttributes(piece, wishes);
}

/** Checks the attributes for attack and defence separately: no piece has both. */
function hasAttributes(
  { tlCmdCompomentAttribute }: CmdCompomentVO,
  { attributeMatchType, atkInfo, defInfo }: CmdCompomentMakeAutoInfo,
): boolean {
  const types = tlCmdCompomentAttribute.flatMap(({ info }) => info).map(({ type }) => type);
  // Ids that are 0 or missing are dropped, then kinds with none left. An empty kind would pass
  // `every` and let any piece through.
  const wished = [atkInfo, defInfo]
    .map(kind => [kind?.firstAttributeRefId, kind?.secondAttributeRefId].filter(type => type))
    .filter(kind => kind.length > 0);
  const has = (type: number | undefined) => types.includes(type!);
  const isMet = (kind: (typeof wished)[number]) =>
    attributeMatchType === matchesAny ? kind.some(has) : kind.every(has);
  // One satisfied kind is enough: if attack asks for 9 and 12 and defence for 10, a piece with 9
  // and 12 passes.
  return !wished.length || wished.some(isMet);
}

const hasSpeedUp = (player: Player): boolean =>
  hasBought(player, RechargeType.Privilege, PrivilegeType.ZhiZunZhongShenKa);
