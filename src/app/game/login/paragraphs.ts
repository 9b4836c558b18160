/*
 * Writes the heading to `label1` and turns the paragraphs into rows of the list `labelList`, whose
 * renderer is registered before `update` passes the data.
 */
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Shows a heading and paragraphs in a notice. */
export function showParagraphs(notice: Component, heading: string, paragraphs: readonly string[]): void {
  notice.tm('label1').text = heading;
  const list = notice.tm('labelList', List);
  list.initVirtualList(undefined, (_index, row, text: string) => {
    row.tm('desc').text = text;
  });
  list.update(paragraphs);
}
