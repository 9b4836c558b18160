import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { openWorkshop, WorkshopPage } from '../open-workshop';
import { BagPageName } from './bag-page-name';

/** Whoever chooses ornaments there does so to sell them. */
export const choosesForSale = 0;

/** The page of 显示按钮 with what can be done on a page of the bag, for those that have one. */
export const actionsOf: { readonly [Name in BagPageName]?: string } = {
  [BagPageName.Debris]: '碎片',
  [BagPageName.Gem]: '宝石',
  [BagPageName.Jewel]: '宝珠',
  [BagPageName.Rune]: '天命',
  [BagPageName.Decoration]: '灵饰',
  [BagPageName.SkybookPloy]: '天书奇策',
  [BagPageName.AssistantMonster]: '副将',
};

/** What the buttons below the goods lead to. */
export const bagActions: Readonly<Record<string, () => unknown>> = {
  btn_gem_convert: () => DI.CtrlMgr.CtrlHero.HeroGemConvert.load({ hasPutOn: false }),
  async btn_gem_compose() {
    if (await openWorkshop(WorkshopPage.gems)) DI.CtrlMgr.CtrlBag.BagMain.unload();
  },
  btn_gem_one_resolve: () => DI.CtrlMgr.CtrlBag.BagGemOneSplit.load(),

  btn_decoration_get: () => DI.ModelMgr.ModelTask.openFuncById(eCARD_FUNCTION_TYPE.longhun),
  btn_decoration_shop: () => DI.CtrlMgr.CtrlHero.HeroDecorationShop.load(),
  btn_decoration_sell_all: () =>
    DI.CtrlMgr.getCtrlCompose(compose => compose.openChooseDecoration(choosesForSale)),

  btn_fujiang_one_resolve: () => DI.CtrlMgr.CtrlBag.AssistantMonsterOneSplit.load(),
  按钮_奇策_一键分解: () => DI.CtrlMgr.CtrlBag.skyBookQuickSplit.load(),

  btn_jewel_get: () => DI.CtrlMgr.getCtrlJewel(jewels => jewels.openLayerJewelExplore()),
  btn_jewel_compound: () => openWorkshop(WorkshopPage.beads),
  btn_jewel_resolve: () => DI.CtrlMgr.CtrlBag.BagJewelResolve.load(),

  按钮_天命_一键分解: () => DI.CtrlMgr.CtrlBag.showRuneResolve(),
  按钮_战马_返回: () => DI.CtrlMgr.CtrlBag.BagMain.unload(),
};
