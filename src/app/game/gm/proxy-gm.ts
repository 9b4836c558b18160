/*
 * Shows a console with a text field, a list of the server's commands and some test buttons.
 * Choosing a line copies its command into the field, and confirming runs the text: `serverDay` and
 * the names in `localCommands` run on the client, anything else goes to the server. Client
 * commands get a callback that closes the console; they return false for invalid arguments, and
 * the console then stays open with a tip.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { RequestSystemGmInfo, RequestSystemGmSubmit } from '#app/generated/requests';
import { SkeletonSpAni } from '#app/unit-ani/skeleton-sp-ani';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { localCommands, showServerDay } from './local-commands';

/** GM console for developers and testers: runs commands on the server or the client. */
export class ProxyGM extends GameLayerProxy {
  override getUIClass = () => LayerGM;
  override getUrl = () => 'ui://GM/组件_GM';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

const figures = [
  'xiangfei',
  'fangyi',
  'hefu',
  'jianning',
  'loulansinv',
  'lvzhu',
  'meiyanhanfu',
  'qiuxiang',
  'shangguanwaner',
  'xiangyanhanfu',
  'xiaojunzhu',
];

class LayerGM extends GameLayer<ProxyGM> {
  /** Last command, shown when the console opens again. */
  static initText = 'add';

  /**
   * Owned by this layer: destroyed before another one replaces it and when the layer is released.
   */
  private figure: SkeletonSpAni | undefined;

  override async init(): Promise<void> {
    this.com.tm('文本_GM').text = LayerGM.initText;
    this.com.tm('按钮_确定').setClick(this.confirm, this);
    const { CtrlMgr, ModelMgr } = DI;
    this.com.tm('按钮_测试').setClick(() => CtrlMgr.getCtrlLord(lord => lord.openLordMain()));
    this.com.tm('按钮_测试1').setClick(() => CtrlMgr.getCtrlMidAutumn(festival => festival.openMain()));
    this.com.tm('按钮_测试2').setClick(() => CtrlMgr.CtrlTip.HeroInfoGM.load());
    this.com
      .tm('按钮_测试3')
      .setClick(() =>
        ModelMgr.Model3v3.cmdServerGroupFunctionReqMsg(
          () => void CtrlMgr.getCtrlWar(war => war.openThreeVThree()),
        ),
      );
    this.com.tm('按钮_测试4').setClick(() => this.showFigure());
    const list = this.com.tm('list', List);
    list.initVirtualList(this, this.showLine, this.choose);
    const answer = await DI.Net.send(new RequestSystemGmInfo());
    // The console may have been closed while the request was under way.
    if (!this.isValid) return;
    const lines = answer?.msg.split('<br/>') ?? [];
    // A `<br/>` at the end leaves an empty last part: `a<br/>b<br/>` splits into `a`, `b` and an
    // empty text, which is dropped. Without an answer the list is empty.
    list.update(lines.at(-1) ? lines : lines.slice(0, -1));
  }

  override release(): void {
    this.figure?.destroy();
    super.release();
  }

  private showLine(_index: number, row: Component, line: string): void {
    row.tm('文本_说明').text = line;
  }

  /** The command is the text between the first two tags of a line. */
  private choose(_index: number, _row: Component, line: string): void {
    // `<b>add</b> item` gives `add`, stored with a space for the arguments. A line without such
    // text leaves the field unchanged.
    const [, command] = />([^<]*)</.exec(line) ?? [];
    if (command) this.com.tm('文本_GM').text = `${command.trim()} `;
  }

  private async confirm(): Promise<void> {
    // Commands from the list end with a space.
    const text = this.com.tm('文本_GM').text.trim();
    if (!text) {
      FW.showTip(FW.G_W('请输入命令'));
      return;
    }
    // Stored before the command runs, so a rejected command can be corrected when the console
    // opens again.
    LayerGM.initText = text;
    const [name, ...words] = text.split(' ');
    const command = localCommands.get(name);
    // Compares the whole text, so `serverDay` followed by other words goes to the server.
    if (text === 'serverDay') showServerDay();
    else if (!command) await this.submit(text);
    else if (!(await command(words, () => this.unload()))) FW.showTip(FW.G_W('输入错误'));
  }

  private async submit(cmd: string): Promise<void> {
    if (await DI.Net.send(new RequestSystemGmSubmit({ cmd }))) FW.showTip(FW.G_W('成功！'));
  }

  private showFigure(): void {
    this.figure?.destroy();
    this.figure = new SkeletonSpAni(figures[Math.floor(Math.random() * figures.length)]);
    this.com.tm('pos', Component).addChild(this.figure.container);
  }
}
