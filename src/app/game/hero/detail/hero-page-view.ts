import type { ToolSet } from '#framework/tool-set';
import type { AnyView } from '#framework/ui/ui-base';
import type { Component } from '#platform/ui/component';

/** Parts of the hero screen that its tabs use. */
export interface HeroPageView {
  readonly com: Component;
  /** Ends when the screen closes. */
  readonly toolSet: ToolSet;
  /** False after the screen has closed. */
  readonly isValid: boolean;
  /** Ignores further requests until the first one is answered. */
  readonly askOnce: AnyView['askOnce'];
}
