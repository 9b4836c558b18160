/*
 * Sets up test buttons on the battle HUD, and logs the battle's id while the field is being
 * touched. The constructor settles the visibility once; click handlers are attached separately by
 * `bind`, which the HUD calls whenever it resets its clicks.
 */
import { DI } from '#app/controller/di';
import { Log } from '#framework/log';
import { int64ToText } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import type { BattleECS } from '../replay/battle-ecs';
import { BattleMapSystem } from '../replay/map/battle-map-system';

const keys = ['btn_test0', 'btn_test1'];
/** The battle's id is logged at every fifth touch of the field. */
const touchesPerLog = 5;

/** Test buttons and logs for developers. Visible only on test servers. */
export class DeveloperButtons {
  private readonly isTestServer = DI.ModelMgr.ModelServer.isTestServer;
  private touches = 0;

  constructor(
    private readonly com: Component,
    private readonly battleECS: BattleECS,
  ) {
    // The buttons need both a test server and `Log.editLog`, while the log in `countTouch` needs
    // only the test server.
    for (const key of keys) com.tm(key).visible = this.isTestServer && Log.editLog;
    com.tm('gm').visible = false;
  }

  bind(): void {
    this.com.tm('btn_test0').setClick(this.shake, this);
    this.com.tm('btn_test1').setClick(this.showPosition, this);
  }

  private shake(): void {
    this.battleECS.ecs.systemMgr.get(BattleMapSystem)?.getMapCom()?.tmt('t0').play();
  }

  private showPosition(): void {
    const place = this.com.tm('gm');
    place.visible = !place.visible;
    for (const value of ['posX', 'posY']) this.com.tm(`gm.${value}`).text = '0';
  }

  /** Called at each touch of the field. */
  countTouch(): void {
    // The remainder is 0 at touches 5, 10, 15 and so on, and only these get past this line.
    // Elsewhere than on a test server `||` stops before the count advances.
    if (!this.isTestServer || ++this.touches % touchesPerLog) return;
    const { report } = this.battleECS.battleData!;
    const details = Log.editLog ? [JSON.stringify(report, int64ToText)] : [];
    Log.instance.warn('战报ID: ', `battle -1${report.battleId}`, ...details);
  }
}
