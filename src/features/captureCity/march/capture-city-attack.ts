import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { CmdCityStatus } from '#app/generated/enums';
import type { CmdFormationVO } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { showFighters } from '../show-fighters';
import { Roads } from './roads';

/** Lists the player's armies. He can send them to a city, which is the parameter, or call them back. */
export class CaptureCityAttack extends GameLayerProxy<number> {
  override getUIClass = () => LayerCaptureCityAttack;
  override getUrl = () => 'ui://攻城掠地2/组件_攻城掠地2_调兵遣将';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerCaptureCityAttack extends GameLayer<CaptureCityAttack> {
  override readonly tables = ['cityRef'] as const;

  private readonly roads = new Roads();

  override init(): void {
    for (const { refId, moveCity } of DI.Ref.RefMgrcityRef.getRefAll()) {
      for (const end of moveCity) this.roads.addEdge(refId, end);
    }
    this.com.tm('list', List).init(this, this.showArmy);
  }

  override enter(): void {
    this.listen(DI.Net, 'reconnectOK', this.unload);
    void this.load();
  }

  private async load(): Promise<void> {
    await DI.ModelMgr.ModelCaptureCity.requestCityFormation();
    if (this.isValid) this.showArmies();
  }

  private showArmies(): void {
    const { ModelCaptureCity } = DI.ModelMgr;
    const armies = ModelCaptureCity.getBattleFormationInfo().filter(
      ({ teamRefId, monsters }) => monsters.length && ModelCaptureCity.getFormationInfoByType(teamRefId),
    );
    this.com.tm('list', List).update(armies);
  }

  private showArmy(_index: number, row: Component, { teamRefId, monsters }: CmdFormationVO): void {
    const { ModelCaptureCity } = DI.ModelMgr;
    const { pride, cityRefId, die, dieEndTime } = ModelCaptureCity.getFormationInfoByType(teamRefId)!;
    row.tm('text_num').text = String(pride);
    row.tm('text_cityName').text = FW.G_W(DI.Ref.RefMgrcityRef.getRef('refId', cityRefId)?.name ?? '');
    const number = ModelCaptureCity.cityFormationType.indexOf(teamRefId) + 1;
    row.tm('text_group').text = FW.G_W('阵容') + number;
    const isAtPeace = ModelCaptureCity.getCityInfoById(cityRefId)?.status === CmdCityStatus.Normal;
    row.tm('btn_attack').visible = isAtPeace;
    row.tm('btn_back').visible = !isAtPeace;
    row.tm('btn_attack').setClick(() => this.march(teamRefId, cityRefId));
    row.tm('btn_back').setClick(() => this.askRetreat(teamRefId, cityRefId));
    row.setSelectedPage('重伤', die);
    row.tm('text_countdown').text = TimeUtil.timeSec2HMSStr(dieEndTime - TimeUtil.now() / 1000);
    showFighters(row.tm('list_hero', List), monsters);
  }

  private async march(army: number, from: number): Promise<void> {
    const target = this.proxy.initParams;
    const route = this.roads.getRoute(from, target);
    if (!route) {
      DI.showTipFW('当前城池无法达到');
      return;
    }
    const isOnWay = await DI.ModelMgr.ModelCaptureCity.requestCityMarchTo(target, army, route);
    if (isOnWay && this.isValid) this.unload();
  }

  /** Asks for a confirmation when the army leaves a siege, as it has to rest afterwards. */
  private askRetreat(army: number, city: number): void {
    const { status } = DI.ModelMgr.ModelCaptureCity.getCityInfoById(city) ?? {};
    if (status !== CmdCityStatus.Battle) {
      void this.retreat(army);
      return;
    }
    DI.CtrlMgr.CtrlTip.showPanelTip({
      tip: FW.G_W('该城池正在交战，撤退后，将返回大本营并进入10分钟的重伤状态，确认撤退吗'),
      isRich: true,
      isDouble: true,
      rightCallback: () => void this.retreat(army),
    });
  }

  private async retreat(army: number): Promise<void> {
    const isBack = await DI.ModelMgr.ModelCaptureCity.requestCityFormationRetreat([army]);
    if (isBack && this.isValid) this.unload();
  }
}
