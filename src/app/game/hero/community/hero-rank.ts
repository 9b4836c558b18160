/*
 * Ranks the copies of one hero and unfolds a row to show its player's team. `load` fetches the
 * ranking once and keeps it in `answer`; the player's own row is filled from it separately, above
 * all from `myRank` and `myScore`. A tap on a row changes `unfoldedRow`, redraws the list, and
 * fetches the data of that player, after which the list is redrawn with the team.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import { CmdRankType } from '#app/generated/enums';
import type {
  CmdGetTargetRankInfoRspMsg,
  CmdMonsterVO,
  CmdPlayerInfoRspMsg,
  CmdRankDataInfo,
} from '#app/generated/messages';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { medals, rankText } from '#app/widgets/players/show-rank';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import { LayerOrder } from '#framework/ui/layer-order';
import { type Amount, BigNum } from '#libutil/big-num';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { powerOf } from '../hero-order';

/**
 * Serves both as the number of ranks requested and as the limit up to which the player's own rank
 * counts as listed.
 */
const rankSize = 10;
const folded = 'ui://武将/组件_武将_武将排行榜项';
const unfolded = 'ui://武将/组件_武将_武将排行榜项2';

/** Ranking of all players' copies of a hero, by power. Opened with the id of the hero. */
export class HeroRank extends GameLayerProxy<number> {
  override getUIClass = () => LayerHeroRank;
  override getUrl = () => 'ui://武将/组件_武将_武将排行榜';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerHeroRank extends GameLayer<HeroRank> {
  override readonly tables = ['teamRef'] as const;

  /**
   * Kept after loading because unfolding a row redraws the list from it and looks up the player
   * there.
   */
  private answer: CmdGetTargetRankInfoRspMsg | undefined;
  /** Index of the row that shows a team, and the data of its player. */
  private unfoldedRow: number | undefined;
  /**
   * Stays in place when a row is folded, so `showRow` compares player ids before using it.
   */
  private player: CmdPlayerInfoRspMsg | undefined;

  override init(): void {
    // The layout is chosen per row from `unfoldedRow`, so that field has to be set before the list
    // is updated.
    this.com
      .tm('list_rank', List)
      .initVirtualList(this, this.showRow, undefined, index =>
        index === this.unfoldedRow ? unfolded : folded,
      );
    void this.load();
  }

  private get heroKind(): number {
    return this.proxy.initParams;
  }

  private async load(): Promise<void> {
    const byScore = (left: CmdRankDataInfo, right: CmdRankDataInfo) =>
      left.playerScore && right.playerScore ? Number(right.playerScore) - Number(left.playerScore) : -1;
    this.answer = await DI.ModelMgr.ModelRank.requestCmdGetTargetRankInfo(
      CmdRankType.MonsterOneRank,
      rankSize,
      byScore,
      `${this.heroKind}`,
    );
    if (!this.answer || !this.isValid) return;
    this.showOwn(this.answer);
    this.com.tm('list_rank', List).update(this.answer.rankInfos);
  }

  // ---- Own rank

  private showOwn({ myRank, myScore, extInfo }: CmdGetTargetRankInfoRspMsg): void {
    const row = this.com.tm('com_myRank', Component);
    const player = DI.CacheMgr.getCmdPlayer()!;
    const hero = this.ownHero();
    // A rank of 0 counts as not listed, and so does one beyond the limit, such as 37.
    const isListed = myRank > 0 && myRank <= rankSize;
    showRank(row, isListed ? myRank : rankSize);
    row.setSelectedPage('我的排名', true);
    row.setSelectedPage('详情按钮', false);
    row.tm('text_rank').text = rankText(isListed ? myRank : 0);
    showPlayer(row, player.nickname, player.vipLevel, amountIn(extInfo, 'totalPower') ?? player.power);
    // Falls back to the power of the player's own copy when the server has no score, and to 0 when
    // the main team has no such hero.
    row.tm('text_heroPower').text = BigNum.shortNum(myScore || (hero ? powerOf(hero) : 0));
    const { avatarId, avatarFrameId, level, gender } = player;
    void row.tm('com_head', ViewNewPlayerHeadItem).updateHead2(avatarId, avatarFrameId, level, gender);
    this.showHero(row, hero);
  }

  /** Returns the strongest copy in the player's main team. */
  private ownHero(): CmdMonsterVO | undefined {
    const { ModelHero } = DI.ModelMgr;
    const [team] = ModelHero.getTypes();
    const places = ModelHero.getBattleInfosByType(team?.refId ?? FormationType.main);
    // Places whose id matches no hero give undefined, which the filter drops along with the other
    // kinds. The sort below can therefore rely on every entry being present.
    const heroes = places
      .map(({ monsterUniqueId }) => ModelHero.getCmdHeroByUid(monsterUniqueId))
      .filter(hero => hero?.monsterRefId === this.heroKind);
    // Undefined if the team has no copy of this hero; `showHero` then draws the hero from its id.
    return heroes.sort((left, right) => powerOf(right!) - powerOf(left!))[0];
  }

  // ---- Ranking

  private showRow(index: number, row: Component, { info, extInfo, playerScore }: CmdRankDataInfo): void {
    const rank = index + 1;
    showRank(row, rank);
    row.setSelectedPage('我的排名', false);
    row.setSelectedPage('详情按钮', true);
    // The first ranks have a medal, so the number is left out for them.
    row.tm('text_rank').text = rank > medals ? `${rank}` : '';
    showPlayer(row, info?.name ?? '', info?.vipLevel ?? 0, amountIn(extInfo, 'power') ?? 0);
    row.tm('text_heroPower').text = BigNum.shortNum(playerScore ?? 0);
    if (info?.avatarRefId) {
      const head = row.tm('com_head', ViewNewPlayerHeadItem);
      void head.updateHead2(info.avatarRefId, info.avatarFrameRefId, info.level);
    }
    // Without the check for `info`, two missing ids would be equal and a row without a player
    // would count as known.
    const isKnown = !!info && this.player?.info?.playerId === info.id;
    // Empty until the data of this row's player has arrived, so a newly unfolded row starts
    // without heroes.
    const team = isKnown ? (this.player?.onBattleInfo?.monsters ?? []) : [];
    const hero = team.find(({ monsterRefId }) => monsterRefId === this.heroKind);
    this.showHero(row, hero);
    row.tm('btn_info').setClick(() => this.toggleRow(index));
    // Only the unfolded layout has `list_hero`, so the other rows have to stop here.
    if (index !== this.unfoldedRow) return;
    const heroes = row.tm('list_hero', List);
    heroes.of(ViewHeroItem).init(this, (_at, card, member: CmdMonsterVO) => card.updateByVo(member));
    heroes.update(team);
  }

  private showHero(row: Component, hero?: Parameters<ViewHeroItem['updateByVo']>[0]): void {
    const cell = row.tm('com_hero', ViewHeroItem);
    if (hero) cell.updateByVo(hero);
    else cell.updateByRefId(this.heroKind);
  }

  private async toggleRow(index: number): Promise<void> {
    const player = this.answer?.rankInfos[index].info;
    // A tap on the open row folds it, while a tap on another one moves the unfolding there: with
    // row 0 open, tapping row 1 leaves just row 1 open.
    this.unfoldedRow = index === this.unfoldedRow ? undefined : index;
    // Redraws before the request, so that the row reacts to the tap at once; the team follows with
    // the second redraw.
    this.showRows();
    // Folding needs no data, and a row without a player has nobody to ask for.
    if (this.unfoldedRow === undefined || !player) return;
    const answer = await DI.ModelMgr.ModelRank.requestCmdPlayerInfo(player.id);
    if (!answer || !this.isValid) return;
    this.player = answer;
    this.showRows();
  }

  private showRows(): void {
    // Passes the same rows again, to have them drawn with the current `unfoldedRow` and `player`.
    this.com.tm('list_rank', List).update(this.answer?.rankInfos);
  }
}

function showRank(row: Component, rank: number): void {
  // All ranks without a medal share the page after the last medal.
  row.setSelectedPage('排名', `${Math.min(rank, medals + 1)}`);
  row.setSelectedPage('提审', DI.ModelMgr.ModelPublicData.isTiShenServer);
}

function showPlayer(row: Component, name: string, vipLevel: number, power: Amount): void {
  row.tm('text_vip').text = `${vipLevel}`;
  row.tm('text_playerName').text = name;
  row.tm('text_rankName').text = '';
  row.tm('text_junTuan').text = '';
  row.tm('text_power').text = BigNum.shortNum(power);
}

/** Reads a value from the additional data of a ranking, which is JSON. */
function amountIn(extInfo: string | undefined, key: string): Amount | undefined {
  // Undefined for missing data as well as for a missing key, so callers can supply their own
  // fallback with `??`. Text that isn't valid JSON throws.
  return extInfo ? JSON.parse(extInfo)[key] : undefined;
}
