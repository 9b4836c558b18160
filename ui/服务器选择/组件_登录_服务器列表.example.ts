import { List } from '#platform/ui/list';
import type { Example } from '../../design/example';

const names = [
  '函谷关',
  '雁门关',
  '潼关',
  '虎牢关',
  '剑门关',
  '玉门关',
  '山海关',
  '嘉峪关',
  '阳关',
  '娘子关',
  '武关',
  '大散关',
];

export default {
  typical: dialog => {
    const tabs = dialog.tm('list_tab', List);
    tabs.initVirtualList(undefined, (_index, tab, name: string) => {
      tab.tm('title').text = name;
    });
    tabs.update(['推荐', '角色', '关中', '河北', '分组3']);
    tabs.selectedIndex = 0;
    const list = dialog.tm('list', List);
    list.initVirtualList(undefined, (index, row, name: string) => {
      row.tm('文本_名字').text = name;
      row.tm('文本_区服').text = `${128 - index}区 `;
      row.setSelectedPage('状态', [0, 0, 1, 1, 2, 3][index % 6]);
      row.setSelectedPage('角色服务器', index % 4 ? '否' : '是');
      row.setSelectedPage('最近登录', index ? '否' : '是');
      row.setSelectedPage('推荐服务器', index === 1 ? '是' : '否');
      row.setSelectedPage('展开', index === 4 ? 1 : 0);
      row.tm('com_icon.img_head').icon = '头像_赵云';
      row.tm('com_icon').setSelectedPage('头像显示', '是');
    });
    list.update(names);
  },
} satisfies Example;
