import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import type { CmdMonsterVO } from '#app/generated/messages';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { isInTeam } from '../teams/team-membership';

interface TeamHeadsOptions {
  /** Heroes with fewer stars have no such gear yet. */
  fromStar?: number;
  /** Who is offered, in place of the team. */
  heroesFor?(shown: CmdMonsterVO): readonly CmdMonsterVO[];
  /** What the design calls its parts, when not as `heroBar` does: the list, and the page for those in the team. */
  names?: { list: string; inTeam: string };
  hasBadge?(hero: CmdMonsterVO): boolean;
  choose(hero: CmdMonsterVO): void;
}

/**
 * The heads of the main team below a screen about gear (`heroBar` of `ui/穿戴`), so that a player fits out one hero after
 * the other. Whoever stands in no team is alone there.
 */
export class TeamHeads {
  private shownId: Int64 = 0;

  constructor(
    private readonly com: Component,
    private readonly wishes: TeamHeadsOptions,
  ) {
    this.list.init(this, this.showHead, this.choose);
  }

  private get list(): List {
    return this.com.tm(this.wishes.names?.list ?? 'list_hero', List);
  }

  show(hero: CmdMonsterVO): void {
    const { names, heroesFor, fromStar = 0 } = this.wishes;
    this.shownId = hero.monsterUniqueId;
    if (heroesFor) {
      this.list.update(heroesFor(hero));
      return;
    }
    const team = DI.ModelMgr.ModelHero.getBattleInfo(FormationType.main);
    const isAlone = !team || !isInTeam(hero.monsterUniqueId, [team]);
    if (names) this.com.setSelectedPage(names.inTeam, !isAlone);
    else this.com.setSelectedPage('不在阵中', isAlone);
    if (isAlone) return;
    // A friend's hero may relieve the team: his gear is not the player's.
    const places = [...team.monsters, ...(team.relief?.monster ? [team.relief.monster] : [])];
    const heroes = places
      .filter(place => isInTeam(place.monsterUniqueId, [team]))
      .map(place => DI.CacheMgr.getCmdMonsterVO(place.monsterUniqueId))
      .filter(hero => hero && hero.star >= fromStar);
    this.list.update(heroes);
  }

  private showHead(_index: number, row: Component, hero: CmdMonsterVO): void {
    row.tm('com_hero', ViewHeroItem).updateByVo(hero);
    row.setSelectedPage('选中', hero.monsterUniqueId === this.shownId);
    row.controllers.get('红点')?.setSelectedPage(!!this.wishes.hasBadge?.(hero));
  }

  private choose(_index: number, _row: Component, hero: CmdMonsterVO): void {
    if (hero.monsterUniqueId !== this.shownId) this.wishes.choose(hero);
  }
}
