import type { Component } from './component';
import type { TransitionData } from './design-data';

/** A named movement of a component's children, as its design gives it. */
export class Transition {
  constructor(
    readonly name: string,
    readonly data: TransitionData,
    readonly owner: Component,
  ) {}

  stop(): void {}
}
