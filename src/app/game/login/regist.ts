/*
 * Lets the player pick a gender and a name, then creates the role and enters the game with it. A
 * tap on the start button runs `onClickEnter`, which checks the name, calls `createRole` and
 * passes a result on to `enterGame`. `_isEnter` locks this path during an attempt and is released
 * only when `createRole` returns nothing. A caller that supplies `fCallback` receives the result
 * and takes over from there.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { ORNAMENT_TYPE } from '#app/enum/ornament';
import { SendInfoType } from '#app/game/sdk/sdk-interface';
import { CollectType } from '#app/game/start-up/collect-type';
import { CmdGenderEnum } from '#app/generated/enums';
import type { CmdPlayerRegRspMsg } from '#app/generated/messages';
import { stripscript } from '#app/utils/stripscript';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { TextInput } from '#platform/ui/text-input';
import type { LoginResult } from './model-login';

interface RegistParams {
  /** Called with the created role instead of entering the game. */
  fCallback?(created: { registResult: LoginResult<CmdPlayerRegRspMsg> }): void;
}

const maxNameLength = 7;

/** Screen on which an account creates its role. */
export class Regist extends GameLayerProxy<RegistParams | undefined> {
  override getUIClass = () => LayerRegist;
  override getUrl = () => 'ui://创建角色/组件_创建角色';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerRegist extends GameLayer<Regist> {
  /**
   * `updateName` reads the two name tables, `createRole` the ornaments.
   */
  override readonly tables = ['ornamentRef', 'roleMaleNameRef', 'roleFemaleNameRef'] as const;

  private gender = CmdGenderEnum.MALE;
  /** True while a role is being created, and afterwards. */
  private _isEnter = false;

  override init(): void {
    const { com } = this;
    const { autoLogin, isDaiJinQuanDiscount } = DI.ModelMgr.ModelPublicData;
    com.setSelectedPage('折扣', isDaiJinQuanDiscount);
    this.nameInput.maxLength = maxNameLength;
    com.tm('按钮_随机').setClick(this.updateName, this);
    com.tm('按钮_开始游戏').setClick(this.onClickEnter, this);
    com.tm('btn_male').setClick(() => this.onClickGender(CmdGenderEnum.MALE));
    com.tm('btn_female').setClick(() => this.onClickGender(CmdGenderEnum.FEMALE));
    // Brings page, gender and a first random name in line. This has to precede the automatic
    // login, which would otherwise stop at the empty name.
    this.onClickGender(CmdGenderEnum.MALE);
    if (autoLogin) void this.onClickEnter();
  }

  private get nameInput(): TextInput {
    return this.com.tm('文本_名字', TextInput);
  }

  /**
   * Also replaces a name the player has typed, since the random names differ by gender.
   */
  onClickGender(gender: CmdGenderEnum): void {
    this.gender = gender;
    this.com.setSelectedPage('性别', gender === CmdGenderEnum.MALE ? '男' : '女');
    this.updateName();
  }

  /** Shows another random name. */
  updateName(): void {
    const { RefMgrroleMaleNameRef, RefMgrroleFemaleNameRef } = DI.Ref;
    const names = this.gender === CmdGenderEnum.MALE ? RefMgrroleMaleNameRef : RefMgrroleFemaleNameRef;
    this.nameInput.text = names.getRandomName();
  }

  /**
   * Checks run before the lock is set, so a rejected name can be corrected and submitted again.
   */
  async onClickEnter(): Promise<void> {
    if (this._isEnter) return;
    const name = this.nameInput.text;
    if (!name) {
      FW.showTip(FW.G_W('名字不能为空'));
      return;
    }
    // The result is compared with the length: a name of 5 characters passes only if `stripscript`
    // returns 5.
    if (stripscript(name) !== name.length) {
      FW.showTip(FW.G_W('只能输入中英文或数字'));
      return;
    }
    // Must be set before the first `await`. Otherwise a second tap during the request would create
    // another role.
    this._isEnter = true;
    const registResult = await this.createRole(name);
    if (registResult) await this.enterGame(registResult);
    else this._isEnter = false;
  }

  /** Returns `undefined` if no role was created. The player has seen the reason. */
  private async createRole(name: string): Promise<LoginResult<CmdPlayerRegRspMsg> | undefined> {
    const { ModelLogin, ModelPublicData } = DI.ModelMgr;
    // The answer to an earlier attempt was lost. The reconnection has logged the new role in.
    if (ModelLogin.roleLogin?.playerId) return {};
    // Comes after the early return above, so a role that already exists isn't reported as a new
    // attempt.
    DI.submitCollect(CollectType.create_role);
    if (!(await ModelPublicData.checkWorldForbid(name))) return undefined;
    // The first two head ornaments serve as avatars, the man's first, so the order of these table
    // rows matters.
    const [man, woman] = DI.Ref.RefMgrornamentRef.getTlRef('type', ORNAMENT_TYPE.head);
    const avatar = this.gender === CmdGenderEnum.MALE ? man : woman;
    const registResult = await ModelLogin.playerRegist(name, this.gender, avatar.refId);
    if (registResult.rsp) return registResult;
    this.error('创建角色失败');
    return undefined;
  }

  private async enterGame(registResult: LoginResult<CmdPlayerRegRspMsg>): Promise<void> {
    const sdk = DI.SDKMgr.getSDK();
    // Undefined if `createRole` returned `{}` for a role that already existed.
    const player = registResult.rsp?.player;
    sdk.upDateUserInfo(SendInfoType.createRole, player);
    DI.submitCollect(CollectType.load_role);
    const { fCallback } = this.proxy.initParams ?? {};
    if (fCallback) {
      fCallback({ registResult });
    } else {
      // Without a callback, the second report and the closing of the screen depend on the game
      // having been entered.
      if (!(await DI.GameStateMgr.entenGame())) return;
      this.log('角色登入成功');
      sdk.upDateUserInfo(SendInfoType.EnterServer, player);
      DI.submitCollect(CollectType.load_finish);
    }
    // The screen may have been closed during the wait above.
    if (this.isValid) this.unload();
  }
}
