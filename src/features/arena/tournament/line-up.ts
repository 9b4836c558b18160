import { DI } from '#app/controller/di';
import type { enumBattleType } from '#app/enum/battle-type';
import type { CmdJiuZhouPlayer } from '#app/generated/messages';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { bestPortrait } from '#app/widgets/heroes/best-portrait';
import { ViewCampItem } from '#app/widgets/heroes/view-camp-item';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { openCard } from './open-card';

const places = [0, 1, 2, 3, 4, 5, 6];
/** Position of the relief hero. */
const reliefSlot = 6;

/**
 * Shows one side of a match: the player and his heroes.
 *
 * @param match - component with both sides: `up` for the left player, `down` for the right one
 * @param fightType - kind of battle for which the player's card is opened
 */
export function showLineUp(
  match: Component,
  side: 'up' | 'down',
  fighter: CmdJiuZhouPlayer,
  fightType: enumBattleType,
): void {
  const { playerId, nickname, level, power, avatarId, avatarFrameId, tlCmdJiuZhouMonster } = fighter;
  const head = match.tm(`com_player_${side}`, ViewNewPlayerHeadItem);
  void head.updateHead2(avatarId, avatarFrameId);
  head.setClick(() => openCard(playerId, fightType));
  match.tm(`lb_name_${side}`).text = nickname;
  match.tm(`lb_lv_${side}`).text = level + FW.G_W('级');
  match.tm(`lb_power_${side}`).text = String(power);
  match.tm(`img_hero_${side}`).icon = bestPortrait(tlCmdJiuZhouMonster);

  const slotAt = (place: number) => match.tm(`com_hero_${side}_${place}`, ViewHeroItem);
  for (const place of places) slotAt(place).visible = false;
  const heroes = tlCmdJiuZhouMonster.toSorted((a, b) => a.onBattlePos - b.onBattlePos);
  const slots = heroes.map(hero => {
    const slot = slotAt(hero.onBattlePos);
    slot.visible = true;
    slot.updateByVo(hero);
    slot.setReliefTips(hero.onBattlePos === reliefSlot);
    return slot;
  });
  const relief = heroes.find(({ onBattlePos }) => onBattlePos === reliefSlot);
  const { ModelArenaJiuZhou } = DI.ModelMgr;
  ModelArenaJiuZhou.refreshLeftCamp(match.tm(`com_camp_${side}`, ViewCampItem), slots, relief);
  match.tm(`btn_camp_${side}`).setClick(() => ModelArenaJiuZhou.showCampRestraint(slots, relief));
}
