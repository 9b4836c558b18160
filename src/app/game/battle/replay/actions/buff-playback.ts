import { DI } from '#app/controller/di';
import type { CmdBattleSkill, CmdMonsterBattleInfo } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { frames } from '#platform/time/time';
import { BattleMonsterSource } from '../../battle-enum';
import type { Battlefield } from '../battlefield';
import { type BattlePackages, resourcesOf } from '../effects/battle-packages';
import type { BattleHeroECSEntity } from '../units/battle-hero-ecs-entity';
import type { ShownBuff } from '../units/unit-buffs';

type EffectRow = RefRow<'skillEffectRef'>;
type BuffRow = RefRow<'skillBuffRef'>;

/** Values of `showType` of `skillBuffRef`: a buff that is visible only if an enemy or an ally has cast it. */
const onlyFromEnemies = 1;
const onlyFromFriends = 2;
/** Row of `skillBuffRef` for changed attributes. Its icon is that of the attribute. */
const changeOfAttributes = 1;
const good = 1;
/** Milliseconds in which a side shows the same text only once. */
const sameTextInterval = 300;

/** Shows buffs and debuffs: icons, effects and texts. */
export class BuffPlayback {
  private readonly shownTexts = new Map<string, number>();

  constructor(
    private readonly field: Battlefield,
    private readonly packages: BattlePackages,
  ) {}

  /** Shows all buffs of a fighter, and plays the effects of new ones. */
  show(
    unit: BattleHeroECSEntity,
    source: BattleMonsterSource,
    { id, buff, deBuff }: CmdMonsterBattleInfo,
  ): void {
    const shown: ShownBuff[] = [];
    const ids: number[] = [];
    const comesOfBuffs =
      source === BattleMonsterSource.Buff_Action || source === BattleMonsterSource.Buff_Affected;
    for (const held of [...buff, ...deBuff]) {
      const effect = DI.Ref.RefMgrskillEffectRef.getRef('id', held.skillEffectRefId);
      const row = DI.ModelMgr.Modelbattle.getBuffRefById(held.skillEffectRefId);
      if (!effect || !row || !this.isSeen(id, held, row)) continue;
      const isNew = comesOfBuffs && !unit.checkHasBuff(effect.id) && !unit.isDie();
      if (isNew) this.announce(unit, held, effect, row);
      ids.push(effect.id);
      const icon = iconOf(effect, row);
      if (icon) shown.push(shownBuff(held, effect, icon));
    }
    unit.updateBuff(shown);
    unit.updateBuffIds(ids);
  }

  private isSeen(id: number, { casterId }: CmdBattleSkill, { showType }: BuffRow): boolean {
    if (showType === onlyFromEnemies) return !this.field.checkIsMyCamp(id, casterId);
    return showType !== onlyFromFriends || this.field.checkIsMyCamp(id, casterId);
  }

  private announce(unit: BattleHeroECSEntity, held: CmdBattleSkill, effect: EffectRow, row: BuffRow): void {
    for (const url of resourcesOf(effect.id)) this.playOn(unit, url);
    const caster = effect.args?.targetCaste && held.casterId ? this.field.unit(held.casterId) : unit;
    for (const words of [effect.buffUrl, row.strUrl]) if (caster && words) this.showText(words, caster);
  }

  /**
   * Shows a buff's text above a fighter. If several fighters of a side get the buff together, only the first shows it.
   */
  private showText(words: string, unit: BattleHeroECSEntity): void {
    const key = `${unit.camp} ${words}`;
    const isSaid = frames.now - (this.shownTexts.get(key) ?? Number.NEGATIVE_INFINITY) < sameTextInterval;
    this.shownTexts.set(key, frames.now);
    if (!isSaid) unit.signs.showWords(words);
  }

  private async playOn(unit: BattleHeroECSEntity, url: string): Promise<void> {
    await this.packages.loadByName(url);
    if (!unit.destroyed) unit.playEffect(url);
  }
}

function iconOf(effect: EffectRow, row: BuffRow): string | undefined {
  if (row.id !== changeOfAttributes) return row.icon;
  const { attribute, skyBookAttribute } = effect.args ?? {};
  const type = (attribute ?? skyBookAttribute)?.[0]?.type;
  const attributeRow = DI.Ref.RefMgrattributeRef.getRef('refId', type);
  return effect.upOrDown === good ? attributeRow?.buffIcon : attributeRow?.debuffIcon;
}

function shownBuff(held: CmdBattleSkill, effect: EffectRow, icon: string): ShownBuff {
  const { id, group = 0, upOrDown = 0, name, dec } = effect;
  return {
    id,
    group,
    icon,
    type: upOrDown,
    layer: held.layer || 1,
    name,
    desc: dec,
    talentRefId: held.talentRefId,
  };
}
