/*
 * Fills the two halves of a screen that sets two duel teams against each other. The player's side
 * comes from the cached formation and heroes, the opponent's from the server's answer to a
 * challenge. Both are brought into the same form, a map from slot to hero and a `Duelist`, and
 * then drawn by the same two helpers. The number at the end of a component's name selects the slot
 * or the side, with 1 for the player and 2 for the opponent.
 */
import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import { CmdGenderEnum } from '#app/generated/enums';
import type { CmdPeakDuelChallengeCSRspMsg } from '#app/generated/messages';
import { totalPower } from '#app/utils/attributes/total-power';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { gradeOf } from './races';

const places = [1, 2, 3, 4, 5, 6];
/** Slot of the relief hero. */
const relief = 6;
/** `type` of a relief hero in a battle report. */
const isRelief = 1;

type Hero = Parameters<ViewHeroItem['updateByCmdMonsterInfo']>[0];

interface Duelist {
  grade: number;
  power: number;
  gender: number;
  /** Id of the ornament that the player uses as his figure. */
  figure: number;
  name: string;
}

/** Shows the player and his duel team. */
export function showOwnSide(com: Component): void {
  const { CacheMgr, ModelMgr } = DI;
  const { ModelHero, ModelPeakDuel } = ModelMgr;
  const kept = ModelHero.getBattleInfo(FormationType.peakDuelNormal);
  // Until the player saves a duel team, his main team fights.
  const team = kept?.monsters.length ? kept : ModelHero.getBattleInfo(FormationType.main);
  const helper = team?.relief?.monster;
  // The relief hero comes last, so he would win slot 6 if another entry had the same location.
  const stood = [
    ...(team?.monsters ?? []).map(({ monsterUniqueId, location }) => ({ monsterUniqueId, location })),
    ...(helper ? [{ monsterUniqueId: helper.monsterUniqueId, location: relief }] : []),
  ].flatMap(({ monsterUniqueId, location }) => {
    // Heroes missing from the cache are dropped: their slot is shown empty and they add nothing to
    // the power.
    const hero = CacheMgr.getCmdMonsterVO(monsterUniqueId);
    return hero ? [{ hero, location }] : [];
  });
  showTeam(com, 'item', new Map(stood.map(({ hero, location }) => [location, hero])));
  const { gender = CmdGenderEnum.MALE, bodyRefId = 0, nickname = '' } = CacheMgr.getCmdPlayer() ?? {};
  showDuelist(com, 1, {
    grade: ModelPeakDuel.peakDuelNormalInfo?.level ?? 0,
    power: totalPower(stood.map(({ hero }) => hero)),
    gender,
    figure: bodyRefId,
    name: nickname,
  });
}

/** Shows the opponent and his team. */
export function showOpponent(com: Component, { report, right }: CmdPeakDuelChallengeCSRspMsg): void {
  const heroes = report?.rightBattleInfo.monsterInfo ?? [];
  // The report marks a relief hero by his type, so his own location is ignored and he goes to slot
  // 6.
  const placed = heroes.map(hero => [hero.type === isRelief ? relief : hero.location, hero] as const);
  showTeam(com, 'item2_', new Map(placed));
  const { name = '', bodyRefId = 0 } = right?.basicInfo?.info ?? {};
  const { peakDuelLevel = 0, power = 0, gender = CmdGenderEnum.MALE } = right ?? {};
  showDuelist(com, 2, { grade: peakDuelLevel, power, gender, figure: bodyRefId, name });
}

function showTeam(com: Component, prefix: string, heroes: ReadonlyMap<number, Hero>): void {
  // Runs over the slots, not the heroes, so that cells left from an earlier team are emptied. With
  // heroes in 1, 3 and 6, the cells 2, 4 and 5 are reset, and only 6 gets the relief tips.
  for (const place of places) {
    const cell = com.tm(`${prefix}${place}`, ViewHeroItem);
    const hero = heroes.get(place);
    if (hero) cell.updateByCmdMonsterInfo(hero);
    else cell.resetNull();
    cell.setReliefTips(!!hero && place === relief);
  }
}

function showDuelist(com: Component, side: 1 | 2, { grade, power, gender, figure, name }: Duelist): void {
  const row = gradeOf(grade);
  com.tm2(`文本_战力${side}`).text = String(power);
  com.tm2(`文本_玩家段位${side}`).text = FW.G_W(row?.smallLevelName ?? '');
  com.tm2(`icon_grade${side}`).icon = ResourceMgr.handlePath(row?.icon ?? '');
  // The portrait is found in two steps: the ornament's obtaining condition is read as the id of a
  // hero, whose bust is shown. If either step finds nothing, the image keeps its present icon.
  const shown = DI.Ref.RefMgrornamentRef.getRef('refId', figure)?.obtainMethod?.condition;
  const hero = DI.Ref.RefMgrmonsterRef.getRef('refId', Number(shown));
  if (hero?.bustUrl) com.tm2(`image${side}`).icon = ResourceMgr.handlePath(hero.bustUrl);
  const info = com.tm2(`com_info${side}`);
  info.tm('文本_名称').text = name;
  info.setSelectedIndex('性别', gender === CmdGenderEnum.FEMALE ? 1 : 0);
}
