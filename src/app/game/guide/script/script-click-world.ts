import { DI } from '#app/controller/di';
import type { UIObject } from '#platform/ui/ui-object';
import { ScriptClick } from './script-click';

/** Lets the player press a building of the main city. Moves the camera to it first. */
export class ScriptClickWorld extends ScriptClick {
  private isInView = false;

  protected override getGObject(): UIObject | undefined {
    const city = DI.CtrlMgr.CtrlMainCity.mainCityEcs.getMapEcs();
    const [[name] = []] = this.params.tlTlName ?? [];
    const building = name ? city?.getGuideBtn(name) : undefined;
    if (building && !this.isInView) city?.cameraAtMapCom(building);
    this.isInView = !!building;
    return building;
  }
}
