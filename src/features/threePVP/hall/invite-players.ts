/*
 * Lists players to invite, either a fresh selection from the server or the result of a search by
 * name. `load` and `search` each wait for an answer and hand it to `show`, which switches the
 * pages and fills the list. The rows come from `showRow`, whose invite button runs `load` again
 * after a success.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import type { CmdThreeVThreePlayerInfo } from '#app/generated/messages';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { TextInput } from '#platform/ui/text-input';
import { startCooldown } from './refresh-cooldown';
import { showPlayer } from './show-player';

/** Players without a team. */
export class Proxy3v3AddPlayerInvite extends GameTabProxy {
  override getUIClass = () => Tab3v3AddPlayerInvite;
  override getUrl = () => 'ui://三V三对抗赛/组件_3v3_添加玩家_邀请玩家';
}

class Tab3v3AddPlayerInvite extends GameTab<Proxy3v3AddPlayerInvite> {
  override readonly tables = ['threeVThreeConfigRef', 'ornamentRef'] as const;

  override init(): void {
    const { com } = this;
    com.tm('list', List).initVirtualList(this, this.showRow);
    com.tm('btn_find').setClick(this.search, this);
    this.input.setOn('submit', this.search, this);
    // The cooldown starts with the tap and doesn't wait for the answer, so the button is also
    // blocked after a failed request.
    com.tm('btn_refresh').setClick(() => {
      void this.load();
      startCooldown(this, com.tm('btn_refresh'), 'playerRefreshInterval');
    });
  }

  override enter(): void {
    void this.load();
  }

  private get input(): TextInput {
    return this.com.tm('input_player_name', TextInput);
  }

  private async load(): Promise<void> {
    const players = await DI.ModelMgr.Model3v3.cmdThreeVThreeRefreshPlayerReqMsg();
    // A missing answer keeps the present rows. The tab can also have been closed during the wait,
    // and then its components must not be touched.
    if (!players || !this.isValid) return;
    // The new rows no longer belong to the name that was searched for.
    this.input.text = '';
    this.show(players, false);
    this.com.tm('list', List).scrollToView(0);
  }

  private async search(): Promise<void> {
    const name = this.input.text.trim();
    if (!name) {
      DI.showTipFW('请输入玩家名称');
      return;
    }
    const players = await DI.ModelMgr.Model3v3.cmdThreeVThreeSearchPlayerReqMsg(name);
    if (!players || !this.isValid) return;
    // An empty result is still shown: it clears the old rows and sets `findState` to false.
    if (!players.length) DI.showTipFW('未找到玩家');
    this.show(players, players.length > 0);
  }

  private show(players: readonly CmdThreeVThreePlayerInfo[], isFound: boolean): void {
    const own = DI.CacheMgr.getCmdPlayer()?.playerId;
    this.com.setSelectedPage('findState', isFound);
    this.com.setSelectedPage('isRecore', players.length > 0);
    // The player can't invite himself, so his own entry is left out.
    this.com.tm('list', List).update(players.filter(({ playerId }) => playerId !== own));
  }

  private showRow(_index: number, row: Component, player: CmdThreeVThreePlayerInfo): void {
    showPlayer(row, player, false);
    // Other players are listed after the answer.
    row.tm('btn_invite').setClick(() =>
      this.decideOnce(async () => {
        // A refused invitation skips the reload, which would otherwise clear the search text and
        // scroll to the top.
        if (await DI.ModelMgr.Model3v3.cmdThreeVThreeInvitePlayerReqMsg(player.playerId)) await this.load();
      }),
    );
  }
}
