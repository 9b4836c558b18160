import { Component } from './component';
import type { Controller } from './controller';
import { defineClass } from './factory';
import type { UIEvent } from './ui-event';
import type { UIObject } from './ui-object';

/**
 * Something to tap. Its design may hold a text `title`, a picture `icon` and a controller `button` whose pages
 * are `up` and `down`; without that controller the whole button gives way to a finger and springs back.
 */
export class Button extends Component {
  /** Plays a sound by its key. The application sets it. */
  static playSound: (key: string) => void = () => {};
  /** What buttons sound like that have no sound of their own. */
  static defaultSound = '';

  /** This button's click sound; empty for silence. */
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

  /** Down until it is tapped again or another one takes its place: toggles and tabs. */
  get selected(): boolean {
    return this.chosen;
  }
  set selected(selected: boolean) {
    this.chosen = selected;
    this.showState();
  }

  override pickPage(controller: Controller, page: string): void {
    super.pickPage(controller, page);
    const follow = () => {
      this.selected = controller.selectedPage === page;
    };
    controller.onChanged(follow);
    follow();
  }

  /** One with states shows by them that it is pressed. */
  override get hasPressEffect(): boolean | undefined {
    return !this.states;
  }

  protected override heard(event: UIEvent): void {
    super.heard(event);
    if (event.type === 'touchBegin') this.press(true);
    else if (event.type === 'touchMove') this.press(this.pressed && !event.touch?.owner);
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
