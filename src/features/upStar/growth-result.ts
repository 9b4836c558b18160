import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { AttributeType } from '#app/game/battle/fight-enum';
import { MonsterVO } from '#app/game/hero/monster-vo';
import { GameLayer, GameLayerProxy } from '#app/game/ui-base/game-layer';
import type { CmdMonsterVO } from '#app/generated/messages';
import { Func } from '#framework/func';
import { LayerOrder } from '#framework/ui/layer-order';

/** Shows a hero after he has grown. It is opened with his record as it was before. */
export abstract class GrowthResultProxy extends GameLayerProxy<CmdMonsterVO | undefined> {
  static override __cname = 'GrowthResultProxy';

  override getSortOrder(): LayerOrder {
    return LayerOrder.EjectLevel;
  }
}

const attributes = {
  com_lv: AttributeType.levelLimit,
  com_hp: AttributeType.maxHp,
  com_atk: AttributeType.atk,
  com_def: AttributeType.def,
  com_speed: AttributeType.speed,
};

export abstract class GrowthResult<Proxy extends GrowthResultProxy> extends GameLayer<Proxy> {
  static override __cname = 'GrowthResult';

  override enter(): void {
    this.com.opaque = true;
    this.com.setClick(this.goOn, this);
    this.listen(DI.DIEvent, DIEventType.OPEN_FIRST_LAYER, this.unload);
  }

  /** The player has seen it. */
  protected goOn(): void {
    this.unload();
  }

  /** Compares his values. */
  protected compare(before: MonsterVO, after: MonsterVO): void {
    this.showValue('com_power', before.getFightValue(), after.getFightValue());
    for (const [name, type] of Object.entries(attributes)) {
      if (this.com.find(name))
        this.showValue(name, before.getBaseProByType(type), after.getBaseProByType(type));
    }
  }

  private showValue(name: string, before: number, after: number): void {
    const row = this.com.tm2(name);
    row.tm('lb_value_last').text = `${Math.round(before)}`;
    row.tm('lb_grow_up').text = `${Math.round(after)}`;
  }
}

/** A hero as he was, with some of it changed. */
export function heroWith(
  hero: CmdMonsterVO,
  change: Partial<Pick<CmdMonsterVO, 'star' | 'caste'>> = {},
): MonsterVO {
  const copy = Func.deepClone({ ...hero, ...change });
  return new MonsterVO(copy.monsterRefId, copy.level, copy.star, copy.skill, copy, copy.caste);
}
