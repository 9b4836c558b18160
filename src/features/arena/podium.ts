import type { CmdPlatformPlayerVO } from '#app/generated/messages';
import { Figures } from '#app/unit-ani/figures';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { Component } from '#platform/ui/component';
import { showLikeKey } from './like-key';

type Winner = Pick<CmdPlatformPlayerVO, 'playerId' | 'nickname' | 'bodyRefId' | 'like' | 'liked'>;

const places = [0, 1, 2];

/** The three best of a season, who stand there as they look and can be praised. They go with the screen: call `clear`. */
export class Podium {
  private readonly figures = new Figures();

  /** @param unpraised - what the key says of somebody whom nobody has praised: 0 unless it is given */
  constructor(private readonly unpraised = '0') {}

  /**
   * @param com - has a place for each, `com0` for the best
   * @param justLiked - whom the player has praised while the winners were known already
   */
  show(com: Component, winners: readonly Winner[], justLiked?: Int64): void {
    for (const place of places) this.showWinner(com.tm2(`com${place}`, Component), winners[place], justLiked);
  }

  private showWinner(slot: Component, winner: Winner | undefined, justLiked?: Int64): void {
    slot.visible = !!winner;
    if (!winner) return;
    slot.tm('lb_name').text = winner.nickname;
    this.figures.show(slot.tm('pos', Component), winner.bodyRefId);
    showLikeKey(slot, winner, winner.playerId === justLiked);
    if (!winner.like) slot.tm('btn_like.title').text = FW.G_W(this.unpraised);
  }

  clear(): void {
    this.figures.clear();
  }
}
