/*
 * Connects the hero screen's buttons to their actions through a table from child name to function.
 * A tap first folds the settings, then asks for the hero shown at that moment and passes him to
 * the action. Some actions also close the screen behind them. Changing the lock goes through the
 * server and reports the state found in the cache afterwards.
 */
import { DI } from '#app/controller/di';
import { JumpId } from '#app/enum/function-id';
import { ShopPage2 } from '#app/enum/shop';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { Component } from '#platform/ui/component';
import { MonsterVO } from '../monster-vo';
import type { HeroInfo } from './hero-info';
import { HeroReset } from './hero-reset';

/** Connects the buttons around the hero. They apply to the hero who is shown when they are tapped. */
export function wireButtons(com: Component, proxy: HeroInfo, shown: () => CmdMonsterVO): void {
  const { CtrlMgr } = DI;
  const { CtrlHero } = CtrlMgr;
  const keys: Record<string, (hero: CmdMonsterVO) => unknown> = {
    // The other button appears a moment after the answer. Until then, a second tap would undo the change.
    btn_lock: hero => !hero.isLock && changeLock(hero),
    // Mirrors btn_lock: does nothing if the hero is already unlocked.
    btn_unlock: hero => hero.isLock && changeLock(hero),
    btn_rank: ({ monsterRefId }) => CtrlHero.heroRank.load(monsterRefId),
    btn_discuss: hero => CtrlHero.heroDiscuss.load({ refId: hero.monsterRefId, cmdMonsterVO: hero }),
    btn_tanlent: hero => CtrlHero.heroTalentMain.load({ data: hero, isSelf: true }),
    btn_say: ({ monsterRefId }) => speak(monsterRefId),
    btn_share: () => DI.showTipFW('功能暂未开放'),
    btn_awake: ({ monsterUniqueId }) => CtrlHero.openLayerHeroAwake(monsterUniqueId),
    btn_skin: hero => CtrlHero.openLayerHeroSkin(hero),
    btn_reset: ({ monsterUniqueId }) => proxy.addPanel(HeroReset, monsterUniqueId),
    btn_qh: hero => {
      CtrlHero.showChangeCamp(hero);
      proxy.unload();
    },
    // Closes the hero screen inside the callback, so it stays open until the other controller is
    // there.
    btn_goto_up_star: () =>
      CtrlMgr.getCtrlUpStar(upStar => {
        upStar.UpStarMain.load();
        proxy.unload();
      }),
    btn_see: () => CtrlHero.heroArtofwar.load(),
    btn_shop: () => CtrlMgr.getCtrlShop(shop => shop.showLayerShopMain(ShopPage2.BingShu)),
    btn_immportals_shop: () => DI.ModelMgr.ModelTask.openFuncByJumpId(JumpId.weaponShop),
    btn_nature: hero => CtrlHero.HeroDetailsAttribute.load({ monsterVo: MonsterVO.of(hero), concrete: true }),
  };
  for (const [name, act] of Object.entries(keys)) {
    // Calls shown at the tap, so browsing to another hero needs no new wiring.
    com.tm2(name).setClick(() => {
      com.setSelectedPage('设置显示', '收起');
      act(shown());
    });
  }
}

async function changeLock({ monsterUniqueId }: CmdMonsterVO): Promise<void> {
  // A falsy answer ends here without a tip.
  if (!(await DI.ModelMgr.ModelHero.cmdMonsterLockReqMsg(monsterUniqueId))) return;
  // The request carries just the id, not the wanted state, so the tip depends on the cached record
  // after the answer.
  const isLocked = DI.CacheMgr.getCmdMonsterVO(monsterUniqueId)?.isLock;
  DI.showTipFW(isLocked ? '已锁定，不会被用作材料' : '已解锁');
}

/** Plays a random voice line of a hero. */
export function speak(monsterRefId: number): void {
  const lines = DI.Ref.RefMgrmonsterScaleRef.getRef('id', monsterRefId)?.soundSay ?? [];
  // With 3 lines, a random 0.7 gives index 2. An empty list gives undefined, and nothing is
  // played.
  const line = lines[Math.floor(Math.random() * lines.length)];
  if (line) DI.CtrlMgr.CtrlAudio.playSay(line);
}
