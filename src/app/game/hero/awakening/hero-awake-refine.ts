/*
 * Rerolls a star's additional attributes against a cost that grows with the number of locks. The
 * followed hero's record drives the display: it shows the current attributes and, while a result
 * waits, the rolled ones beside them. Washing and taking only send requests and don't redraw from
 * the answer; a new result appears when followHero delivers the changed record. Locks live in this
 * layer and go to the server with each reroll.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { NormalInfoType } from '#app/enum/help-text';
import type { CmdMonsterAwake, CmdMonsterAwakeLockParam } from '#app/generated/messages';
import { RequestMonsterAwakeAttrConfirm, RequestMonsterAwakeAttrReforge } from '#app/generated/requests';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { StringUtil } from '#framework/string-util';
import { Button } from '#platform/ui/button';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { followHero } from '../gear/follow-hero';
import { canPay, showNeed } from '../gear/gear-cost';
import { AwakeLock, type AwakeningStar } from './fate-stars';
import { extraAt, showExtra } from './show-extra';

interface AwakeRefineParams {
  mId: Int64;
  /** Number of the star, from 1. */
  type: number;
}

/** Rerolls the additional attributes of a star. The player can accept the result or try again. */
export class HeroAwakeRefine extends GameLayerProxy<AwakeRefineParams> {
  override getUIClass = () => LayerHeroAwakeRefine;
  override getUrl = () => 'ui://武将/组件_武将_觉醒洗炼';
}

class LayerHeroAwakeRefine extends GameLayer<HeroAwakeRefine> {
  override readonly closesForOthers = true;

  /**
   * Set by show before the list is updated, because showSlot reads it for its rows.
   */
  private woken!: CmdMonsterAwake;
  /**
   * Kept apart from the hero's record, so the chosen locks outlast a redraw after a reroll.
   */
  private readonly locks: CmdMonsterAwakeLockParam[] = [];

  override init({ type }: AwakeRefineParams): void {
    const { com, star } = this;
    const { CtrlHero, CtrlNormal } = DI.CtrlMgr;
    com.tm('lb_name').text = FW.G_W(star.name);
    com.tm('btn_help').setClick(() => CtrlNormal.showInfoDialog(NormalInfoType.wujiangjuexingxilian));
    com.tm('btn_detail').setClick(() => CtrlHero.openLayerHeroAwakeAttrDetail(type));
    com.tm('btn_wash').setClick(this.wash, this);
    com.tm('btn_take').setClick(this.take, this);
    com.tm('list', List).init(this, this.showSlot);
  }

  override enter({ mId, type }: AwakeRefineParams): void {
    // The record is looked up by star type on each call. If the hero has not awakened this star,
    // there is nothing to reroll and the layer unloads.
    followHero(this, mId, ({ monsterAwake }) => {
      const woken = monsterAwake.find(star => star.type === type);
      if (woken) this.show(woken);
      else this.unload();
    });
    // Owned items can change without a change to the hero, so the cost is refreshed on its own.
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.showCost);
  }

  private get star(): AwakeningStar {
    return DI.ModelMgr.ModelHeroAwake.stars[this.proxy.initParams.type - 1];
  }

  private show(woken: CmdMonsterAwake): void {
    const { com } = this;
    this.woken = woken;
    com.tm('lb_lv').text = StringUtil.format(FW.G_W('{0}级'), woken.level);
    // A non-empty temporary list means that a rolled result waits for a decision.
    com.setSelectedPage('结果', !!woken.tempExtraEffect.length);
    com.tm('list', List).update(woken.extraEffect);
    this.showCost();
  }

  private showSlot(idx: number, row: Component): void {
    const { star, woken } = this;
    const { tempExtraEffect, tempStarType } = woken;
    const rolled = { extraEffect: tempExtraEffect, starType: tempStarType };
    showExtra(row.tm('com_now', Component), star, extraAt(woken, idx));
    row.setSelectedPage('结果', !!tempExtraEffect.length);
    if (tempExtraEffect.length) {
      // The rolled lists replace the current ones in a copy, so extraAt can read the result in the
      // same way as the present state.
      showExtra(row.tm('com_next', Component), star, extraAt({ ...woken, ...rolled }, idx));
    }
    this.showLock(row.tm('btn_lock_attr', Button), { idx, type: AwakeLock.attribute });
    this.showLock(row.tm('btn_lock_bright', Button), { idx, type: AwakeLock.brightness });
  }

  private showLock(lock: Button, kept: CmdMonsterAwakeLockParam): void {
    // Compares by value, because showSlot builds a new object for each drawn row and the stored
    // one would not be identical.
    const find = () => this.locks.findIndex(({ idx, type }) => idx === kept.idx && type === kept.type);
    lock.selected = find() >= 0;
    // By the time this runs, the button already has its new state: selected means that the lock
    // was just added. The price follows at once.
    lock.setClick(() => {
      if (lock.selected) this.locks.push(kept);
      else this.locks.splice(find(), 1);
      this.showCost();
    });
  }

  private showCost(): void {
    // The price is the base times one plus the locks: a base of 2 costs 6 with two locks.
    const cost = DI.ModelMgr.ModelHeroAwake.washCost(this.locks.length);
    showNeed(this.com.tm('icon_cost'), this.com.tm('lb_cost'), cost);
  }

  private async wash(): Promise<void> {
    const { locks, woken } = this;
    // Each attribute has two locks, so two attributes with 4 locks would leave nothing to reroll.
    // A star without additional attributes also stops here, as 0 equals 0.
    if (locks.length === 2 * woken.extraEffect.length) {
      DI.showTipFW('请至少保留一项不锁定');
      return;
    }
    if (!canPay([DI.ModelMgr.ModelHeroAwake.washCost(locks.length)])) return;
    const { mId: monsterUniqueId, type } = this.proxy.initParams;
    // The locks are copied, so a tap during the request can't change what is sent.
    const request = new RequestMonsterAwakeAttrReforge({ monsterUniqueId, type, lock: [...locks] });
    await this.askOnce(() => DI.Net.send(request));
  }

  private async take(): Promise<void> {
    const { mId: monsterUniqueId, type } = this.proxy.initParams;
    const request = new RequestMonsterAwakeAttrConfirm({ monsterUniqueId, type });
    await this.decideOnce(async () => {
      // The success tip needs an answer; without one nothing is shown here.
      if (await DI.Net.send(request)) DI.showTipFW('替换成功');
    });
  }
}
