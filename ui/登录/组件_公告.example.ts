import { List } from '#platform/ui/list';
import type { Example } from '../../design/example';

const paragraphs = [
  '欢迎来到关山。为了让每位将军安心征战，请先读完这份协议。',
  '一、账号由您自己保管。请勿把密码告诉他人，也不要使用他人的账号。',
  '二、请与其他玩家友好相处，不发布侮辱、诈骗或违法的内容。',
];

const fill = (texts: readonly string[]) => (dialog: Parameters<NonNullable<Example['typical']>>[0]) => {
  const list = dialog.tm('labelList', List);
  list.initVirtualList(undefined, (_index, row, text: string) => {
    row.tm('desc').text = text;
  });
  list.update(texts);
};

export default {
  typical: fill(paragraphs),
  fullest: fill(Array(20).fill(paragraphs).flat()),
} satisfies Example;
