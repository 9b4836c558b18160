/*
 * Shows a buff's name and icon on a gate and gives that buff to the battle on contact. The battle
 * decides through the row number whether the gate still counts.
 */
import { DI } from '#app/controller/di';
import { feedback } from '#app/game/small-game/feedback';
import type { LaneRecord } from '#app/ref/rows/zombie-game';
import type { Component } from '#platform/ui/component';
import { PassingObject } from './passing-object';
import type { BattleDataZombieGame } from './zombie-battle';

/** A gate that gives a buff to the player when he runs through it. */
export class ZombieGameBuff extends PassingObject {
  constructor(
    parent: Component,
    record: LaneRecord,
    row: number,
    lane: number,
    battle: BattleDataZombieGame,
  ) {
    super(parent, record, row, lane, battle, 'ui://突出尸围/组件_突出尸围_增益');
    const { name, icon } = DI.Ref.RefMgrzombieGameBuffRef.getRef('id', record.id)!;
    this.com.tm('icon').icon = icon;
    this.com.tm('title').text = name;
  }

  protected override meet(): void {
    // Contact is reported on every frame, so a gate in a used row must be ignored until it has
    // passed.
    if (!this.battle.checkCanGetObj(this.row)) return;
    // Has to precede `taken`, which redraws the player from the battle's form and shield.
    this.battle.getNewBuff(this.record!.id, this.row);
    feedback.sound('sound_level_up');
    this.taken();
  }
}
