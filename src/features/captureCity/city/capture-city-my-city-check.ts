/*
 * Lists the defenders of one city in a virtual list that grows page by page. Opening the layer
 * requests the first page, and pulling up the list requests the next. Rows from each answer join
 * `defenders`, from which the list draws its rows. `page` and `isAtEnd` carry the position between
 * calls, so a reopened connection unloads the layer instead of going on from there.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdCityCSPlayerItem } from '#app/generated/messages';
import { showAvatar } from '#app/widgets/players/show-avatar';
import { LayerOrder } from '#framework/ui/layer-order';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { showFighters } from '../show-fighters';
import { heroesOf } from './heroes-of';

/** Defenders of a city of the player's camp, by the city's `refId`. */
export class CaptureCityMyCityCheck extends GameLayerProxy<number> {
  override getUIClass = () => LayerCaptureCityMyCityCheck;
  override getUrl = () => 'ui://攻城掠地2/组件_攻城掠地2_查看';
  override getSortOrder = () => LayerOrder.OneLevel;
}

const pageSize = 4;

class LayerCaptureCityMyCityCheck extends GameLayer<CaptureCityMyCityCheck> {
  override readonly closesForOthers = true;

  private page = 0;
  private isAtEnd = false;
  private defenders: readonly CmdCityCSPlayerItem[] = [];

  override init(): void {
    const list = this.com.tm('list', List);
    list.initVirtualList(this, this.showDefender);
    list.setOn('pullUp', () => void this.loadMore());
  }

  override enter(): void {
    this.listen(DI.Net, 'reconnectOK', this.unload);
    void this.loadMore();
  }

  private async loadMore(): Promise<void> {
    // An empty page has been seen, so further pulls send nothing.
    if (this.isAtEnd) return;
    // Counts up before the request, so the first page is 1.
    this.page++;
    const { ModelCaptureCity } = DI.ModelMgr;
    const city = this.proxy.initParams;
    const answer = await ModelCaptureCity.requestCityBattleInfo(city, 0, 0, this.page, pageSize, 0, 0);
    // The layer may have closed during the request, and its components must not be touched then.
    if (!answer || !this.isValid) return;
    const { defCmdCityCSPlayerItem: defenders } = answer;
    // A short page doesn't end the list. After pages of 4 and 2 rows, a third request is sent, and
    // its empty answer sets the flag.
    this.isAtEnd = !defenders.length;
    // Counts the earlier rows too: an empty first page turns this off, while an empty later page
    // leaves it on.
    this.com.setSelectedPage('守军', this.defenders.length + defenders.length > 0);
    if (this.isAtEnd) return;
    this.defenders = [...this.defenders, ...defenders];
    this.com.tm('list', List).update(this.defenders);
  }

  private showDefender(_index: number, row: Component, defender: CmdCityCSPlayerItem): void {
    const { player, formation, monster } = defender;
    row.setSelectedPage('傲气', formation.pride > 0);
    row.tm('text_num').text = String(formation.pride);
    // The sum starts at 0, so a defender without monsters shows a power of 0 instead of making
    // `reduce` throw.
    row.tm('text_power').text = BigNum.shortNumNew(monster.reduce((sum, { power }) => sum + power, 0));
    row.tm('text_name').text = player?.name ?? '';
    row.tm('text_vipLv').text = String(player?.vipLevel ?? 0);
    showAvatar(row.tm('com_head'), player, false);
    showFighters(row.tm('list', List), heroesOf(defender));
  }
}
