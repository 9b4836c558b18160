import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';

/**
 * If the player already has the maximum of intelligence, asks whether to collect rewards anyway. Returns his answer.
 */
export async function askAboutIntelligence(): Promise<boolean> {
  const stage = DI.Ref.getStageRefByRefId(DI.ModelMgr.ModelStage.getCurrentStageRefId() ?? 0);
  const { informationPoints = 0 } = DI.CacheMgr.getCmdPlayer() ?? {};
  if (!stage?.intelligenceMax || informationPoints < stage.intelligenceMax) return true;
  return new Promise(resolve => {
    DI.CtrlMgr.CtrlTip.showPanelTip({
      tip: FW.G_W('情报值领取超出上限，溢出的部分情报值将会清除，是否继续？'),
      isDouble: true,
      showCheckBox: true,
      checkBoxKey: 'intelligence',
      rightCallback: () => resolve(true),
      leftCallback: () => resolve(false),
    });
  });
}
