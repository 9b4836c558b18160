import { button, column, dialog, icon, key, list, noYes, row, shape, text, use } from '#design';

const own = { on: { 自己: '是' } };

const fact = (label: string, name: string, value: string) =>
  row({ height: 58, padding: [0, 24], gap: 20 }, [
    text.second(label),
    text.strong(name, value, { grow: 1, align: 'right' }),
  ]);

const rule = shape('line', { height: 1, margin: [0, 20] });

/** Who a player is and whom he leads. His own page also leads to all that he can change about himself. */
export default dialog('君主', { pages: { 自己: noYes }, gap: 0, hug: 40 }, [
  column({ live: true, gap: 18 }, [
    row({ skin: 'rowOwn', height: 128, padding: [0, 20], gap: 20 }, [
      use('com', 'ui://公用0组件/公用_组件_玩家头像'),
      column({ grow: 1, gap: 10 }, [
        row({ height: 44, gap: 12 }, [
          text.strongOnTeal('lb_name', '青衫客', { size: 30 }),
          key('按钮_修改名字', { width: 44, height: 44, ...own }, [
            icon('quill-ink gold', { size: 34, centre: 'both' }),
          ]),
        ]),
        row({ height: 40, gap: 12 }, [
          text.secondOnTeal('等级'),
          text.value('lb_level', '68'),
          text.secondOnTeal('编号'),
          text.onTeal('lb_uid', '10086', { size: 24 }),
          button.link('btn_copy', '复制', { padding: [4, 8] }),
        ]),
      ]),
    ]),

    column({ skin: 'well', ...own }, [
      fact('联盟', 'lb_alliance', '暂无'),
      rule,
      fact('服务器', 'lb_server', '函谷关'),
      rule,
      row({ height: 70, padding: [0, 16, 0, 24], gap: 10 }, [
        text.second('籍贯', { grow: 1 }),
        use('com_city', 'ui://角色系统/组件_下拉'),
        use('com_zone', 'ui://角色系统/组件_下拉'),
      ]),
    ]),

    row({ skin: 'tealPanel', height: 112, padding: [0, 20], main: 'between', ...own }, [
      button.plain('按钮_更换', '头像', { icon: '头像', width: 112 }),
      button.plain('按钮_君主信息', '形象', { icon: 'robe red', width: 112 }),
      button.plain('按钮_称号', '称号', { icon: 'laurel-crown gold', width: 112 }),
      button.plain('按钮_聊天气泡', '聊天气泡', { icon: '聊天', width: 112 }),
    ]),

    column({ gap: 10 }, [
      text.strong('主力阵容'),
      list('list_heros', 'ui://公用0组件/公用_武将头像框', { height: 112, layout: 'row', gap: 12 }),
    ]),

    row({ gap: 20, main: 'centre', live: true, ...own }, [
      button.second('按钮_兑换', '兑换码', { size: 'middle' }),
      button('按钮_设置', '设置', { size: 'middle', icon: '设置' }),
    ]),
  ]),
]);
