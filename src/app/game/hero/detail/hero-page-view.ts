import type { ToolSet } from '#framework/tool-set';
import type { AnyView } from '#framework/ui/ui-base';
import type { Component } from '#platform/ui/component';

/** What the pages of the hero's screen use of it. */
export interface HeroPageView {
  readonly com: Component;
  /** Ends with the screen. */
  readonly toolSet: ToolSet;
  /** False when the screen was closed. */
  readonly isValid: boolean;
  /** One request at a time. */
  readonly askOnce: AnyView['askOnce'];
}
