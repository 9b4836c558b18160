/** A page seen from outside: what the scripts in it cannot measure themselves. */
export class MeasuredPage {
  constructor(page, session) {
    this.page = page;
    this.session = session;
  }

  static async open(page, address) {
    await page.goto(address);
    return MeasuredPage.watch(page);
  }

  static async watch(page) {
    const session = await page.context().newCDPSession(page);
    // The processor's own time: that of other programs does not count.
    await session.send('Performance.enable', { timeDomain: 'threadTicks' });
    return new MeasuredPage(page, session);
  }

  /** Slows down what the page loads; without a line it comes as quickly as the machine allows. */
  async throttle({ speed = 0, latency = 0 } = {}) {
    const bytes = speed ? (speed * 1e6) / 8 : -1;
    await this.session.send('Network.enable');
    await this.session.send('Network.emulateNetworkConditions', {
      offline: false,
      latency,
      downloadThroughput: bytes,
      uploadThroughput: bytes,
    });
  }

  /** Takes one of the measures of `page.ts`. */
  measure(name, ...values) {
    return this.page.evaluate(([name, values]) => globalThis.measure(name, ...values), [name, values]);
  }

  /** The milliseconds of work that a measure gives the page. */
  async workOf(name) {
    const before = await this.totalWork();
    await this.measure(name);
    return (await this.totalWork()) - before;
  }

  async totalWork() {
    const { metrics } = await this.session.send('Performance.getMetrics');
    return 1000 * metrics.find(({ name }) => name === 'TaskDuration').value;
  }

  /** What some work gives, and the milliseconds of the longest stretch in which it held up the page. */
  async longestTaskOf(work) {
    const browser = this.page.context().browser();
    await browser.startTracing(this.page, { categories: ['disabled-by-default-devtools.timeline'] });
    const result = await work();
    const { traceEvents } = JSON.parse(await browser.stopTracing());
    const { pid, tid } = traceEvents.find(({ name }) => name === 'FireAnimationFrame');
    const tasks = traceEvents.filter(
      event => event.name === 'RunTask' && event.pid === pid && event.tid === tid,
    );
    return { result, longest: Math.max(...tasks.map(({ tdur = 0 }) => tdur)) / 1000 };
  }

  /** The bytes that scripts hold. */
  async usedMemory() {
    await this.session.send('HeapProfiler.collectGarbage');
    return (await this.session.send('Runtime.getHeapUsage')).usedSize;
  }
}
