/*
 * Lets the player reorder the team's members, hide the heroes of one of them, and open the editor
 * for his own heroes. The layer loads the lines once, then changes its own copy of them and
 * redraws the list after each click. The server learns of the order and the hidden member only
 * through the save button. Both saving and closing send TEAMFORMATION_3V3_TEAM_SAVE, on which the
 * comparison layer reloads its teams.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { FormationType } from '#app/enum/formation';
import type { CmdThreeVThreeTeamFormationVO } from '#app/generated/messages';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { editTeam } from '#app/widgets/heroes/edit-team';
import type { Int64 } from '#framework/proto/int64';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { Toggle } from '#platform/ui/toggle';
import { writePower } from '../members';

/**
 * Adds the event to the shared payload map, so that dispatching and listening are type-checked.
 * The empty tuple means that it carries no arguments.
 */
declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The order of the player's team may have changed. */
    [DIEventType.TEAMFORMATION_3V3_TEAM_SAVE]: [];
  }
}

type Line = CmdThreeVThreeTeamFormationVO;

/** Order of the three members, and which one's heroes are hidden from the rival. */
export class Porxy3v3BattleFormation extends GameLayerProxy {
  override getUIClass = () => Layer3v3BattleFormation;
  override getUrl = () => 'ui://三V三对抗赛/组件_3V3对抗赛_组队布阵';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/**
 * Places in a formation. Each number serves both as the hero's location and as the suffix of its
 * cell, com_hero_1 to com_hero_5.
 */
const heroNumbers = [1, 2, 3, 4, 5];
const team = FormationType.threeVthree;

class Layer3v3BattleFormation extends GameLayer<Porxy3v3BattleFormation> {
  override readonly tables = ['magicCubeRef'] as const;
  override readonly closesForOthers = true;

  /**
   * Members in fighting order; the position in this array decides the order that is saved.
   */
  private lines: Line[] = [];
  /**
   * Id of the member whose heroes are hidden, or 0 for nobody. A single id keeps the rule that at
   * most one member is hidden.
   */
  private hidden: Int64 = 0;

  override init(): void {
    const { com } = this;
    com.tm('list', List).initVirtualList(this, this.showLine);
    com.tm('btn_formation').setClick(() => editTeam(team));
    com.tm('btn_save').setClick(this.save, this);
    void this.load();
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.MAIN_TEAM_SAVE, this.takeOwnTeam);
  }

  override exit(): void {
    // Sent even if nothing was saved here, since the player may have changed his heroes in the
    // editor.
    DI.DIEvent.dispatchEvent(DIEventType.TEAMFORMATION_3V3_TEAM_SAVE);
  }

  private async load(): Promise<void> {
    const lines = await DI.ModelMgr.Model3v3.cmdThreeVThreeTeamFormationInfoReqMsg();
    if (!lines || !this.isValid) return;
    // A copy, because moveUp swaps entries in place.
    this.lines = [...lines];
    this.hidden = lines.find(({ hidden }) => hidden === 1)?.playerId ?? 0;
    this.show();
  }

  private show(): void {
    this.com.tm('list', List).update(this.lines);
  }

  /** Shows the player's heroes after a change in the formation editor. */
  private takeOwnTeam(): void {
    const own = this.lines.find(({ playerId }) => playerId === DI.CacheMgr.getCmdPlayer()?.playerId);
    // Nothing to update before the lines have loaded, or if the player's line has no formation.
    if (!own?.formation) return;
    const { ModelHero } = DI.ModelMgr;
    const monsters = ModelHero.getBattleInfosByType(team).map(place => {
      // The formation only points to a hero by unique id. If no such hero is found, the values in
      // the place itself are used.
      const { monsterRefId, star, level } = ModelHero.getInfoByUid(place.monsterUniqueId) ?? place;
      return { ...place, monsterRefId, star, level };
    });
    // Replaces just the heroes; the rest of the formation, such as magicCubeRefId, stays as
    // loaded.
    own.formation = { ...own.formation, monsters };
    this.show();
  }

  private showLine(index: number, row: Component, line: Line): void {
    const { nickname, power, formation, playerId } = line;
    row.tm('lb_name').text = nickname;
    row.tm('lb_power').text = writePower(power);
    for (const place of heroNumbers) {
      // Matched by location and not by array position, so a gap in the formation stays a gap.
      // Empty places are reset, as the cell may still show a hero from before a swap.
      const hero = formation?.monsters.find(({ location }) => location === place);
      const cell = row.tm(`com_hero_${place}`, ViewHeroItem);
      if (hero) cell.updateByRefId(hero.monsterRefId, hero.star, hero.level);
      else cell.resetNull();
    }
    this.showBeast(row, formation?.magicCubeRefId);
    // The first member has nobody above to change places with.
    row.tm('btn_swich').visible = index > 0;
    row.tm('btn_swich').setClick(() => this.moveUp(index));
    row.tm('btn_hide', Toggle).selected = playerId === this.hidden;
    row.tm('btn_hide').setClick(() => {
      // A click on the hidden member reveals him; a click on another moves the mark there. The
      // redraw then corrects the toggles of all rows.
      this.hidden = playerId === this.hidden ? 0 : playerId;
      this.show();
    });
  }

  private showBeast(row: Component, refId = 0): void {
    const beast = DI.Ref.RefMgrmagicCubeRef.getRef('refId', refId);
    const cell = row.tm('com_icon', ViewGoods);
    // Set in both directions, because the same row may show a member with a beast after one
    // without.
    cell.visible = !!beast;
    if (beast) cell.setPet(beast.sqicon);
  }

  private moveUp(index: number): void {
    const { lines } = this;
    // With index 2, the third member moves to second place and the second to third.
    [lines[index - 1], lines[index]] = [lines[index], lines[index - 1]];
    this.show();
  }

  private async save(): Promise<void> {
    // Builds the order from the current positions, counted from 1: B, A, C is sent as B 1, A 2, C
    // 3. The hidden flag is set anew on every line, which clears it for a member hidden earlier.
    const order = this.lines.map((line, at) => ({
      ...line,
      order: at + 1,
      hidden: line.playerId === this.hidden ? 1 : 0,
    }));
    if (!(await DI.ModelMgr.Model3v3.cmdThreeVThreeTeamChangeOrderReqMsg(order))) {
      // A member has joined or left.
      if (this.isValid) await this.load();
      return;
    }
    DI.showTipFW('队伍调整成功!');
    // The layer stays open after saving, so listeners are told now and not only on closing.
    DI.DIEvent.dispatchEvent(DIEventType.TEAMFORMATION_3V3_TEAM_SAVE);
  }
}
