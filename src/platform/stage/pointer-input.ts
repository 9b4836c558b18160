import type { Stage } from './stage';

/** Pixels per unit of a wheel event, by `deltaMode`: pixel, line and page. */
const wheelUnits = [1, 32, 800];

/** Passes the canvas's pointer events to `stage.pointers`, in UI units. */
export function listenToPointers(canvas: HTMLCanvasElement, stage: Stage): void {
  const toView = (event: MouseEvent): [x: number, y: number] => {
    const { left, top, scale } = stage.view;
    return [(event.clientX - left) / scale, (event.clientY - top) / scale];
  };

  canvas.addEventListener('pointerdown', event => {
    if (event.button !== 0) return;
    // Also reports the release if it happens outside of the canvas.
    canvas.setPointerCapture(event.pointerId);
    stage.pointers?.pointerDown(event.pointerId, ...toView(event));
  });
  canvas.addEventListener('pointermove', event => {
    stage.pointers?.pointerMove(event.pointerId, ...toView(event));
  });
  canvas.addEventListener('pointerup', event => {
    stage.pointers?.pointerUp(event.pointerId, ...toView(event));
  });
  canvas.addEventListener('pointercancel', event => stage.pointers?.pointerCancel(event.pointerId));
  canvas.addEventListener(
    'wheel',
    event => {
      event.preventDefault();
      const distance = (event.deltaY * wheelUnits[event.deltaMode]) / stage.view.scale;
      stage.pointers?.wheel(...toView(event), distance);
    },
    { passive: false },
  );
  canvas.addEventListener('contextmenu', event => event.preventDefault());
}
