/*
 * Fills a list with buttons for a hero's features and opens the tapped one if it is unlocked. The
 * features are plain data: a page name, an unlock condition, an optional badge and an action.
 * HeroFeatures stores the hero in show and hands the table to the list, which draws the rows
 * through showKey and reports taps to open. Badges come from local models at once or, for one
 * feature, through a later callback.
 */
import { DI } from '#app/controller/di';
import { Camp } from '#app/enum/camp';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { Component } from '#platform/ui/component';
import type { List } from '#platform/ui/list';
import { lockText, type Unlock, unlocks } from '../gear/unlocks';

/** A way to strengthen a hero that has a screen of its own. */
interface HeroFeature {
  /** Page of the button's controller 类型. */
  name: string;
  unlock(): Unlock;
  hasBadge?(hero: CmdMonsterVO): boolean;
  /** Requests the state of the badge from the server and calls back with it. */
  askForBadge?(hero: CmdMonsterVO, tell: (isLit: boolean) => void): void;
  open(hero: CmdMonsterVO): void;
}

/** Features in the order of their buttons. */
const features: readonly HeroFeature[] = [
  {
    name: '羁绊',
    // Names no condition; open does its own check instead.
    unlock: () => ({}),
    open(hero) {
      if (DI.ModelMgr.ModelHero.canHeroFetter(hero)) DI.CtrlMgr.CtrlHero.openHeroFetter(hero.monsterUniqueId);
      else DI.CtrlMgr.CtrlTip.showNotOpen();
    },
  },
  {
    name: '战马',
    unlock: unlocks.horse,
    open: hero => DI.CtrlMgr.CtrlBattleHorse.BattleHorse.load(hero),
  },
  {
    name: '宝珠',
    unlock: unlocks.beads,
    askForBadge: (hero, tell) => DI.ModelMgr.ModelJewel.checkRdShow(hero.monsterUniqueId, false, tell),
    open: hero => DI.CtrlMgr.getCtrlJewel(jewel => jewel.openLayerJewelHero(hero.monsterUniqueId)),
  },
  {
    name: '副将',
    unlock: unlocks.viceGeneral,
    open(hero) {
      // A second hurdle after the unlock: a hero with no camp or with Camp.hun has to change camp
      // first.
      if (!hero.camp || hero.camp === Camp.hun) DI.showTipFW('魂武将请先转换阵营!');
      else DI.CtrlMgr.CtrlHero.AssistantMonsterMain.load(hero.monsterUniqueId);
    },
  },
  {
    name: '灵饰',
    unlock: unlocks.ornaments,
    hasBadge: hero => DI.ModelMgr.ModelHero.getHeroDecorationCanPutOn(hero),
    open: hero => DI.CtrlMgr.CtrlHero.HeroDecorationMain.load(hero.monsterUniqueId),
  },
  {
    name: '宝石',
    unlock: unlocks.gems,
    hasBadge(hero) {
      const { ModelHero } = DI.ModelMgr;
      return ModelHero.getHeroGemCanUnlockOrUp(hero) || ModelHero.getHeroGemCanPutOn(hero);
    },
    open: hero => DI.CtrlMgr.CtrlHero.HeroGemMain.load(hero.monsterUniqueId),
  },
  {
    name: '熔炼',
    unlock: unlocks.smelting,
    hasBadge: hero => DI.ModelMgr.ModelHero.getHeroCanSmelt(hero).num > 0,
    open: hero => DI.CtrlMgr.CtrlHero.openLayerEquipRefineMain(hero.monsterUniqueId),
  },
];

/** Buttons that open these features. A locked one shows how to unlock it. */
export class HeroFeatures {
  private hero!: CmdMonsterVO;

  constructor(private readonly list: List) {
    list.init(this, this.showKey, this.open);
  }

  show(hero: CmdMonsterVO): void {
    this.hero = hero;
    // The table is the same for each hero; updating makes the rows read the new one.
    this.list.update(features);
  }

  private showKey(_index: number, key: Component, feature: HeroFeature): void {
    const { name, unlock, hasBadge, askForBadge } = feature;
    const { hero } = this;
    const lock = lockText(hero, unlock());
    key.setSelectedPage('类型', name);
    key.setSelectedPage('解锁', !lock);
    // Also clears the mark of the hero shown before. A feature with just askForBadge stays dark
    // until its answer arrives.
    key.setSelectedPage('红点', !lock && !!hasBadge?.(hero));
    if (!lock) {
      askForBadge?.(hero, isLit => {
        // The answer may come late. If hero A was asked about and B is shown by now, or the row is
        // gone, it is dropped.
        if (!key.destroyed && hero === this.hero) key.setSelectedPage('红点', isLit);
      });
    }
    key.tm('lb_lock').text = lock;
  }

  private open(_index: number, _key: Component, { unlock, open }: HeroFeature): void {
    const lock = lockText(this.hero, unlock());
    if (lock) DI.showTip(lock);
    else open(this.hero);
  }
}
