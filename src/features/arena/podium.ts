import type { CmdPlatformPlayerVO } from '#app/generated/messages';
import { Figures } from '#app/unit-ani/figures';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { Component } from '#platform/ui/component';
import { showLikeButton } from './like-button';

type Winner = Pick<CmdPlatformPlayerVO, 'playerId' | 'nickname' | 'bodyRefId' | 'like' | 'liked'>;

const places = [0, 1, 2];

/** Top three players of a season, with their figures and like buttons. Call `clear` when the screen closes. */
export class Podium {
  private readonly figures = new Figures();

  /** @param noLikesText - text of the like button for players without likes. Default: 0 */
  constructor(private readonly noLikesText = '0') {}

  /**
   * @param com - has a slot for each player, `com0` for the first one
   * @param justLiked - player who was liked after `winners` were loaded
   */
  show(com: Component, winners: readonly Winner[], justLiked?: Int64): void {
    for (const place of places) this.showWinner(com.tm2(`com${place}`, Component), winners[place], justLiked);
  }

  private showWinner(slot: Component, winner: Winner | undefined, justLiked?: Int64): void {
    slot.visible = !!winner;
    if (!winner) return;
    slot.tm('lb_name').text = winner.nickname;
    this.figures.show(slot.tm('pos', Component), winner.bodyRefId);
    showLikeButton(slot, winner, winner.playerId === justLiked);
    if (!winner.like) slot.tm('btn_like.title').text = FW.G_W(this.noLikesText);
  }

  clear(): void {
    this.figures.clear();
  }
}
