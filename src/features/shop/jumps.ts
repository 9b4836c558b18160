/*
 * Maps function types to the shop screens they open. Each target goes through `getCtrlShop` with a
 * callback, so the screen is opened once the controller is handed over.
 */
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE, JumpId } from '#app/enum/function-id';
import { ShopPage2 } from '#app/enum/shop';
import type { JumpTargets } from '#app/game/system-task/jump-targets';

/** Shops that can be opened directly. */
const shopsOfWays: Readonly<Record<number, ShopPage2 | undefined>> = {
  [JumpId.captureCityShop]: ShopPage2.CaptureCity,
  [JumpId.weaponShop]: ShopPage2.HeroWeapon,
};

/**
 * Without a page the street of shops opens with no particular shop requested.
 */
const openShop = (page?: ShopPage2) => DI.CtrlMgr.getCtrlShop(shop => shop.showLayerShopMain(page));

export default {
  // Only this target looks at the jump's id: `weaponShop` leads to `HeroWeapon`, while an id
  // missing from `shopsOfWays` gives `undefined`.
  [eCARD_FUNCTION_TYPE.mainShop]: ({ id }) => openShop(shopsOfWays[id]),
  [eCARD_FUNCTION_TYPE.TACTICS_SHOP]: () => openShop(ShopPage2.BingShu),
  [eCARD_FUNCTION_TYPE.LEITAI_SHOP]: () => openShop(ShopPage2.JingJi),
  [eCARD_FUNCTION_TYPE.HERO_SHOP]: () => openShop(ShopPage2.WuJiang),
  [eCARD_FUNCTION_TYPE.EXPEDITION_SHOP]: () => openShop(ShopPage2.QianLi),
  [eCARD_FUNCTION_TYPE.GUILD_SHOP]: () => openShop(ShopPage2.LianMeng),
  [eCARD_FUNCTION_TYPE.payShop]: () => DI.CtrlMgr.getCtrlShop(shop => shop.showLayerPayShop()),
  [eCARD_FUNCTION_TYPE.cheapGift]: () => DI.CtrlMgr.getCtrlShop(shop => shop.showLayerCheapGift()),
} satisfies JumpTargets;
