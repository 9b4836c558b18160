import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { FlyingGoods } from '#app/widgets/goods/flying-goods';
import { FW } from '#framework/fw';
import type { AnyView } from '#framework/ui/ui-base';
import type { Point } from '#platform/point';

/** Milliseconds that the text stays after forging ends. */
const textDelay = 1000;

/** The forge on the mansion's main screen: its button, animation, and goods from split gear. */
export class LordForgeShow {
  constructor(private readonly view: AnyView) {
    view.com.tm('btn_forge').setClick(this.forge, this);
  }

  /** Call when the screen is entered. */
  begin(): void {
    const { view } = this;
    const { com } = view;
    const goods = new FlyingGoods(com);
    view.onClose(() => goods.clear());
    view.listen(DI.DIEvent, DIEventType.LORD_FORGE_START, () => this.start());
    view.listen(DI.DIEvent, DIEventType.LORD_FORGE_END, () => this.end());
    view.listen(DI.DIEvent, DIEventType.LORD_SPLIT_REWARD, remains => {
      goods.fly(remains, this.middleOf('btn_forge'), this.middleOf('consume'));
    });
    com.tm('lb_promot').text = DI.ModelMgr.ModelLord.autoForge ? FW.G_W('自动打造中') : '';
  }

  /** Forges a single piece. During auto forging, the current piece becomes the last one. */
  private forge(): void {
    const { ModelLord } = DI.ModelMgr;
    ModelLord.autoForge = false;
    ModelLord.forgeEquip();
    if (ModelLord.isInForge) this.showWork();
  }

  private start(): void {
    const time = DI.ModelMgr.ModelLord.getForgeTime();
    this.showWork();
    this.view.com
      .tm('com_eff')
      .tmt('t0')
      .play({ times: Math.max(Math.round(time / 1000), 1) });
  }

  /** The button is enabled only during auto forging, to stop it. */
  private showWork(): void {
    const { com } = this.view;
    const { autoForge } = DI.ModelMgr.ModelLord;
    com.tm('btn_forge').enabled = autoForge;
    com.tm('lb_promot').text = FW.G_W(autoForge ? '自动打造中' : '打造中');
  }

  private end(): void {
    const { com, toolSet } = this.view;
    com.tm('btn_forge').enabled = true;
    toolSet.addDelay(
      textDelay,
      () => {
        if (!DI.ModelMgr.ModelLord.isInForge) com.tm('lb_promot').text = '';
      },
      this,
    );
  }

  private middleOf(name: string): Point {
    const { com } = this.view;
    const child = com.tm(name);
    const { x, y } = child.localToGlobal(child.width / 2, child.height / 2);
    return com.globalToLocal(x, y);
  }
}
