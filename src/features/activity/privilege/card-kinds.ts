/*
 * Extends the card page for two kinds of card: one also lists its daily goods, the other its
 * privileges as lines of text. Both hook into `showOffer`, which the base page calls when it
 * updates.
 */
import { listedLines } from '#app/utils/listed-lines';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { CardRow } from './card-offer';
import { type CardParams, TabActivityGloryPrivilegeBase } from './card-page';

/** Card that gives goods every day. */
export class TabDailyCard extends TabActivityGloryPrivilegeBase {
  protected override showOffer(card: CardRow, isBought: boolean): void {
    super.showOffer(card, isBought);
    this.showList('list_item2', card.dayReward ?? []);
  }
}

/** Card with a list of its privileges. */
export class TabDescribedCard extends TabActivityGloryPrivilegeBase {
  override init(params: CardParams): void {
    super.init(params);
    // Sets the row renderer once; `showLines` later only passes new lines.
    this.com.tm('list_teQuan', List).initVirtualList(undefined, (_index, row: Component, line: string) => {
      row.tm('title').text = line;
    });
  }

  protected override showOffer(card: CardRow, isBought: boolean): void {
    super.showOffer(card, isBought);
    this.showLines(listedLines(card.desc));
  }

  protected showLines(lines: readonly string[]): void {
    const list = this.com.tm('list_teQuan', List);
    list.update(lines);
    // Starts at the top again after each update.
    list.scrollToView(0);
  }
}
