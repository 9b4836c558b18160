import { Button } from '#platform/ui/button';
import { Component } from '#platform/ui/component';
import { displaySize } from '#platform/ui/display-size';
import { List } from '#platform/ui/list';
import type { UIObject } from '#platform/ui/ui-object';
import { root } from '#platform/ui/ui-root';
import { middleOf } from './display';

/** Returns the buttons in an object that a player can tap now, innermost first. */
export function buttonsIn(object: UIObject): UIObject[] {
  if (!object.shown || !object.alpha || !object.touchable) return [];
  const inner = object instanceof Component ? object.children.flatMap(buttonsIn) : [];
  return isTappable(object) && isOnTop(object) ? [...inner, object] : inner;
}

export function isTappable(object: UIObject): boolean {
  return object.hasListener('click') || object instanceof Button || object.parent instanceof List;
}

/** Whether a tap on the centre of a button reaches it. */
export function isOnTop(button: UIObject): boolean {
  if (button.destroyed) return false;
  const { x, y } = middleOf(button);
  if (x < 0 || y < 0 || x >= displaySize.width || y >= displaySize.height) return false;
  return [...(root.hitTest(x, y)?.selfAndParents() ?? [])].find(isTappable) === button;
}
