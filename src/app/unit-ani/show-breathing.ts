import type { Bone } from '#app/ref/row-shapes';
import type { Component } from '#platform/ui/component';
import { SkeletonSpAni } from './skeleton-sp-ani';

/**
 * Shows a large animated figure at the position that its table row gives.
 *
 * @param shown - existing figure to reuse
 */
export function showBreathing(holder: Component, { name, x, y }: Bone, shown?: SkeletonSpAni): SkeletonSpAni {
  const figure = shown ?? new SkeletonSpAni(name);
  if (shown) void shown.initSkeletonSp(name);
  else holder.addChild(figure.container);
  figure.callFunc = () => figure.container.setPosition(x, y);
  return figure;
}
