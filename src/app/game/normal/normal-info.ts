/*
 * Looks up the description for a key, splits it at its markers into headings and lines, and shows
 * each as a row of a list. A key without a description leaves the list empty.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { NormalInfoType } from '#app/enum/help-text';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Shows the help text of a feature. */
export class NormalInfo extends GameLayerProxy<NormalInfoType> {
  override getUIClass = () => LayerNormalInfo;
  override getUrl = () => 'ui://提示/组件_说明';
}

interface Line {
  text: string;
  isHeading: boolean;
}

class LayerNormalInfo extends GameLayer<NormalInfo> {
  override readonly tables = ['systemDescRef'] as const;

  override init(type: NormalInfoType): void {
    const list = this.com.tm('list_desc', List);
    list.init(this, this.showLine);
    list.update(linesOf(DI.Ref.RefMgrsystemDescRef.getRef('key', type)?.desc ?? ''));
  }

  private showLine(_index: number, row: Component, { text, isHeading }: Line): void {
    row.setSelectedPage('类型', isHeading ? '标题' : '条目');
    row.tm(isHeading ? 'text_title' : 'text_desc').text = text;
  }
}

/** Splits a help text: `<ul/>` precedes a heading, `<li/>` each line below it. */
export function linesOf(description: string): Line[] {
  // The part before the first heading marker has index 0, so its text counts as a plain line.
  return description.split('<ul/>').flatMap((part, index) => {
    const [heading, ...lines] = part.split('<li/>');
    const found = [
      { text: heading, isHeading: index > 0 },
      ...lines.map(text => ({ text, isHeading: false })),
    ];
    // Drops blank pieces, such as the empty first part of a text that begins with a heading.
    // Pieces that remain keep their spaces.
    return found.filter(({ text }) => text.trim());
  });
}
