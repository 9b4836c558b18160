import { Component } from './component';
import type { Controller } from './controller';
import { defineClass } from './factory';
import type { UIEvent } from './ui-event';
import type { UIObject } from './ui-object';

/**
 * A button. Its design may contain a text `title`, a picture `icon` and a controller `button` with the pages `up` and
 * `down`. Without that controller the whole button shrinks while it is pressed.
 */
export class Button extends Component {
  /** Plays a sound by its key. Set by the application. */
  static playSound: (key: string) => void = () => {};
  /** Key of the click sound of buttons that have none of their own. */
  static defaultSound = '';

  /** Key of this button's click sound; empty for silence. Default: `defaultSound`. */
  soundCustom: string | undefined;

  private titleChild: UIObject | undefined;
  private iconChild: UIObject | undefined;
  private states: Controller | undefined;
  private pressed = false;
  private chosen = false;

  constructor() {
    super();
    this.opaque = true;
  }

  override setupAfterAdd(): void {
    this.titleChild = this.find('title');
    this.iconChild = this.find('icon');
    this.states = this.controllers.get('button');
  }

  override get text(): string {
    return this.titleChild?.text ?? '';
  }
  override set text(text: string) {
    if (this.titleChild) this.titleChild.text = text;
    else super.text = text;
  }

  override get icon(): string {
    return this.iconChild?.icon ?? '';
  }
  override set icon(icon: string) {
    if (this.iconChild) this.iconChild.icon = icon;
    else super.icon = icon;
  }

  /** Whether a toggle is on, or a tab is the current one. Selected buttons look pressed. */
  get selected(): boolean {
    return this.chosen;
  }
  set selected(selected: boolean) {
    this.chosen = selected;
    this.showState();
  }

  override selectPageOnTap(controller: Controller, page: string): void {
    super.selectPageOnTap(controller, page);
    const follow = () => {
      this.selected = controller.selectedPage === page;
    };
    controller.onChanged(follow);
    follow();
  }

  /** A button with a `button` controller shows the press with its pages. */
  override get hasPressEffect(): boolean | undefined {
    return !this.states;
  }

  protected override handleEvent(event: UIEvent): void {
    super.handleEvent(event);
    if (event.type === 'touchBegin') this.press(true);
    else if (event.type === 'touchMove') this.press(this.pressed && !event.touch?.capturedBy);
    else if (event.type === 'touchEnd' || event.type === 'touchCancel') this.press(false);
    else if (event.type === 'click') this.clicked(event);
  }

  protected clicked(_event: UIEvent): void {
    const sound = this.soundCustom ?? Button.defaultSound;
    if (sound) Button.playSound(sound);
  }

  private press(pressed: boolean): void {
    this.pressed = pressed;
    this.showState();
  }

  private showState(): void {
    this.states?.setSelectedPage(this.pressed || this.chosen ? 'down' : 'up');
  }
}

defineClass('button', Button);
