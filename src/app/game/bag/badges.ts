import { DI } from '#app/controller/di';
import { BAG_CLASSIFY_TYPE, BAG_ITEM_TYPE } from '#app/enum/goods';
import { anyOf, type BadgeRule, type BadgeRules, counted } from '#app/game/red-dot/badge-rules';
import type { CmdItemVO } from '#app/generated/messages';
import { RDBagBattleHorse } from './rd-bag-battle-horse';
import { RDBagNew, RDBagNewEach } from './rd-bag-new';

const page = <Page extends BAG_CLASSIFY_TYPE>(type: Page) => DI.ModelMgr.ModelBag.getBagDataByBagType(type);

const itemsOf = (kind: BAG_ITEM_TYPE) => DI.ModelMgr.ModelBag.getTlCmdItemVoByType(kind);

const newIn =
  (lists: ConstructorParameters<typeof RDBagNew>[1]): BadgeRule<RDBagNew> =>
  type =>
    new RDBagNew(type, lists);

const composable = (items: () => readonly CmdItemVO[]) =>
  counted(() => items().some(item => DI.ModelMgr.ModelBag.getCanComposeByVO(item)));

export default {
  RDBagAll: anyOf('RDBagAssistantMonsterPeice', 'RDBagItemDebrisPeice', 'RDBagGemPeice'),
  RDBagNewAll: anyOf(
    'RDBagItemNew',
    'RDBagEquipNew',
    'RDBagDecorationNew',
    'RDBagSkyBookPloyNew',
    'RDBagAssistantMonsterNew',
    'RDBagItemDebrisNew',
    'RDBagRuneNew',
    'RDBagGemNew',
    'RDBagJewelNew',
    'RDBagCatilla',
    'RDBagBattleHorse',
  ),

  RDBagItemNew: type => new RDBagNewEach(type, () => page(BAG_CLASSIFY_TYPE.BAG_CLASSIFY_ITEM)),
  RDBagEquipNew: newIn(() => [page(BAG_CLASSIFY_TYPE.BAG_CLASSIFY_EQUIP)]),
  RDBagDecorationNew: newIn(() => [page(BAG_CLASSIFY_TYPE.BAG_CLASSIFY_DECORATION)]),
  RDBagSkyBookPloyNew: newIn(() => [page(BAG_CLASSIFY_TYPE.BAG_CLASSIFY_SKYBOOKPLOY)]),
  RDBagAssistantMonsterNew: newIn(() => {
    const { assistantMonsterDebris, assistantMonsters } = page(
      BAG_CLASSIFY_TYPE.BAG_CLASSIFY_ASSISTANTMONSTER,
    );
    return [assistantMonsterDebris, assistantMonsters];
  }),
  RDBagItemDebrisNew: newIn(() => [page(BAG_CLASSIFY_TYPE.BAG_CLASSIFY_DEBRIS)]),
  RDBagRuneNew: newIn(() => [page(BAG_CLASSIFY_TYPE.BAG_CLASSIFY_RUNE)]),
  RDBagGemNew: newIn(() => {
    const { gemDebris, gems } = page(BAG_CLASSIFY_TYPE.BAG_CLASSIFY_GEM);
    return [gemDebris, gems];
  }),
  // Also those that heroes carry, which the bag does not show.
  RDBagJewelNew: newIn(() => [DI.CacheMgr.getTlCmdPreciousBeadVO()]),
  RDBagCatilla: newIn(() => [
    page(BAG_CLASSIFY_TYPE.BAG_CLASSIFY_CATILLA).filter((tally: { hadPutOn: boolean }) => !tally.hadPutOn),
  ]),
  RDBagBattleHorse: type => new RDBagBattleHorse(type),

  RDBagAssistantMonsterPeice: composable(() => itemsOf(BAG_ITEM_TYPE.ASSISTANTMONSTER_DEBRIS)),
  RDBagItemDebrisPeice: composable(() => page(BAG_CLASSIFY_TYPE.BAG_CLASSIFY_DEBRIS)),
  RDBagGemPeice: composable(() => itemsOf(BAG_ITEM_TYPE.GEM_DEBRIS)),
} satisfies BadgeRules;
