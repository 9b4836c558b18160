/*
 * Fills the seats of a team from its member array and sets their invite and kick buttons. The
 * click handlers capture the member passed in with that call, so `showSeats` has to run again
 * whenever the team changes. `ask` is the shared confirmation dialog, which runs its action on the
 * right button.
 */
import { DI } from '#app/controller/di';
import type { CmdStarsTeam } from '#app/generated/messages';
import { FW } from '#framework/fw';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import { Component } from '#platform/ui/component';
import { StarAddPlayer } from '../hall/star-add-player';
import { seats, showMember } from '../star-team';

/** Shows the team members, buttons to invite others to free seats, and a kick button for the captain. */
export function showSeats(screen: AnyProxy, com: Component, team: CmdStarsTeam): void {
  const own = DI.CacheMgr.getCmdPlayer()?.playerId;
  for (const [at, place] of seats.entries()) {
    // `place` is the suffix of the component's name, while `at` is the index in `team.members`.
    const seat = com.tm(`com_head${place}`, Component);
    const member = team.members[at];
    showMember(seat, team, at);
    seat.tm('name').text = member?.name ?? '';
    // False for an empty seat and for the captain's own seat, so he can't kick himself.
    const canRemove = !!member && team.captainPlayerId === own && member.playerId !== own;
    seat.setSelectedPage('可踢出', canRemove);
    seat.tm('按钮_邀请').setClick(() => screen.addPanel(StarAddPlayer));
    seat.tm('btn_out').setClick(() => {
      const remove = () => DI.ModelMgr.ModelStars.requestFirePlayer(member.playerId);
      if (member) ask('确定将该玩家请离队伍吗?', remove);
    });
  }
}

export function ask(question: string, agree: () => unknown): void {
  DI.CtrlMgr.CtrlTip.showPanelTip({
    tip: FW.G_W(question),
    isRich: true,
    isDouble: true,
    // Drops the action's result, so `agree` may return a promise that nobody awaits.
    rightCallback: () => void agree(),
  });
}
