/*
 * Shows the login notice with one custom entry: first a single greeting, then twenty copies joined
 * by line breaks, to show how a long text fits.
 */
import { LoginNotice, NoticeType } from '#app/game/login/login-notice';
import { screenExample } from '#design/example';
import { createServices } from '#test/headless/create-services';

const greeting = '欢迎来到关山。今日辰时起，各地城门加固，届时暂停进出一个时辰，请将军提前安顿兵马。';

const noticeOf = (content: string) => ({
  type: NoticeType.custom as const,
  noticeList: [{ title: '关山告示', content }],
});

export default screenExample(LoginNotice, {
  prepare: createServices,
  typical: noticeOf(greeting),
  fullest: noticeOf(Array(20).fill(greeting).join('\n')),
});
