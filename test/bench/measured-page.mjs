/** Measures a page from outside through Chromium's DevTools protocol. */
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
    // CPU time of the page's own thread, so that other programs don't count.
    await session.send('Performance.enable', { timeDomain: 'threadTicks' });
    return new MeasuredPage(page, session);
  }

  /** Limits the network to `speed` megabits per second and `latency` milliseconds. Without arguments: no limit. */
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

  /** Runs one of the benchmarks in `page.ts`. */
  measure(name, ...values) {
    return this.page.evaluate(([name, values]) => globalThis.measure(name, ...values), [name, values]);
  }

  /** Milliseconds of CPU time that a benchmark takes. */
  async workOf(name) {
    const before = await this.totalWork();
    await this.measure(name);
    return (await this.totalWork()) - before;
  }

  async totalWork() {
    const { metrics } = await this.session.send('Performance.getMetrics');
    return 1000 * metrics.find(({ name }) => name === 'TaskDuration').value;
  }

  /** Returns the work's result and the milliseconds of the longest task that blocked the page meanwhile. */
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

  /** Bytes on the JavaScript heap after garbage collection. */
  async usedMemory() {
    await this.session.send('HeapProfiler.collectGarbage');
    return (await this.session.send('Runtime.getHeapUsage')).usedSize;
  }
}
