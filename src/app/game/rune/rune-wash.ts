/*
 * Shows a rune's current traits on the left and the recast result on the right, and lets the
 * player lock traits, recast and save. The locks are shared state: they shape the preview, the
 * price and the request. Requests are sent without using their return value; the page redraws on
 * the events they raise, with `refresh` after a recast and `saved` after a confirmation. Because a
 * `Rune` is a snapshot, `refresh` fetches a new one before drawing.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { UIExtendUtil } from '#app/base/ui-extend-util';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import { canPay, showNeed } from '#app/game/hero/gear/gear-cost';
import type { Goods } from '#app/ref/row-shapes';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { Button } from '#platform/ui/button';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { hasResult, pairs, resultOf } from './recast-result';
import type { Rune } from './rune';
import { type RuneTrait, showRuneTrait } from './show-rune';

/** Recasts the attributes and skills of a rune that aren't locked. */
export class RuneWash extends GameLayerProxy<Rune> {
  override getUIClass = () => LayerRuneWash;
  override getUrl = () => 'ui://装备天命工坊/组件_选择装备天命重铸';
}

class LayerRuneWash extends GameLayer<RuneWash> {
  override readonly closesForOthers = true;
  override readonly tables = ['runeConfigRef'] as const;

  /**
   * Set by `init` and replaced by `refresh`, so handlers have to read it when they run instead of
   * keeping an older snapshot.
   */
  private rune!: Rune;
  /** Locked indices by the names of their lists. They are kept until the player saves. */
  private readonly locks = { list_add: new Set<number>(), list_skill: new Set<number>() };

  override init(rune: Rune): void {
    const { com } = this;
    this.rune = rune;
    com.tm('com_icon', ViewGoods).updateByRefId(rune.runeRefId);
    UIExtendUtil.setText(com.tm('lb_name'), rune.runeName, rune.runeNameColor);
    const { CtrlHero, CtrlNormal } = DI.CtrlMgr;
    com.tm('btn_help').setClick(() => CtrlNormal.showInfoDialog(NormalInfoType.tianmingchongzhushuoming));
    com.tm('btn_lucky_word').setClick(() => CtrlHero.showArtofwarLuck(this.luck?.skillQuality));
    com.tm('btn_refine').setClick(this.recast, this);
    com.tm('btn_save').setClick(this.save, this);
    for (const name of ['list_add', 'list_skill'] as const) {
      // The closure passes on the list's name, since `showLocked` needs it to find the matching
      // set of locks.
      com.tm2(`com_left.${name}`, List).init(this, (place, row: Component, gift: RuneTrait) => {
        this.showLocked(name, place, row, gift);
      });
      com.tm2(`com_right.${name}`, List).init(this, this.showRolled);
    }
    this.show();
  }

  override onReload(rune: Rune): void {
    // The indices belong to the previous rune. They have to go before `init`, which already draws
    // the rows, preview and price from them.
    this.unlockAll();
    this.init(rune);
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.RUNE_WASH, this.refresh);
    this.listen(DI.DIEvent, DIEventType.RUNE_WASH_CONFIRM, this.saved);
    // The player can gain or spend goods while the page is open, so the prices are redrawn when
    // items or the player's record change.
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.showCosts);
    this.listen(DI.CacheMgr.updated, 'CmdPlayerVO', this.showCosts);
  }

  // ---- Current and new attributes

  private refresh(): void {
    const rune = DI.ModelMgr.ModelRune.getRuneVo(this.rune.runeUniqueId);
    // The rune can be gone by the time the event arrives; then there is nothing left to show and
    // the page closes.
    if (!rune) {
      this.unload();
      return;
    }
    this.rune = rune;
    this.show();
  }

  private show(): void {
    const { com, rune } = this;
    com.setSelectedPage('状态', hasResult(rune) ? '保存' : '重铸');
    com.tm2('com_left.list_add', List).update(rune.propRefs);
    com.tm2('com_left.list_skill', List).update(rune.skillRefs);
    this.showResult();
    this.showLuck();
  }

  private showResult(): void {
    const { list_add, list_skill } = resultOf(this.rune, this.locks);
    this.com.tm2('com_right.list_add', List).update(list_add);
    this.com.tm2('com_right.list_skill', List).update(list_skill);
    // The price depends on the number of locks, so it is redrawn together with the preview after
    // each toggle.
    this.showCosts();
  }

  private showRolled(_place: number, row: Component, gift: RuneTrait): void {
    showRuneTrait(row, gift, this.proxy);
  }

  // ---- Locks

  private showLocked(name: 'list_add' | 'list_skill', place: number, row: Component, gift: RuneTrait): void {
    const places = this.locks[name];
    const lock = row.tm('btn_lock', Button);
    showRuneTrait(row, gift, this.proxy);
    // A trait with an unknown id is `undefined` and gets no lock.
    row.setSelectedPage('显示锁', !!gift);
    row.setSelectedPage('显示箭头', places.has(place));
    lock.selected = places.has(place);
    lock.setClick(() => {
      // The set follows the button's selection, and `showResult` must run after this change to see
      // the new locks.
      if (lock.selected) places.add(place);
      else places.delete(place);
      row.setSelectedPage('显示箭头', lock.selected);
      this.showResult();
    });
  }

  private unlockAll(): void {
    for (const places of Object.values(this.locks)) places.clear();
  }

  // ---- Costs

  /** The price of recasting, then that of the locks. */
  private get costs(): Goods[] {
    const { list_add, list_skill } = this.locks;
    const [{ refId, number }] = DI.Ref.setting('runeConfigRef', 'lockOneConsume');
    const locked = list_add.size + list_skill.size;
    // The lock price is multiplied by the number of locks: a unit price of 2 with one attribute
    // and two skills locked gives 6. With no locks the entry remains, with number 0.
    return [...(this.rune.runeRef?.refineCost ?? []), { refId, number: number * locked }];
  }

  private showCosts(): void {
    for (const [at, goods] of this.costs.entries()) {
      // Components are numbered from 1 and entries from 0, so the first price goes to
      // `com_cost_1`.
      const row = this.com.tm(`com_cost_${at + 1}`);
      showNeed(row.tm('icon'), row.tm('lb_cost'), goods);
    }
  }

  // ---- Luck

  private get luck(): { times: number; skillQuality: number } | undefined {
    // Indexed by the rune's order. An order without an entry gives `undefined`, which hides the
    // luck text and button.
    return DI.Ref.setting('runeConfigRef', 'refineLuck')[this.rune.order];
  }

  private showLuck(): void {
    const { com, luck } = this;
    // With `times` 40 and 38 recasts counted, 2 are left. At 0 or below, the text announces that
    // the next recast is the lucky one.
    const left = luck ? luck.times - this.rune.data.refineTimes : 0;
    const words =
      left > 0 ? StringUtil.format(FW.G_W('再重铸{0}次可进行'), left) : FW.G_W('下次可进行幸运重铸');
    com.tm('lb_lucky_time').text = luck ? words : '';
    com.tm('btn_lucky_word').visible = !!luck;
  }

  // ---- Recasting and saving

  private recast(): void {
    if (!canPay(this.costs, '，无法重铸')) return;
    const { rune } = this;
    const { list_add, list_skill } = this.locks;
    // The price is checked first, so a player who can't pay sees that tip even when everything is
    // locked.
    if (list_add.size + list_skill.size >= rune.propRefs.length + rune.skillRefs.length) {
      DI.showTipFW('所有属性及技能全部锁定，无法进行重铸');
      return;
    }
    // Skills come before attributes in the request. Both are arrays of numbers, so the compiler
    // wouldn't notice a swap.
    void DI.ModelMgr.ModelRune.CmdRuneRefineReqMsg(rune.runeUniqueId, [...list_skill], [...list_add]);
  }

  private save(): void {
    const { rune, locks } = this;
    const { list_add, list_skill } = resultOf(rune, locks);
    // Each current trait is paired with the one shown in the preview, so the dialog shows the same
    // result as this page.
    DI.CtrlMgr.CtrlRune.RuneWashConfirm.load({
      runeUniqueId: rune.runeUniqueId,
      add: pairs(rune.propRefs, list_add),
      skill: pairs(rune.skillRefs, list_skill),
    });
  }

  private saved(): void {
    // Unlocking comes before `refresh`, which would otherwise draw the saved traits as still
    // locked.
    this.unlockAll();
    this.refresh();
    DI.DIEvent.dispatchEvent(DIEventType.RUNE_INFO_UPDATE);
  }
}

/**
 * Merges the event into the shared payload types, so dispatching it with arguments fails to
 * compile.
 */
declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** A rune has new attributes and skills. */
    [DIEventType.RUNE_INFO_UPDATE]: [];
  }
}
