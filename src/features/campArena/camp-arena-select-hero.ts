/*
 * Lets the player put heroes of one camp into three teams of one, two and three. The edits are
 * made on an ArenaTeams built from the saved formation in enter, and reach the server only through
 * save. Tabs, taps, drags and the fill button change that object first and then redraw from it.
 * The figures on the field are cached by hero, so a redraw moves them instead of building them
 * again.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { NormalInfoType } from '#app/enum/help-text';
import { heroSize, ringWidth, showNamePlate } from '#app/game/hero/formation/team-field';
import { TeamFigure } from '#app/game/hero/formation/team-figure';
import type { CmdMonsterVO } from '#app/generated/messages';
import { totalPower } from '#app/utils/attributes/total-power';
import { countTo } from '#app/widgets/count-to';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { ViewCampItem } from '#app/widgets/heroes/view-camp-item';
import { LayerOrder } from '#framework/ui/layer-order';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ArenaTeams, places } from './arena-teams';
import { SlotDrag } from './slot-drag';

/** Editor of the player's three teams, with heroes of the contest's camp. */
export class CampArenaSelectHero extends GameLayerProxy {
  override getUIClass = () => LayerCampArenaSelectHero;
  override getUrl = () => 'ui://阵营竞技/组件_阵营竞技_布阵';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/**
 * Each size stands for one team and one tab, and is also the number of heroes in it.
 */
const sizes = [1, 2, 3];
const countTime = 0.3;
/**
 * States of a hero row that play no part here and are switched off on each row.
 */
const offPages = ['阵亡', '显示血量', '援军', '真援军'];

class LayerCampArenaSelectHero extends GameLayer<CampArenaSelectHero> {
  override readonly tables = ['sportsTypeRef', 'sportsFormationRef'] as const;
  override readonly closesForOthers = true;

  /**
   * An empty placeholder until enter has the saved teams. Handlers must read this.teams when they
   * run, because the object is replaced.
   */
  private teams = new ArenaTeams([]);
  /**
   * The camp at the time of opening. It isn't updated later, so save can notice that the contest
   * has changed.
   */
  private camp = 0;
  /** Figures of the team's heroes, by unique id. */
  private readonly figures = new Map<string, TeamFigure>();

  override init(): void {
    const { com } = this;
    this.camp = DI.ModelMgr.ModelCampArena.getCmapType();
    com.setSelectedIndex('阵型', this.camp);
    com.tm('list', List).initVirtualList(this, this.showRow, (_index, _row, hero: CmdMonsterVO) => {
      this.toggle(hero);
    });
    for (const size of sizes) com.tm(`页签${size}`).setClick(() => this.turnTo(size));
    com
      .tm('btn_help')
      .setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.zhenyingjingjibuzhen));
    com.tm('组件_八卦').setClick(() => DI.CtrlMgr.CtrlHero.campRestraint.load([{ vo: this.teams.heroes }]));
    com.tm('按钮_保存').setClick(this.save, this);
    com.tm('按钮_一键布阵').setClick(() => {
      this.teams.fill(this.candidates);
      this.show();
    });
    // Hides the design's slots until the first showPlace decides which of them are taken.
    for (const place of places) com.tm(`item${place}`).visible = false;
    new SlotDrag(com, {
      // A drop on an empty position moves the hero, one on a taken position exchanges the two. The
      // hero list needs no redraw, as the same heroes stay chosen.
      swap: (from, to) => {
        this.teams.swap(from, to);
        this.showTeam();
      },
      carry: (place, isCarried) => {
        // An empty position has no figure to mark.
        const hero = this.teams.heroAt(place);
        if (hero) this.figureOf(hero).isPickedUp = isCarried;
      },
    });
  }

  override async enter(): Promise<void> {
    const isKnown = await DI.ModelMgr.ModelCampArena.requestInfo();
    if (!isKnown || !this.isValid) return;
    this.teams = new ArenaTeams(DI.ModelMgr.ModelCampArena.getTlCmdSportsFormation());
    this.turnTo(sizes[0]);
  }

  /** Heroes of the camp without a bond, the strongest first. */
  private get candidates(): CmdMonsterVO[] {
    const { ModelHero } = DI.ModelMgr;
    // filter returns a new array, so sorting in place leaves the model's own list in its order.
    return ModelHero.getAllCmdHero()
      .filter(hero => ModelHero.getCampById(hero.monsterRefId) === this.camp)
      .filter(hero => !ModelHero.getFetterMonsterId(hero.monsterUniqueId))
      .sort(ModelHero.sortHero);
  }

  private turnTo(size: number): void {
    // The size selects the team that teams works on, so it has to be set before show reads from
    // it. Size 2 selects page index 1.
    this.teams.size = size;
    this.com.setSelectedIndex('人数', size - 1);
    this.show();
  }

  private show(): void {
    this.com.tm('list', List).update(this.candidates);
    this.showTeam();
  }

  /**
   * Redraws the positions and the power from teams. Call it after every change to the team.
   */
  private showTeam(): void {
    const { com, teams } = this;
    for (const place of places) this.showPlace(place, teams.heroAt(place));
    // Runs after the places are drawn: by now each staying hero has his figure in place, and what
    // is left over in the cache can go.
    this.dismiss();
    countTo(com.tm('文本_战力'), totalPower(teams.heroes), countTime);
    com.tm('组件_八卦', ViewCampItem).updateByFormationInfos(teams.heroes);
  }

  private showPlace(place: number, hero: CmdMonsterVO | undefined): void {
    const slot = this.com.tm(`item${place}`);
    const ring = this.com.tm(`com_ring${place}`);
    slot.visible = !!hero;
    ring.setSelectedPage('状态', hero ? '有' : '空');
    // Set on every redraw, so that a tap removes the hero who stands here now. On an empty place
    // it does nothing.
    slot.setClick(() => hero && this.toggle(hero));
    if (!hero) return;
    showNamePlate(slot, hero);
    const figure = this.figureOf(hero);
    // Scales the figure with its ring: a ring half as wide as ringWidth gives half of heroSize.
    figure.size = (ring.width / ringWidth) * heroSize;
    slot.tm('com_hero', Component).addChild(figure);
  }

  /**
   * Gives the hero's cached figure, or creates and remembers one. Drawing and dragging thereby
   * deal with the same figure.
   */
  private figureOf(hero: CmdMonsterVO): TeamFigure {
    const id = String(hero.monsterUniqueId);
    const figure = this.figures.get(id) ?? new TeamFigure(hero);
    this.figures.set(id, figure);
    return figure;
  }

  /** Removes the figures of heroes that have left the team. */
  private dismiss(): void {
    const staying = new Set(this.teams.heroes.map(({ monsterUniqueId }) => String(monsterUniqueId)));
    for (const [id, figure] of this.figures) {
      if (staying.has(id)) continue;
      figure.destroy();
      // A Map allows its current entry to be deleted during the loop. Without this, figureOf would
      // hand out a destroyed figure once the hero returns.
      this.figures.delete(id);
    }
  }

  private showRow(_index: number, row: Component, hero: CmdMonsterVO): void {
    // Rows of a virtual list are reused for other heroes, so each state is set anew every time.
    for (const page of offPages) row.setSelectedPage(page, '否');
    row.setSelectedPage('红点', '无');
    row.tm('com', ViewHeroItem).updateByVo(hero);
    row.setSelectedPage('选中', this.teams.getOutIndex(hero) > 0);
  }

  /**
   * Adds the hero to the team or takes him out. A refusal comes back as the text to show, and
   * nothing is redrawn then.
   */
  private toggle(hero: CmdMonsterVO): void {
    const refusal = this.teams.toggle(hero);
    if (refusal) {
      DI.showTipFW(refusal);
      return;
    }
    // The candidates are still the same and only their marks change, so the rows are refreshed
    // without new data.
    this.com.tm('list', List).refreshVirtualList();
    this.showTeam();
  }

  private async save(): Promise<void> {
    // Another camp's contest may have begun at midnight.
    if (DI.ModelMgr.ModelCampArena.getCmapType() !== this.camp) {
      DI.showTipFW('活动已结束');
      this.unload();
      return;
    }
    if (!this.teams.isFull) {
      DI.showTipFW('上阵武将不足');
      return;
    }
    const isSaved = await DI.ModelMgr.ModelCampArena.requestSelectHero(this.teams.all);
    // If saving fails, the window stays open and keeps the edits.
    if (isSaved && this.isValid) this.unload();
  }
}
