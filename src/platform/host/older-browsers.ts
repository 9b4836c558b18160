// Polyfills for functions newer than Chrome 110 and Safari 16, so that the client runs on browsers of 2022. Must be the
// first file that runs. Newer functions than these don't compile: see `lib` in tsconfig.json.

/** Methods of arrays and typed arrays. */
const methods = {
  findLast(this: unknown[], ...test: Parameters<unknown[]['findLastIndex']>) {
    return this[this.findLastIndex(...test)];
  },
  findLastIndex(
    this: unknown[],
    test: (item: unknown, index: number, all: unknown[]) => unknown,
    self?: unknown,
  ) {
    let index = this.length - 1;
    while (index >= 0 && !test.call(self, this[index], index, this)) index--;
    return index;
  },
  toReversed(this: unknown[]) {
    return this.slice().reverse();
  },
  toSorted(this: unknown[], compare?: (left: unknown, right: unknown) => number) {
    return this.slice().sort(compare);
  },
  toSpliced(this: unknown[], ...change: [start: number, count: number, ...items: unknown[]]) {
    const copy = this.slice();
    copy.splice(...change);
    return copy;
  },
  with(this: unknown[], index: number, item: unknown) {
    const copy = this.slice();
    copy[index < 0 ? this.length + index : index] = item;
    return copy;
  },
};

for (const prototype of [Array.prototype, Object.getPrototypeOf(Uint8Array.prototype)]) {
  for (const [name, value] of Object.entries(methods)) {
    if (!(name in prototype)) {
      Object.defineProperty(prototype, name, { value, configurable: true, writable: true });
    }
  }
}

AbortSignal.timeout ??= milliseconds => {
  const controller = new AbortController();
  setTimeout(() => controller.abort(new DOMException('', 'TimeoutError')), milliseconds);
  return controller.signal;
};

export {};
