/*
 * Draws the forge's level, the chance of each quality now and after the upgrade, and what the
 * upgrade costs. `enter` subscribes to two cache changes. One runs `refresh`, which redraws the
 * layer if the level or end time differs from what is shown. The other runs `showCosts` alone,
 * since a changed bag affects the amounts and the red dot but not the level. Level and end time
 * come from the cached lord data, and that level picks the reference rows.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { UIExtendUtil } from '#app/base/ui-extend-util';
import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { TimeUtil } from '#app/utils/time-util';
import { Utils } from '#app/utils/utils';
import { fillCell, showGoods } from '#app/widgets/goods/show-goods';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { colourOfCost } from '#app/widgets/trade/show-cost';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { LayerOrder } from '#framework/ui/layer-order';
import { BigNum } from '#libutil/big-num';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { LordUpConsume } from './lord-up-consume';

/** The forge's level, with the cost and effect of the next one. */
export class LordForge extends GameLayerProxy {
  override getUIClass = () => LayerLordForge;
  override getUrl = () => 'ui://城主府/组件_城主府_打造升级';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

type Level = RefRow<'compomentLevelRef'>;

/** Chance of a quality at this level and the next, in ten-thousandths. */
interface Odds {
  quality: number;
  now: number;
  next: number;
}

class LayerLordForge extends GameLayer<LordForge> {
  override readonly tables = ['compomentLevelRef', 'compomentOrderRef', 'compomentConfigRef'] as const;

  /** Level and end time that are currently shown. */
  private shown = '';

  override init(): void {
    this.com.tm('list_prop', List).init(undefined, showOdds);
    // Clicks redraw nothing themselves. The view follows when the listeners set up in `enter`
    // report a change.
    this.com.tm('btn_up').setClick(() => DI.ModelMgr.ModelLord.reqMakeLevelUp());
    this.com.tm('btn_speed').setClick(() => this.proxy.addPanel(LordUpConsume));
  }

  override enter(): void {
    this.listen(DI.CacheMgr.changed, 'CmdCompomentPlayerVO', this.refresh);
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.showCosts);
    this.refresh();
  }

  private get levels(): { current: Level | undefined; next: Level | undefined } {
    const { RefMgrcompomentLevelRef } = DI.Ref;
    const { level = 1 } = DI.CacheMgr.getCmdLordVO() ?? {};
    return {
      current: RefMgrcompomentLevelRef.getRef('id', level),
      next: RefMgrcompomentLevelRef.getRef('id', level + 1),
    };
  }

  private refresh(): void {
    const { com } = this;
    const { level = 1, levelEndTime = 0 } = DI.CacheMgr.getCmdLordVO() ?? {};
    const state = `${level} ${levelEndTime}`;
    // An unchanged state ends here, so the countdown isn't set up again. The first call always
    // passes, because a state such as "3 0" never equals the initial empty string.
    if (state === this.shown) return;
    this.shown = state;
    const { current, next } = this.levels;
    com.setSelectedPage('满级', !next);
    com.tm('lb_curLv').text = `${FW.G_W('当前等级: ')}${level}`;
    com.tm('lb_curLv_2').text = `${FW.G_W('当前等级: ')}${level}`;
    com.tm('list_prop', List).update(oddsOf(current, next));
    // At the top level there is no next row, so the reward, the time and the costs below have
    // nothing to show. The odds are updated before this, because they need the current level
    // alone.
    if (!next) return;
    com.tm('lb_nextLv').text = `${FW.G_W('下一等级: ')}${level + 1}`;
    showGoods(com.tm('list_reward', List), next.dropReward);
    showTimeLeft(this, com.tm('lb_time'), levelEndTime, {
      write: left => {
        // Zero seconds left means that no upgrade is running, and the label then shows the full
        // duration from `needTime` instead of a countdown.
        com.setSelectedPage('状态', left ? '升级中' : '未开始');
        return TimeUtil.timeSec2HMSStr2(left || next.needTime);
      },
    });
    this.showCosts();
  }

  private showCosts(): void {
    const { com } = this;
    const { next } = this.levels;
    if (!next) return;
    // Draws the first goods of the cost. An empty list gives undefined, which hides the icon and
    // its amount.
    const [need] = next.needGoods;
    const icon = com.tm('com_icon', ViewGoods);
    icon.visible = !!need;
    com.tm('consume').visible = !!need;
    if (need) {
      fillCell(icon, need);
      icon.setCount(need.number, colourOfCost(need));
      showStock(com.tm('consume', Component), need);
    }
    showStock(com.tm('consume_1', Component), speedUpPrice());
    // Depends on the bag as well as the level, so it is set here, where both listeners lead.
    com.tm('btn_up').setSelectedPage('红点', DI.ModelMgr.ModelLord.canUpForgeLevel());
  }
}

/** Goods that shorten the upgrade. */
function speedUpPrice(): Goods {
  return DI.Ref.setting('compomentConfigRef', 'levelReduceConsume')[0];
}

/** Shows the owned and the needed amount of some goods. */
function showStock(chip: Component, { refId, number }: Goods): void {
  const { ModelBag } = DI.ModelMgr;
  ModelBag.setResIcon(chip.tm('icon'), refId, false);
  // The owned amount comes first: 12 in the bag with 5 needed reads "12/5".
  const amounts = [ModelBag.getBagItemNum(refId), number].map(amount => BigNum.shortNumNew(amount));
  chip.tm('lb_cost').text = amounts.join('/');
}

/**
 * Merges the qualities of both levels, so one that occurs in a single level still gets a row, with
 * 0 for the other. For example, {1: 9000, 2: 1000} followed by {2: 8000, 3: 2000} gives 9000 and
 * 0, 1000 and 8000, 0 and 2000.
 */
function oddsOf(current: Level | undefined, next: Level | undefined): Odds[] {
  const [now = {}] = current?.ratio ?? [];
  const [later = {}] = next?.ratio ?? [];
  return Object.keys({ ...now, ...later }).map(key => {
    const quality = Number(key);
    return { quality, now: now[quality] ?? 0, next: later[quality] ?? 0 };
  });
}

function showOdds(_index: number, row: Component, { quality, now, next }: Odds): void {
  const { name = '' } = DI.Ref.RefMgrcompomentOrderRef.getRef('refId', quality) ?? {};
  // Qualities start at 1, page indexes at 0.
  row.setSelectedIndex('品质', quality - 1);
  const title = FW.G_W(Utils.getItemColorName(quality) ?? '') + FW.G_W(name);
  UIExtendUtil.setText(row.tm('lb_title'), title);
  row.tm('lb_curProp').text = percentage(now);
  row.tm('lb_nextProp').text = next ? percentage(next) : '';
  row.setSelectedPage('满级', !next);
}

/**
 * Takes ten-thousandths, which are hundredths of a percent: 2550 becomes 25.5 before formatting.
 */
function percentage(hundredths: number): string {
  return `${StringUtil.numbebrToFloatStr(hundredths * 0.01, 2, true)}%`;
}
