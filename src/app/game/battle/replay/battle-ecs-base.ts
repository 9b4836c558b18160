import { ECSWorld } from '#framework/ecs/ecs-world';
import { ScriptObject } from '#framework/script-object';
import { Component } from '#platform/ui/component';
import { BattlerPlayStep } from './battler-play-step';

/** Base of a replay: its ECS world and the components that it is drawn in. */
export abstract class BattleECSBase<Params> extends ScriptObject {
  readonly ecs = new ECSWorld();
  ecsRunning = false;
  battlerPlayStep = BattlerPlayStep.def;
  initParams: Params | undefined;

  /** Fills the screen and contains the other two components. */
  stageCom: Component | undefined;
  /** Battlefield, which has the same size on every screen. */
  rootCom: Component | undefined;
  /** Layer above the battlefield, as large as the screen. */
  uiCom: Component | undefined;

  /** Builds the battle in a component and starts it. */
  async initWrap(container: Component, params: Params): Promise<void> {
    this.initParams = params;
    await this.initAsync(container);
  }

  protected abstract initAsync(container: Component): Promise<void>;

  protected createStageCom(container: Component): void {
    this.stageCom = filling(container, 'stage');
  }

  protected createRootCom(width: number, height: number): void {
    const root = new Component();
    root.setSize(width, height);
    root.toCenterParent(this.stageCom!);
    // Stays centred when the screen is resized.
    root.growth = [0.5, 0, 0.5, 0];
    this.rootCom = root;
  }

  protected createUICom(): void {
    this.uiCom = filling(this.stageCom!, 'ui');
  }

  setVisible(shown: boolean): void {
    if (this.stageCom) this.stageCom.visible = shown;
  }

  override destroy(): void {
    this.ecs.destroy();
    this.stageCom?.destroy();
    this.stageCom = undefined;
    this.rootCom = undefined;
    this.uiCom = undefined;
    this.initParams = undefined;
    super.destroy();
  }
}

function filling(parent: Component, name: string): Component {
  const component = new Component();
  component.name = name;
  component.toFullCenterParent(parent);
  component.growth = [0, 1, 0, 1];
  return component;
}
