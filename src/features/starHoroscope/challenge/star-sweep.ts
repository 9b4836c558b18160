/*
 * Shows the last beaten guardian with its reward and the battles left, and requests a sweep. The
 * button only sends the request. The numbers change when the cached stars record does, which runs
 * `show` again.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { showGoods } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { battlesLeft, beatenGuardians, stageOf } from '../star-team';

/** Sweep: gives the reward of the last beaten guardian without a battle. */
export class StarSweep extends GamePanelProxy {
  override getUIClass = () => PanelStarSweep;
  override getUrl = () => 'ui://星辰命格/组件_星辰挑战_扫荡';
}

class PanelStarSweep extends GamePanel<StarSweep> {
  override readonly tables = ['starsConfigRef', 'starsChallengeRef', 'stageRef_53'] as const;

  override init(): void {
    this.com.tm('btn_sweep').setClick(() => DI.ModelMgr.ModelStars.requestStarSweep());
  }

  override enter(): void {
    this.listen(DI.CacheMgr.changed, 'CmdStarsVO', this.show);
    this.show();
  }

  private show(): void {
    const { com } = this;
    const beaten = beatenGuardians();
    // With no guardian beaten, 0 is raised to 1 so that there is a stage to look up. Its name and
    // reward are then replaced below.
    const { stageName, reward } = stageOf(Math.max(beaten, 1));
    com.tm('lb_name').text = FW.G_W(beaten ? stageName : '尚未击败过星辰守卫');
    com.tm('lb_count', Label).setVar('count', battlesLeft()).flushVars();
    showGoods(com.tm('list', List), beaten ? reward : []);
    // A sweep needs a beaten guardian and also uses up one of the battles left.
    com.tm('btn_sweep').enabled = beaten > 0 && battlesLeft() > 0;
  }
}
