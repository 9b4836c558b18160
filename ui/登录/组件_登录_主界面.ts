/*
 * Builds the login screen: the background and the game's name, buttons at the side, and at the
 * bottom the server picker, the login button, the agreements and the publisher's lines.
 * Controllers decide what shows. The screen's 状态 switches between login and update, while the
 * server button has a 状态 of its own with the four server states, so a change to one doesn't belong
 * in the other. The tables before the component are turned into changes per page, which the texts
 * take through `when`.
 */
import {
  button,
  check,
  column,
  component,
  either,
  noYes,
  part,
  picture,
  row,
  stack,
  text,
  use,
} from '#design';
import { editionPages } from '../样板/edition-pages';

/** Publisher of the build, by the pages of the controller 出版信息. */
const publishers = {
  默认: '关山点兵',
  韦斯买量: '韦斯',
  韦斯泰珊: '韦斯 · 泰珊版',
  韦斯微信: '韦斯 · 微信版',
  岚与舟H5: '岚与舟 · H5版',
  多恩行者: '多恩行者',
};
/**
 * Turns each publisher into a text change for its page: 韦斯买量 gives { text: '出版  韦斯' }. The same
 * keys become the pages of 出版信息, so a publisher added to the table gets both.
 */
const publisherOn = Object.fromEntries(
  Object.entries(publishers).map(([page, name]) => [page, { text: `出版  ${name}` }]),
);

/**
 * 出版信息 comes after the spread, so this list wins if `editionPages` has a key of that name.
 */
const pages = {
  状态: ['登录', '更新'],
  自动协议: noYes,
  白名单用户: noYes,
  app类型: ['其它', 'app包'],
  ...editionPages,
  出版信息: Object.keys(publishers),
};

/** Load of a server, by its state. */
const serverStates = ['流畅', '火爆', '爆满', '维护'] as const;
/**
 * 流畅 has no entry, so its lookup in the server button gives undefined. The cast to `never` there
 * lets the missing key pass the type check.
 */
const stateColours = { 火爆: '#F6D585', 爆满: '#F0826A', 维护: '#B8BFAE' };
/**
 * Colours the dot in the server button, for example { color: '#F6D585' } on the page 火爆. The 状态
 * meant here is the button's, not the screen's.
 */
const inStateColour = {
  状态: Object.fromEntries(Object.entries(stateColours).map(([state, color]) => [state, { color }])),
};

/**
 * The row with the agreements shows only while 自动协议 is 否, and the repair button only on the page
 * app包.
 */
export default component({ width: 720, height: 1280, pages, userData: { isToFull: 1, isFull: 1 } }, [
  use('com_bg', 'ui://登录/组件_底图', { left: 0, right: 0, top: 0, bottom: 0 }),
  // The sky extends behind a camera notch, the game's name doesn't.
  column({ left: 0, right: 0, top: 0, live: true }, [
    part('组件_通用_全面屏适配', { height: 1 }, []),
    stack({ height: 430 }, [
      picture('login/title', { left: 81, top: 22, width: 524, height: 406 }),
      // Editions with other names have their own seal.
      picture('login/seal', {
        left: 589,
        top: 195,
        width: 56,
        height: 58,
        when: { 马甲包: { 2: { icon: '金冠' }, 3: { icon: '桂冠' } } },
      }),
    ]),
  ]),
  // Invisible buttons for testers.
  button.ghost('btn_white_update', { left: 0, top: 0, width: 80, height: 80, pages: { 白名单: noYes } }),
  button.ghost('按钮_测试2', { right: 0, top: 0, width: 80, height: 80 }),
  button.ghost('按钮_测试', { left: 0, top: 480, width: 80, height: 80 }),

  column({ right: 19, top: 358, gap: 6, live: true }, [
    button.round('btn_notice', '公告', { icon: '战报' }),
    button.round('btn_change', '账号', { icon: '人物' }),
    button.round('btn_age', '适龄'),
    button.round('btn_fix', '修复', { icon: '铁锤', on: { app类型: 'app包' } }),
  ]),

  column({ left: 0, right: 0, bottom: 8, cross: 'centre' }, [
    part(
      'btn_server',
      { as: 'button', width: 460, height: 62, skin: 'plate', pages: { 状态: serverStates } },
      [
        row({ left: 24, right: 24, centre: 'y', gap: 10 }, [
          text.good('•', { size: 40, when: inStateColour }),
          text.strongOnTeal('文本_区服', '1区 '),
          text.strongOnTeal('文本_名字', '函谷关', { grow: 1 }),
          ...serverStates.map(state =>
            text.good(state, { color: stateColours[state as never], on: { 状态: state } }),
          ),
          text.value('换区 ›'),
        ]),
      ],
    ),
    either({ margin: [12, 0, 4, 0] }, [
      button('btn_login', '进入游戏', { size: 'big', on: { 状态: '登录' } }),
      button.off('按钮_更新中', '更新中', { size: 'big', on: { 状态: '更新' } }),
    ]),
    row({ height: 72, on: { 自动协议: '否' } }, [
      // Large enough for a thumb.
      check('tg_agreement', text.onTeal('title', '我已阅读并同意'), { height: 72 }),
      button.link('按钮_用户协议', '《用户协议》'),
      text.onTeal('与'),
      button.link('按钮_隐私协议', '《隐私政策》'),
    ]),
    row({ height: 28, gap: 16, live: true }, [
      text.smallOnTeal('出版', { when: { 出版信息: publisherOn } }),
      text.smallOnTeal('lb_app_info', ''),
      button.link('btn_appCode', '备案查询'),
    ]),
    row({ height: 30, gap: 16, live: true }, [
      text.smallOnTeal('textVersion', '1.0.0,1_1.0.0'),
      text.smallOnTeal('textChannel', 'h5'),
      text.smallOnTeal('适度游戏益脑，沉迷游戏伤身'),
    ]),
  ]),
]);
