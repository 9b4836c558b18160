import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import type { CmdMonsterVO } from '#app/generated/messages';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { isInTeam } from '../teams/team-membership';

interface TeamAvatarsOptions {
  /** Minimum stars of the heroes to show. */
  fromStar?: number;
  /** Returns the heroes to show. Default: the main team. */
  heroesFor?(shown: CmdMonsterVO): readonly CmdMonsterVO[];
  /** Names of the design's list and of the page for heroes in the team. Default: those of `heroBar`. */
  names?: { list: string; inTeam: string };
  hasBadge?(hero: CmdMonsterVO): boolean;
  choose(hero: CmdMonsterVO): void;
}

/**
 * Avatars of the main team below a gear screen (`heroBar` of `ui/穿戴`), to select another hero. If the hero isn't in the
 * team, only he is shown.
 */
export class TeamAvatars {
  private shownId: Int64 = 0;

  constructor(
    private readonly com: Component,
    private readonly options: TeamAvatarsOptions,
  ) {
    this.list.init(this, this.showAvatar, this.choose);
  }

  private get list(): List {
    return this.com.tm(this.options.names?.list ?? 'list_hero', List);
  }

  show(hero: CmdMonsterVO): void {
    const { names, heroesFor, fromStar = 0 } = this.options;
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
    // Excludes a lent relief, whose gear belongs to a friend.
    const places = [...team.monsters, ...(team.relief?.monster ? [team.relief.monster] : [])];
    const heroes = places
      .filter(place => isInTeam(place.monsterUniqueId, [team]))
      .map(place => DI.CacheMgr.getCmdMonsterVO(place.monsterUniqueId))
      .filter(hero => hero && hero.star >= fromStar);
    this.list.update(heroes);
  }

  private showAvatar(_index: number, row: Component, hero: CmdMonsterVO): void {
    row.tm('com_hero', ViewHeroItem).updateByVo(hero);
    row.setSelectedPage('选中', hero.monsterUniqueId === this.shownId);
    row.controllers.get('红点')?.setSelectedPage(!!this.options.hasBadge?.(hero));
  }

  private choose(_index: number, _row: Component, hero: CmdMonsterVO): void {
    if (hero.monsterUniqueId !== this.shownId) this.options.choose(hero);
  }
}
