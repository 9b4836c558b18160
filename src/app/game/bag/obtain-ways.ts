import { DI } from '#app/controller/di';
import { BAG_ITEM_TYPE } from '#app/enum/goods';

/** How much of some goods the player owns, and the ways to more: ids of `getAwayRef`. */
export interface ObtainWays {
  owned: number;
  ways: number[];
}

/** What players pay for is counted ten to one. */
const ingots = 100002;
/** All badges are won there. */
const wayToBadges = 147;

/** What there is to say about obtaining goods whose tables are loaded. */
export function obtainWaysOf(refId: number): ObtainWays {
  const { owned, ways } = ownedAndWays(refId);
  return { owned, ways: shownWays(ways) };
}

function ownedAndWays(refId: number): ObtainWays {
  const { ModelBag, ModelHero, ModelHeroBadge } = DI.ModelMgr;
  const kind = ModelBag.checkTypeById(refId);
  if (kind === BAG_ITEM_TYPE.HERO_SKIN) {
    const { obtainMethodItem = [] } = DI.Ref.RefMgrskinRef.getRef('refId', refId) ?? {};
    return { owned: ModelHero.getSkinNum(refId), ways: obtainMethodItem };
  }
  if (kind === BAG_ITEM_TYPE.HERO_BADGE) {
    return { owned: Number(ModelHeroBadge.isHaveThisBadge(refId)), ways: [wayToBadges] };
  }
  if (kind === undefined) {
    const { itemRefId = 0, obtainMethodItem } = DI.Ref.RefMgrornamentRef.getRef('refId', refId) ?? {};
    return { owned: ModelBag.getBagItemNum(itemRefId), ways: obtainMethodItem ? [obtainMethodItem] : [] };
  }
  const count = ModelBag.getBagItemNum(refId);
  const owned = refId === ingots ? Math.floor(count / 10) : count;
  return { owned, ways: ModelBag.getRefByRefId(refId)?.obtainMethod ?? [] };
}

/** Leaves out ways that lead nowhere, and those that whoever reviews the game must not see. */
function shownWays(ways: readonly number[]): number[] {
  const { tishenActId } = DI.ModelMgr.ModelPublicData.serverBackstageData.serverGameConfig;
  const hidden = tishenActId.length && DI.SDKMgr.getSDK().isCanPay() ? [] : tishenActId;
  return ways.filter(way => {
    const row = DI.Ref.RefMgrgetAwayRef.getRef('id', way);
    return row && !hidden.includes(row.jumpClass);
  });
}
