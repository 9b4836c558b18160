import { DI } from '#app/controller/di';
import type { Callback } from '#framework/callback';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { AnyView } from '#framework/ui/ui-base';
import { UIMgr } from '#framework/ui/ui-mgr';
import { guarded } from '#platform/guarded';
import { RichText } from '#platform/ui/rich-text';
import { Toggle } from '#platform/ui/toggle';
import type { UIEvent } from '#platform/ui/ui-event';
import { QueuedLayer, QueuedLayerProxy } from './queued-layer';

// biome-ignore lint/suspicious/noExplicitAny: the caller and what he is called with are his own affair
type Answer = Callback<any, any[]>;

/**
 * Parameters of the common dialog. Each callback is called on its caller with the parameter beside it; without a
 * caller, the parameter is ignored.
 */
export interface TipParams {
  tip: string;
  /** Whether the text contains markup. */
  isRich?: boolean;
  /** Two buttons instead of one. */
  isDouble?: boolean;
  /** Left button, to refuse. */
  btn1Text?: string;
  leftCallback?: Answer;
  leftCallbackCaller?: unknown;
  leftcallbackParam?: unknown;
  /** Right button, to confirm. */
  btn2Text?: string;
  rightCallback?: Answer;
  rightCallbackCaller?: unknown;
  rightcallbackParam?: unknown;
  /** If set, the dialog can be closed without an answer. */
  closeCallback?: Answer;
  closeCallbackCaller?: unknown;
  closecallbackParam?: unknown;
  /**
   * Shows a checkbox "don't ask again". If the player confirms with it checked, later questions with the same
   * `checkBoxKey` are confirmed automatically.
   */
  showCheckBox?: boolean;
  /** Identifies the question until the player logs out. */
  checkBoxKey?: string;
  checkBoxText?: string;
  isCheck?: boolean;
  /** Not displayed. */
  title?: string;
}

/** The common dialog for messages and questions. */
export class ProxyTip extends QueuedLayerProxy<TipParams> {
  /** Keys of questions that are confirmed automatically. */
  private readonly autoConfirmed = new Set<string>();
  /** The question that is open and not answered yet. */
  asked: TipParams | undefined;

  override getUIClass = () => LayerTip;
  override getUrl = () => 'ui://提示/组件_通用提示弹窗';
  override getSortOrder = () => LayerOrder.TipsUI;

  override load(params: TipParams): void {
    const { showCheckBox, checkBoxKey, tip } = params;
    const isSettled = showCheckBox && checkBoxKey && this.autoConfirmed.has(checkBoxKey);
    if (isSettled && !this.isLoad) {
      agree(params);
    }
    // Ignore the same question after a double tap.
    else if (!this.isLoad || this.asked?.tip !== tip) {
      if (!this.isLoad) this.asked = params;
      super.load(params);
    }
  }

  /** Closes the open question without an answer. */
  close(): void {
    this.next();
  }

  override next(): void {
    super.next();
    this.declineAsked();
  }

  override unload(): void {
    const dropped = this.waiting;
    super.unload();
    this.declineAsked();
    for (const [question] of dropped) decline(question);
  }

  override closed(): void {
    // The dialog failed to open. When `isLoad` is set, `asked` is already the next question.
    if (!this.isLoad) this.declineAsked();
    super.closed();
  }

  private declineAsked(): void {
    const { asked } = this;
    this.asked = undefined;
    if (asked) decline(asked);
  }

  /** Sets whether a question is confirmed automatically. */
  setAutoConfirmed(key: string, isSettled: boolean): void {
    if (isSettled) this.autoConfirmed.add(key);
    else this.autoConfirmed.delete(key);
  }

  /** Asks all questions again, since another player may log in. */
  clearAutoConfirmed(): void {
    this.autoConfirmed.clear();
  }
}

class LayerTip extends QueuedLayer<ProxyTip> {
  private question!: TipParams;
  /** The screen below. */
  private screen: AnyView | undefined;

  override init(params: TipParams): void {
    this.question = params;
    this.screen = UIMgr.instance.getAllRunningByNotRedsident().findLast(({ isLoad }) => isLoad)?.ui;
    const { com } = this;
    const { tip, isRich, isDouble, showCheckBox, closeCallback } = params;
    com.setSelectedPage('按钮类型', isDouble ? '双按钮' : '单按钮');
    com.setSelectedPage('文本类型', isRich ? '富文本' : '文本');
    com.setSelectedPage('不再提示', !!showCheckBox);
    com.tm(isRich ? '富文本_内容' : '文本_内容').text = tip;
    com.tm('富文本_内容', RichText).setOn('clickLink', this.followLink, this);
    com.tm('按钮_取消').text = params.btn1Text ?? FW.G_W('取消');
    com.tm('按钮_确定').text = params.btn2Text ?? FW.G_W('确定');
    com.tm('按钮_确定').question = tip;
    com.tm('按钮_取消').setClick(() => this.end(refuse));
    com.tm('按钮_确定').setClick(() => this.end(asked => this.agree(asked)));
    com.tm('btn_close').setClick(() => this.end(decline));
    com.tm('btn_close').visible = !!closeCallback;
    this.blackClose = !!closeCallback;
    com.tm('lb_tg').text = params.checkBoxText ?? FW.G_W('不再提示');
    com.tm('lb_tg').setClick(() => this.tick(!this.isTicked));
    this.tick(!!params.isCheck);
  }

  /** Closes a question with its screen. The answer would change something that the player no longer sees. */
  override update(): void {
    const { proxy, question, screen } = this;
    if (!screen || !question.isDouble || proxy.asked !== question) return;
    // A screen that was closed and opened again has a new view.
    const isOpen = screen.proxy.isLoad && UIMgr.instance.getUI(screen.proxy) === screen;
    if (!isOpen) proxy.close();
  }

  private get isTicked(): boolean {
    return this.com.tm('tg', Toggle).selected;
  }

  private tick(isTicked: boolean): void {
    this.com.tm('tg', Toggle).selected = isTicked;
  }

  /** Answers the question and closes. A second tap on a closing dialog must not answer the next question. */
  private end(respond: (asked: TipParams) => void): void {
    const { proxy, question } = this;
    if (proxy.asked !== question) return;
    proxy.asked = undefined;
    respond(question);
    this.unload();
  }

  private agree(asked: TipParams): void {
    const { showCheckBox, checkBoxKey } = asked;
    if (showCheckBox && checkBoxKey) this.proxy.setAutoConfirmed(checkBoxKey, this.isTicked);
    agree(asked);
  }

  private followLink({ data }: UIEvent): void {
    this.log('点击了超链接', data);
    if (!String(data).includes('event:elementPlane')) return;
    DI.CtrlMgr.getCtrlActivity(activity => activity.showLayerActivityGloryPrivilege(elementPlanePrivilege));
    this.end(decline);
  }
}

/** Privilege that the link in questions about the ruins opens. */
const elementPlanePrivilege = 8010106;

function agree({ rightCallback, rightCallbackCaller, rightcallbackParam }: TipParams): void {
  answer(rightCallback, rightCallbackCaller, rightcallbackParam);
}

function refuse({ leftCallback, leftCallbackCaller, leftcallbackParam }: TipParams): void {
  answer(leftCallback, leftCallbackCaller, leftcallbackParam);
}

function decline({ closeCallback, closeCallbackCaller, closecallbackParam }: TipParams): void {
  answer(closeCallback, closeCallbackCaller, closecallbackParam);
}

function answer(callback: Answer | undefined, caller: unknown, param: unknown): void {
  const values = caller && param !== undefined ? [param] : [];
  // Close the dialog even if the callback throws an error.
  guarded(() => callback?.apply(caller, values));
}
