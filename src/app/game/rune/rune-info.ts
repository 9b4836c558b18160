/*
 * Shows one rune with its attributes and skills, and offers the actions for it: take off, change,
 * equip, recast, refine or fuse, and split. `initAsync` loads the facts about the goods first,
 * `init` wires buttons and lists and draws, and `enter` subscribes to the events that redraw or
 * close the panel. Each redraw fetches the rune from the model again and stores it in `rune`,
 * which the actions then use.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import { showCell } from '#app/game/bag/item-cell';
import { openWorkshop, WorkshopPage } from '#app/game/bag/open-workshop';
import type { RefRow } from '#app/ref/ref-rows';
import { factsOf, loadFacts } from '#app/widgets/goods/goods-facts';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { Rune } from './rune';
import { RunePutOnOrTakeOffType } from './rune-operations';
import type { RuneSlotParams } from './rune-slot';
import { showRuneAttribute, showRuneSkill } from './show-rune';

/** Runes of this order can be refined, lower ones can be fused. */
const refinedOrder = 6;

/** Details of a rune. Open with `DI.CtrlMgr.CtrlRune.openRuneInfo(this.proxy, …)`. */
export class RuneInfo extends GamePanelProxy<RuneSlotParams> {
  override getUIClass = () => PanelRuneInfo;
  override getUrl = () => 'ui://装备天命工坊/组件_天命tips';
}

class PanelRuneInfo extends GamePanel<RuneInfo> {
  override readonly closesForOthers = true;

  /**
   * Set by `show`. It stays unset if the panel is opened without a rune, but then the panel
   * unloads itself.
   */
  private rune!: Rune;

  override async initAsync(params: RuneSlotParams): Promise<void> {
    await super.initAsync(params);
    // `show` reads the facts synchronously through `factsOf`, so they are loaded before `init`
    // runs.
    if (params.rune) await loadFacts(params.rune.runeRefId);
  }

  override init(): void {
    const { com } = this;
    const { CtrlHero, CtrlNormal } = DI.CtrlMgr;
    com.tm('btn_help').setClick(() => CtrlNormal.showInfoDialog(NormalInfoType.tianmingshuoming));
    com.tm('btn_skill_preview').setClick(() => CtrlHero.heroArtofwar.load({ type: 'rune' }));
    com.tm('btn_share').setClick(() => DI.showTipFW('功能暂未开放'));
    com.tm('btn_put_down').setClick(this.takeOff, this);
    com.tm('btn_change').setClick(this.change, this);
    com.tm('btn_put_on').setClick(this.toHeroes, this);
    com.tm('btn_refine').setClick(this.recast, this);
    com.tm('btn_compose').setClick(this.raise, this);
    com.tm('btn_split').setClick(this.split, this);
    // Both lists need their row renderers before `show` fills them, which is why it is called
    // last.
    com.tm('list_add', List).init(this, this.showAttribute);
    com.tm('list_skill', List).init(this, this.showSkill);
    this.show();
  }

  override onReload(): void {
    this.show();
  }

  /**
   * Splitting and `RUNE_CLOSE_INFO` close the panel, while `RUNE_INFO_UPDATE` redraws it in place.
   */
  override enter(): void {
    const { DIEvent } = DI;
    this.listen(DIEvent, DIEventType.RUNE_CLOSE_INFO, this.unload);
    this.listen(DIEvent, DIEventType.RUNE_SPLIT_CB, this.unload);
    this.listen(DIEvent, DIEventType.RUNE_INFO_UPDATE, this.show);
  }

  // ---- Display

  private show(): void {
    const { com } = this;
    // The passed rune may be outdated, because the model builds new objects after a change. It
    // serves as the source of the id and as a fallback.
    const { rune, type } = this.proxy.initParams;
    if (!rune) {
      this.unload();
      return;
    }
    // Another player's rune isn't in the model.
    this.rune = DI.ModelMgr.ModelRune.getRuneVo(rune.runeUniqueId) ?? rune;
    const { runeRefId, runeName, score, order, isBeingRefined } = this.rune;
    const facts = factsOf(runeRefId);
    showCell(com, runeRefId, facts, { cell: 'com_icon' });
    // The rune's quality colours the background of the name.
    com.tm('lb_name').text = runeName;
    com.tm('lb_type').text = FW.G_W(facts.actsOn);
    com.tm('lb_score').text = String(score);
    // The type from the parameters is used directly as the page index of this controller, so its
    // numeric values must match the order of the pages.
    com.setSelectedIndex('状态', type);
    // Graying is just the display; `recast` and `split` test the state again and explain the
    // refusal.
    for (const name of ['btn_refine', 'btn_split']) com.tm(name).grayed = isBeingRefined;
    // Order 5 reads as fusing and order 6 as refining. Order 7 keeps the refining label but is
    // grayed, and `raise` ignores it.
    com.tm('btn_compose').text = FW.G_W(order < refinedOrder ? '合成' : '精炼');
    com.tm('btn_compose').grayed = order > refinedOrder;
    this.showTraits();
  }

  private showTraits(): void {
    const { com, rune } = this;
    // Drops skills that have no table row, so the count and the list below cover what can be
    // drawn.
    const skills = rune.skillRefs.filter(Boolean);
    com.setSelectedPage('技能个数', skills.length > 1);
    const lists = { list_add: rune.propRefs.filter(Boolean), list_skill: skills };
    for (const [name, gifts] of Object.entries(lists)) {
      const list = com.tm(name, List);
      list.update(gifts);
      list.fitContent();
      // An empty list is hidden after it has been updated, so no rows of a rune shown earlier
      // remain.
      list.visible = gifts.length > 0;
    }
  }

  private showAttribute(_index: number, row: Component, attribute: RefRow<'runePropertyRef'>): void {
    showRuneAttribute(row, attribute);
  }

  private showSkill(_index: number, row: Component, skill: RefRow<'skillRef'>): void {
    // Hands over the screen that hosts this panel, or the panel itself if it has no parent.
    showRuneSkill(row, skill, this.proxy.parent ?? this.proxy);
  }

  // ---- Actions

  private takeOff(): void {
    // Hero and slot come from the opener, not from the rune. Without a hero, 0 is sent. The
    // request doesn't close the panel; that is left to the listeners in `enter`.
    const { leftOrRight, monsterUniqueId } = this.proxy.initParams;
    void DI.ModelMgr.ModelRune.CmdRunePutOnOrTakeOffReqMsg(
      RunePutOnOrTakeOffType.TakeOff,
      this.rune.runeUniqueId,
      leftOrRight,
      monsterUniqueId ?? 0,
    );
  }

  /**
   * Passes the opener's parameters on unchanged, so the next screen knows the same hero and slot.
   */
  private change(): void {
    this.unload();
    DI.CtrlMgr.CtrlRune.RunePutOnDown.load(this.proxy.initParams);
  }

  /** Opens the list of heroes, where the rune can be equipped. */
  private toHeroes(): void {
    DI.CtrlMgr.CtrlHero.heroMain.load();
    // Also closes the screen that hosts this panel, if there is one.
    this.proxy.parent?.unload();
  }

  private recast(): void {
    // A rune in the middle of refining can't be recast; the panel then stays open behind the tip.
    if (this.rune.isBeingRefined) {
      DI.showTipFW('精炼期间不能重铸');
      return;
    }
    DI.CtrlMgr.CtrlRune.RuneWash.load(this.rune);
    this.unload();
  }

  /** Opens refining or fusing, depending on the rune's order. */
  private async raise(): Promise<void> {
    const { order, runeUniqueId } = this.rune;
    if (order > refinedOrder) return;
    // Order 6 opens refining for this rune, a lower one opens the workshop's rune page. If the
    // workshop doesn't open, the panel stays.
    if (order === refinedOrder) DI.CtrlMgr.CtrlRune.RuneOrderLevelUp.load(runeUniqueId);
    else if (!(await openWorkshop(WorkshopPage.runes))) return;
    this.unload();
  }

  private split(): void {
    if (this.rune.isBeingRefined) {
      DI.showTipFW('精炼期间不能分解');
      return;
    }
    // Remembers the id before asking, so the confirmation applies to the rune the player was asked
    // about, even if `show` has replaced `rune` meanwhile.
    const { runeUniqueId } = this.rune;
    DI.CtrlMgr.CtrlTip.showPanelTip({
      title: FW.G_W('提示'),
      tip: FW.G_W('是否分解？'),
      isDouble: true,
      // The panel closes on `RUNE_SPLIT_CB`, not on confirming.
      rightCallback: () => DI.ModelMgr.ModelRune.CmdRuneSplitReqMsg(runeUniqueId),
    });
  }
}
