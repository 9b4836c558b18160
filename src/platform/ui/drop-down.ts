/*
 * Shows the chosen option as the button's text and opens the list of options above everything
 * else. While it is open, the `options` component is lent to a window inside a cover under `root`;
 * folding takes it back and destroys the cover, so `cover` also tells whether the list is open.
 * Setting `items` or `selectedIndex` only updates the text, while a tap on a different option also
 * raises `changed`.
 */
import { Button } from './button';
import { Component } from './component';
import type { ComponentData } from './design-data';
import { createComponent, defineClass } from './factory';
import type { UIEvent } from './ui-event';
import type { UIObject } from './ui-object';
import { root } from './ui-root';

/** Sorting order above everything else. */
const topmost = 9_999_999;
/** Maximum height in UI units. Higher lists are scrolled. */
const maxHeight = 466;

/**
 * A drop-down list. Its design has a text `title` for the selected option and a hidden component `options` with one
 * button per option. Raises `changed` when the player selects another option.
 *
 * ```ts
 * const filter = com.tm('战马品质筛选下拉', DropDown);
 * filter.items = ['全部', '红色技能', '橙色技能'];
 * filter.setOn('changed', () => this.show(filter.selectedIndex), this);
 * ```
 */
export class DropDown extends Button {
  private options: Component | undefined;
  private optionDesign: ComponentData | undefined;
  private cover: Component | undefined;
  private chosenIndex = 0;

  /**
   * Keeps the design of the first option as the template for `items`. Without an inline component
   * there, setting `items` changes nothing.
   */
  override build(design: ComponentData): void {
    super.build(design);
    const options = design.children.find(child => child.name === 'options');
    const option = options?.kind === 'component' ? options.component?.children[0] : undefined;
    if (option?.kind === 'component') this.optionDesign = option.component;
  }

  override setupAfterAdd(): void {
    super.setupAfterAdd();
    this.options = this.tm('options', Component);
    this.options.children.forEach(this.bindOption, this);
    this.selectedIndex = 0;
  }

  /** Texts of the options. */
  get items(): readonly string[] {
    return this.options?.children.map(option => option.text) ?? [];
  }
  set items(items: readonly string[]) {
    const { options, optionDesign } = this;
    if (!options || !optionDesign) return;
    for (const old of [...options.children]) old.destroy();
    for (const item of items) {
      const option = options.addChild(createComponent(optionDesign, item));
      option.text = item;
      this.bindOption(option);
    }
    this.selectedIndex = 0;
  }

  get selectedIndex(): number {
    return this.chosenIndex;
  }
  /**
   * An index without an option is kept as it is, with an empty text.
   */
  set selectedIndex(index: number) {
    this.chosenIndex = index;
    this.text = this.items[index] ?? '';
  }

  private bindOption(option: UIObject): void {
    option.setClick(() => {
      const index = this.options!.getChildIndex(option);
      // Folded before `changed` is raised, so that listeners find the options back in this
      // component.
      this.fold();
      if (index === this.chosenIndex) return;
      this.selectedIndex = index;
      this.emit('changed');
    });
  }

  protected override clicked(event: UIEvent): void {
    super.clicked(event);
    this.unfold();
  }

  private unfold(): void {
    const { options } = this;
    if (!options || this.cover) return;
    const { x, y } = this.localToGlobal();
    const height = Math.min(options.height, maxHeight);
    const below = y + this.height;
    // Opens upwards if the list would pass the lower edge: with y 1000, heights of 60 and 466 and
    // a root of 1280, 1060 + 466 is too low, so the top is 534.
    const top = below + height > root.height ? y - height : below;
    this.cover = new Component();
    this.cover.sortingOrder = topmost;
    this.cover.setClick(this.fold, this);
    root.addChild(this.cover).toFull();
    const window = this.cover.addChild(new Component());
    window.setSize(options.width, height);
    window.setPosition(x, top);
    if (options.height > height) window.build({ width: 0, height: 0, overflow: 'scroll-y', children: [] });
    window.addChild(options);
    options.visible = true;
    options.setPosition(0, 0);
  }

  private fold(): void {
    const { options, cover } = this;
    if (!options || !cover) return;
    options.visible = false;
    // Taken out of the cover before that is destroyed, because the same options are shown again
    // next time.
    this.addChild(options);
    this.cover = undefined;
    cover.destroy();
  }

  /**
   * An open list hangs under `root` instead of this component, so it is folded first.
   */
  override destroy(): void {
    this.fold();
    super.destroy();
  }
}

defineClass('combo', DropDown);
