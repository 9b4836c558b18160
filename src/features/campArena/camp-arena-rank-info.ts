/*
 * Shows one participant's line-up: name, total power and head above, and one row per entry of
 * sportsFormationRef below. Each row takes the heroes that teamOf finds for that entry's
 * monsterNum and draws them in a nested list. All of it comes from the player handed to init, so
 * nothing is requested.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdSportsPlayer } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { totalPower } from '#app/utils/attributes/total-power';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { LayerOrder } from '#framework/ui/layer-order';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { type PlacedHero, showContestant, teamOf } from './contestants';

/** A participant's teams for the three battles. */
export class CampArenaRankInfo extends GameLayerProxy<CmdSportsPlayer> {
  override getUIClass = () => LayerCampArenaRankInfo;
  override getUrl = () => 'ui://阵营竞技/组件_阵营竞技_选手阵容';
  override getSortOrder = () => LayerOrder.EjectLevel;
  override getHasBackground = () => true;
}

class LayerCampArenaRankInfo extends GameLayer<CampArenaRankInfo> {
  override readonly tables = ['sportsFormationRef', 'jiuZhouAiRef'] as const;
  override readonly closesForOthers = true;

  override init(player: CmdSportsPlayer): void {
    const { com } = this;
    com.tm('文本_名称').text = player.nickname;
    // Counts the heroes of all teams together, while each row below sums up just its own team.
    com.tm('文本_战力').text = BigNum.shortNum(totalPower(player.tlMonster));
    showContestant(com.tm('com_head'), player);
    const list = com.tm('list', List);
    list.init(undefined, (_index, row: Component, { monsterNum }: RefRow<'sportsFormationRef'>) => {
      const heroes = teamOf(player, monsterNum);
      // monsterNum 2 gives "2v2", for the battle with two heroes on either side.
      row.tm('文本_队伍').text = `${monsterNum}v${monsterNum}`;
      row.tm('文本_战力').text = BigNum.shortNum(totalPower(heroes.map(({ hero }) => hero)));
      row.tm('list', List).init(undefined, (_at, cell: Component, { hero }: PlacedHero) => {
        cell.tm('com_hero', ViewHeroItem).updateByVo(hero);
      });
      row.tm('list', List).update(heroes);
    });
    // Comes after init, which hands over the renderer that these rows need.
    list.update(DI.Ref.RefMgrsportsFormationRef.getRefAll());
  }
}
