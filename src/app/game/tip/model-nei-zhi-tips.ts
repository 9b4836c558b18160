import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdActivityPopupBC } from '#app/generated/messages';

/** Keeps the last event announcement of the server until the player is in the city. */
export class ModelNeiZhiTips extends ModelBehavior {
  declare static readonly instance: ModelNeiZhiTips;

  cmd: CmdActivityPopupBC | undefined;

  private hasAnnouncement = false;

  /** Whether there is an announcement to show and the configuration allows it. */
  get isNeedShow(): boolean {
    return (
      this.hasAnnouncement && DI.ModelMgr.ModelPublicData.serverBackstageData.serverGameConfig.openNeiZhiTips
    );
  }

  set isNeedShow(isNeedShow: boolean) {
    this.hasAnnouncement = isNeedShow;
  }

  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    this.listen(DI.Net, 'CmdActivityPopupBC', this.keep);
  }

  private keep(news?: CmdActivityPopupBC): void {
    if (!news) return;
    this.cmd = news;
    this.isNeedShow = true;
    DI.DIEvent.dispatchEvent(DIEventType.TRY_OPEN_NEIZHI_TIPS_DIALOG);
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelNeiZhiTips: ModelNeiZhiTips;
  }
}
