import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import type { GameNotice } from '#app/game/start-up/model-public-data';
import { EngineMain } from '#engine/engine-main';
import { showParagraphs } from './paragraphs';

export enum NoticeType {
  userAgreement = 1,
  privacyPolicy = 2,
  /** Notice whose text the caller passes. */
  custom = 3,
  age = 4,
}

/** Notices whose text comes from a reference table. */
export type TableNotice = Exclude<NoticeType, NoticeType.custom>;

type LoginNoticeParams =
  | { readonly type: TableNotice }
  | { readonly type: NoticeType.custom; readonly noticeList: readonly GameNotice[] };

/** Shows an agreement, the age rating or a notice. */
export class LoginNotice extends GamePanelProxy<LoginNoticeParams> {
  override getUIClass = () => PanelLoginNotice;
  override getUrl = () => 'ui://登录/组件_公告';
}

/** Stands for any table with an agreement. They all have the same columns. */
type AgreementTable = 'agreementAge';

class PanelLoginNotice extends GamePanel<LoginNotice> {
  override readonly tables = ['agreementAllRe'] as const;

  override init(params: LoginNoticeParams): void {
    this.com.tm('确定').setClick(this.unload, this);
    this.com.tmc('cType').selectedIndex = params.type - 1;
    if (params.type === NoticeType.custom) {
      const [notice] = params.noticeList;
      showParagraphs(this.com, notice.title, [notice.content]);
    } else {
      void this.showTable(tableOf(params.type));
    }
  }

  private async showTable(name: string | undefined): Promise<void> {
    showParagraphs(this.com, '', []);
    const table = name ? DI.Ref.getRefMgrByName(`RefMgr${name as AgreementTable}`) : undefined;
    const rows = (await table?.getRefAllAsync()) ?? [];
    if (!this.isValid) return;
    const [heading = '', ...paragraphs] = rows.map(({ desc }) => String(desc));
    showParagraphs(this.com, heading, paragraphs);
  }
}

/** Returns the name of the table with an agreement. The publisher configures which one applies. */
function tableOf(type: TableNotice): string | undefined {
  if (type === NoticeType.age) return 'agreementAge';
  const isUserAgreement = type === NoticeType.userAgreement;
  if (EngineMain.isMiniGameXiaoMi) return isUserAgreement ? 'agreementMirra1' : 'agreementMirra2';
  const { agreementKey } = DI.ModelMgr.ModelPublicData.serverBackstageData.serverGameConfig;
  return DI.Ref.RefMgragreementAllRe.getRef('key', agreementKey)?.desc[isUserAgreement ? 0 : 1];
}
