/*
 * Edits a local `StarLineUp` and sends it to the team on request. Clicks, drags, the hero list and
 * the relief selection change that copy and then call `showChange`, which marks it as unsaved and
 * redraws it. Team events run the other way: `updateView` replaces the copy with the state held by
 * `ModelStars` and clears the mark. Starting a battle depends on this round trip, since it goes on
 * only once the mark is gone.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import { isSameHero, type ReliefRecord, reliefSlot } from '#app/game/hero/formation/line-up';
import { isReliefOpen, refuseIneligible, showRefusal } from '#app/game/hero/formation/placing-rules';
import { sealInterval, TurningSeal } from '#app/game/hero/formation/turning-seal';
import { isOwn, sortHero } from '#app/game/hero/hero-order';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { showBadge } from '#app/game/red-dot/show-badge';
import type { CmdMonsterVO } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { countTo } from '#app/widgets/count-to';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { ViewCampItem } from '#app/widgets/heroes/view-camp-item';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { battlesLeft, seats } from '../star-team';
import { ask, showSeats } from './seats';
import { dragBetween } from './slot-drag';
import { StarLineUp } from './star-line-up';

/** Shared line-up of a team of three players. */
export class StarsBattleFormation extends GameLayerProxy {
  override getUIClass = () => LayerStarsBattleFormation;
  override getUrl = () => 'ui://星辰命格/组件_星辰挑战_结盟大厅布阵';
  override getSortOrder = () => LayerOrder.EjectLevel;
  override getHasBackground = () => true;
}

/**
 * Place 0 belongs to `btn_pos0`, `item1` and location 1, so components of heroes and locations are
 * one higher than the place. Click and drag handlers receive the index in this array and use it as
 * the place, so the entries must count up from 0 without gaps.
 */
const places = [0, 1, 2, 3, 4, reliefSlot];
/** Cooldown of the ready button, in seconds. */
const readyCooldown = 3;

class LayerStarsBattleFormation extends GameLayer<StarsBattleFormation> {
  override readonly tables = ['starsConfigRef'] as const;
  override readonly closesForOthers = true;
  override readonly blackClose = true;

  /**
   * An empty line-up, so that handlers and rows have an object to ask until `updateView` sets the
   * real one.
   */
  private lineUp = new StarLineUp(undefined);
  /** Whether the line-up has unsaved changes. */
  private isChanged = false;
  /** Time at which the ready button's cooldown ends, in seconds. */
  private _readySpace = 0;

  override init(): void {
    const { com } = this;
    const { CtrlNormal } = DI.CtrlMgr;
    const slots = places.map(place => ({
      grip: com.tm(`btn_pos${place}`),
      hero: com.tm(`item${place + 1}`),
    }));
    for (const [place, { grip }] of slots.entries()) grip.setClick(() => this.touchBtnDown(place));
    dragBetween(
      slots,
      com.tm('bg_frame1', Component),
      place => !!this.lineUp.at(place),
      (from, to) => {
        // Also works for an empty target: dragging from place 0 to a free place 3 moves the hero
        // to location 4 and leaves place 0 empty. A swap with the relief slot gives both heroes a
        // new type and camp, because `put` derives them from the place.
        this.lineUp.swap(from, to);
        this.showChange();
      },
    );
    com.tm('list_hero', List).initVirtualList(this, this.showHero, this.onClickItem);
    com.tmc('阵营').onChanged(() => this.updateHeroList());
    com.tm('com_camp').setClick(this.showCampRestraint, this);
    com.tm('按钮_准备').setClick(this.onClickReady, this);
    com.tm('按钮_开战').setClick(() => void this.askOnce(() => this.onClickBeginBattle()));
    com.tm('按钮_退出队伍').setClick(this.onClickOutTeam, this);
    com.tm('按钮_帮助').setClick(() => CtrlNormal.showInfoDialog(NormalInfoType.xingchentiaozhan));
    com.tm('btn_help2').setClick(() => CtrlNormal.showInfoDialog(NormalInfoType.WU_JINAG_BU_ZHEN_YJ));
    for (const seat of seats) showBadge(this, com.tm2(`com_head${seat}`), RedDotType.RDStarsApply);
  }

  override enter(): void {
    const { CacheMgr, DIEvent, Net } = DI;
    this.listen(CacheMgr.changed, 'CmdStarsVO', this.updateView);
    this.listen(DIEvent, DIEventType.STAR_BATTLE_TEAM_CHANGE, this.updateView);
    // The relief selection answers through this event, not through a return value. `setHelpHero`
    // receives the choice, or nothing to clear the slot.
    this.listen(DIEvent, DIEventType.HERO_FORMATION_HELP, this.setHelpHero);
    this.listen(Net, 'reconnectOK', this.unload);
    // This broadcast can close the screen before the callback in `onClickBeginBattle` runs, which
    // is why that callback has to check `isValid`.
    this.listen(Net, 'CmdStarsBattleIdBC', this.unload);
    const seal = new TurningSeal(this.com.tm('item6.com_type'));
    const turn = () => {
      // Reads `this.lineUp` anew at each tick, since `updateView` replaces the object. A captured
      // line-up would keep showing an old camp. Values of 0 (too few stars) and -1 (no relief)
      // don't turn the seal.
      const camp = this.lineUp.reliefCamp;
      if (camp > 0) seal.turn(camp);
    };
    this.toolSet.addTimer(sealInterval, turn, this);
    this.updateView();
  }

  /** Shows the team's latest state. Discards unsaved changes. */
  private updateView(): void {
    const team = DI.ModelMgr.ModelStars._starsChallengeInfo;
    // Without a team there is nothing to edit, for example after the player has left it.
    if (!team) {
      this.unload();
      return;
    }
    const { com } = this;
    // The constructor clones the monsters, so edits here don't reach the team held by
    // `ModelStars`.
    this.lineUp = new StarLineUp(team);
    // Cleared here and not after sending: a line-up counts as saved when the team state comes
    // back.
    this.isChanged = false;
    showSeats(this.proxy, com, team);
    // Sorts the list by the new line-up, so it must follow the assignment above. Later edits only
    // redraw the rows, and heroes don't jump to another position while the player is clicking
    // them.
    this.updateHeroList();
    this.showLineUp();
    com.tm('文本_剩余次数', Label).setVar('count', battlesLeft()).flushVars();
  }

  // ---- Line-up

  private showChange(): void {
    this.isChanged = true;
    this.showLineUp();
  }

  private showLineUp(): void {
    const { com, lineUp } = this;
    for (const place of places) {
      const item = com.tm(`item${place + 1}`, ViewHeroItem);
      const hero = lineUp.at(place);
      item.visible = !!hero;
      if (hero) item.updateByVo(hero);
    }
    // The relief isn't among the fighters. He contributes just the camp he counts for.
    com.tm('com_camp', ViewCampItem).updateByFormationInfos(lineUp.fighters, lineUp.reliefCamp);
    countTo(com.tm('文本_战力'), lineUp.power, 0.3);
    // The rows look up their marks in the line-up when drawn, so a redraw is enough and the data
    // stays as it is.
    com.tm('list_hero', List).refreshVirtualList();
  }

  private showCampRestraint(): void {
    const { fighters, reliefCamp } = this.lineUp;
    DI.CtrlMgr.CtrlHero.campRestraint.load([{ vo: fighters }, reliefCamp]);
  }

  /**
   * A click on the relief slot opens the selection whether or not it is taken. A click on another
   * place removes its hero, and does nothing if it is empty.
   */
  private touchBtnDown(place: number): void {
    if (place === reliefSlot) {
      void this.chooseRelief();
    } else if (this.lineUp.at(place)) {
      this.lineUp.put(undefined, place);
      this.showChange();
    }
  }

  // ---- Relief

  /** Offers the player's own heroes, and the current relief if another member owns him. */
  private async chooseRelief(): Promise<void> {
    if (!isReliefOpen(true)) return;
    const { ModelHero } = DI.ModelMgr;
    const { lineUp } = this;
    const relief = lineUp.at(reliefSlot);
    // The list of the player's own heroes can't contain a relief lent by another member, so his
    // record is requested from the server. If no answer comes, he is left out of the offer.
    const lent =
      relief && !isOwn(relief)
        ? (await ModelHero.cmdMonsterSelectInfoReqMsg(relief.monsterUniqueId, relief.playerId))?.monster
        : undefined;
    // The screen may have been closed during the request.
    if (!this.isValid) return;
    // Heroes of the same kind as a fighter aren't offered, which matches the rule in `refusalOf`.
    // The relief's own kind is not in the set, so the current one can still be chosen.
    const kinds = new Set(lineUp.fighters.map(({ monsterRefId }) => monsterRefId));
    const heroes = [...ModelHero.getAllHeroNoFetter(), ...(lent ? [lent] : [])].filter(
      ({ monsterRefId }) => !kinds.has(monsterRefId),
    );
    // In the line-up `self` marks the captain's heroes, but here it is set to whether the hero
    // belongs to this player.
    const current = relief && {
      monster: { ...relief, self: isOwn(relief) },
      battle: relief.battle,
      camp: relief.camp,
    };
    DI.CtrlMgr.CtrlStarHoroscope!.openLayerStarsHeroGirl([heroes, current, lineUp.heroes]);
  }

  /**
   * Handles three kinds of choice. None empties the slot. An own hero gets a new record with his
   * present power. A hero unknown to `getInfoByUid` is accepted only if he already is the relief,
   * and then just `battle` and `camp` change. In all cases `put` sets the camp to 0 if he has
   * fewer than `starsForCamps` stars.
   */
  private setHelpHero(choice?: ReliefRecord): void {
    const { lineUp } = this;
    const before = lineUp.at(reliefSlot);
    const hero = choice && DI.ModelMgr.ModelHero.getInfoByUid(choice.monster.monsterUniqueId);
    if (!choice) {
      lineUp.put(undefined, reliefSlot);
    } else if (hero) {
      lineUp.put(lineUp.recordOf(hero, choice), reliefSlot);
    } else if (before && isSameHero(before, choice.monster)) {
      lineUp.put({ ...before, battle: choice.battle, camp: choice.camp }, reliefSlot);
    }
    this.showChange();
  }

  // ---- The player's own heroes

  private updateHeroList(): void {
    const { ModelHero } = DI.ModelMgr;
    const camp = this.com.tmc('阵营').selectedIndex;
    // Heroes outside the line-up get -1, below a placed hero with power 0. The second sort is
    // stable, so it moves placed heroes to the front and keeps the order of `sortHero` among the
    // rest: powers 500, -1, 900, -1 become 900, 500, -1, -1.
    const powerThere = (hero: CmdMonsterVO) => this.lineUp.find(hero)?.power ?? -1;
    // The tab's index is the camp's number, and 0 shows all camps. `filter` returns a new array,
    // so sorting doesn't reorder the model's list.
    const heroes = ModelHero.getAllCmdHero()
      .filter(({ monsterRefId }) => !camp || ModelHero.getCampById(monsterRefId) === camp)
      .sort(sortHero)
      .sort((one, other) => powerThere(other) - powerThere(one));
    this.com.tm('list_hero', List).update(heroes);
  }

  private showHero(_index: number, row: Component, hero: CmdMonsterVO): void {
    const place = this.lineUp.find(hero)?.location;
    row.tm('com', ViewHeroItem).updateByVo(hero);
    // Locations are one higher than places, so the relief's location is `reliefSlot + 1`.
    row.setSelectedPage('真援军', place === reliefSlot + 1);
    row.setSelectedPage('选中', !!place);
  }

  private onClickItem(_index: number, _row: Component, hero: CmdMonsterVO): void {
    const { lineUp } = this;
    const placed = lineUp.find(hero);
    // A second click takes the hero out again, even when the line-up is full. For a new hero the
    // refusals must be checked first: `refusalOf` rejects him if `nextSlot` is `undefined`, which
    // makes the `!` below valid. With places 0 and 1 taken and one own hero used, the next one
    // goes to place 2.
    if (placed) lineUp.put(undefined, placed.location - 1);
    else if (refuseIneligible(hero) || showRefusal(lineUp.refusalOf(hero))) return;
    else lineUp.put(lineUp.recordOf(hero, { battle: true, camp: hero.camp }), lineUp.nextSlot!);
    this.showChange();
  }

  // ---- Team

  private onClickOutTeam(): void {
    ask('确定退出队伍吗?', () => DI.ModelMgr.ModelStars.requestOutTeam());
  }

  private async onClickReady(): Promise<void> {
    // In seconds, like `_readySpace`. After a press at 100 the button is free again at 103, and a
    // press at 101.2 reports 2 seconds, rounded up from 1.8.
    const now = TimeUtil.now() / 1000;
    if (now < this._readySpace) {
      DI.showTip(Math.ceil(this._readySpace - now) + FW.G_W('s后可准备'));
      return;
    }
    // Starts before the request, so a failed request costs the cooldown too.
    this._readySpace = now + readyCooldown;
    await DI.ModelMgr.ModelStars.requestReadyBattle(this.lineUp.heroes);
  }

  /** Saves unsaved changes before the battle. */
  private async onClickBeginBattle(): Promise<void> {
    const { ModelStars } = DI.ModelMgr;
    if (this.isChanged) await ModelStars.requestReadyBattle(this.lineUp.heroes);
    // Still changed means that no new team state arrived while saving, so the battle isn't started
    // with a line-up that the team may not have.
    if (this.isChanged || !this.isValid) return;
    await ModelStars.requestBeginBattle(() => {
      if (this.isValid) this.unload();
    });
  }
}
