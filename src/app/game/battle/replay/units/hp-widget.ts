import { ResourceMgr } from '#engine/resource-mgr';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { UIObject } from '#platform/ui/ui-object';
import { BattleUtil } from '../../battle-util';
import { slideBar } from '../../slide-bar';

/** Seconds that the two bars take to follow a blow. The second one shows what was lost. */
const frontTime = 0.5;
const trailingTime = 1;
/** A shield must be seen, however small it is. */
const leastShield = 0.3;
const mostIcons = 3;

/** What is seen above a fighter: his life, his shield, his name and what he is under the influence of. */
export class HpWidget {
  private readonly frontBar: UIObject;
  private readonly trailingBar: UIObject;

  constructor(private readonly com: Component) {
    this.frontBar = com.tm('group.hp.g_hp');
    this.trailingBar = com.tm('group.hp.r_hp');
    com.tm('group.list_buff', List).init(this, this.showIcon);
  }

  /** Says who it is: his camp, his name, his level. */
  setWho(camp: number, name: string, level: number): void {
    this.com.tm('group.camp').setSelectedIndex('阵容', camp);
    this.com.tm('lb_name').text = name;
    this.com.tm('lb_level').text = `${level}`;
  }

  /** Lets the bars go to a share of the whole life. */
  setLife(share: number, isInstant: boolean): void {
    const { instance } = BattleUtil;
    slideBar(this.frontBar, share, isInstant ? 0 : instance.getTimeByNormalAction(frontTime));
    slideBar(this.trailingBar, share, isInstant ? 0 : instance.getTimeByNormalAction(trailingTime));
  }

  /** @param share - of the whole life; nothing without a shield */
  setShield(share: number | undefined): void {
    const bars = this.com.tm('group.hp');
    bars.setSelectedIndex('护盾', share === undefined ? 0 : 1);
    if (share !== undefined) bars.tm('b_hp').scaleX = Math.min(Math.max(share, leastShield), 1);
  }

  setIcons(icons: readonly string[]): void {
    this.com.tm('group.list_buff', List).update(icons.slice(0, mostIcons));
  }

  setNameState(shown: boolean): void {
    this.com.setSelectedPage('触碰', shown);
  }

  /** Whoever is dead keeps his place, but nothing of it is seen. */
  setDead(isDead: boolean): void {
    this.com.tm('group').alpha = isDead ? 0.01 : 1;
  }

  set visible(shown: boolean) {
    this.com.visible = shown;
  }

  private showIcon(_index: number, row: Component, icon: string): void {
    row.tm('img_icon').icon = icon && ResourceMgr.handlePath(icon);
  }
}
