/*
 * Builds the bag's badge rules from what the kinds of goods declare for their pages. While the
 * module loads, it gathers the ready and new badges of the pages in `BagPageName` and turns each
 * into a named rule. The exported table joins them with the totals; generated rules are spread
 * last, so one with the same name as a fixed entry would replace it.
 */
import { DI } from '#app/controller/di';
import { BAG_CLASSIFY_TYPE } from '#app/enum/goods';
import { anyOf, type BadgeRule, type BadgeRules, counted } from '#app/game/red-dot/badge-rules';
import type { CmdItemVO } from '#app/generated/messages';
import { allGoods } from '#app/widgets/goods/goods-kinds';
import { BagPageName } from './main/bag-page-name';
import { newBadgesOf, tabsOf } from './main/bag-tabs';
import { RDBagNew, RDBagNewEach } from './rd-bag-new';

const pages = Object.values(BagPageName).flatMap(name => allGoods('pages')[name] ?? []);
const readyBadges = pages.flatMap(({ readyBadge }) => readyBadge ?? []);
const newBadges = pages.flatMap(({ newBadge }) => newBadge ?? []);

/**
 * Takes a function, so that the items are fetched when the rule counts and not while the module
 * loads.
 */
const composable = (items: () => readonly CmdItemVO[]) =>
  counted(() => items().some(item => DI.ModelMgr.ModelBag.getCanComposeByVO(item)));

/** Badge rules of the bag's pages. */
const rules = [
  ...readyBadges.map(({ name, fragments }) => [name, composable(fragments)]),
  ...newBadges.flatMap(({ name, lists }): [string, BadgeRule][] =>
    lists ? [[name, type => new RDBagNew(type, lists)]] : [],
  ),
];

export default {
  RDBagAll: anyOf(...readyBadges.map(({ name }) => name)),
  // Counts only pages that are unlocked: the player can't look at new goods on others.
  RDBagNewAll: counted(() => DI.ModelMgr.ModelRedDot.getIsActive(tabsOf().flatMap(newBadgesOf))),
  RDBagItemNew: type =>
    new RDBagNewEach(type, () =>
      DI.ModelMgr.ModelBag.getBagDataByBagType(BAG_CLASSIFY_TYPE.BAG_CLASSIFY_ITEM),
    ),
  ...Object.fromEntries(rules),
} satisfies BadgeRules;
