/*
 * Opens a layer in which the user frames a part of a photo, turns it or resets it, and renders the
 * chosen part into a new file. The frame is kept as shares of the picture, not as pixels, so the
 * same value serves a stage of whatever size and the cut at full resolution. Pointer moves go
 * through dragFrame into `frame`, and draw puts that on screen. `canvas` and `frame` belong
 * together: a new picture starts with a full frame.
 */
import { palette } from "@/core/palette";

import { button, element, openLayer } from "../layer";
import { dragFrame, type Frame, FULL_FRAME } from "./frame";
import { fitInto, type PhotoOptions } from "./types";

const styles = `
.cropper { background: #111; color: #fff; }
.cropper main { position: relative; flex: 1; min-height: 0; margin: 24px; touch-action: none; }
.cropper .photo { position: absolute; inset: 0; margin: auto; overflow: hidden; }
.cropper canvas { display: block; width: 100%; height: 100%; }
.cropper .frame { position: absolute; box-sizing: border-box; border: 2px solid var(--active);
  box-shadow: 0 0 0 9999px rgba(0, 0, 0, 0.55); cursor: move;
  background: linear-gradient(#fff6, #fff6) 33.3% 0 / 1px 100% no-repeat, linear-gradient(#fff6, #fff6) 66.6% 0 / 1px 100% no-repeat,
    linear-gradient(#fff6, #fff6) 0 33.3% / 100% 1px no-repeat, linear-gradient(#fff6, #fff6) 0 66.6% / 100% 1px no-repeat; }
.cropper .grips { position: absolute; pointer-events: none; }
.cropper i { position: absolute; width: 44px; height: 44px; margin: -22px; pointer-events: auto; }
.cropper i::after { content: ""; position: absolute; inset: 14px; border-radius: 50%; background: var(--active); border: 2px solid #fff; box-sizing: border-box; }
.cropper footer { display: flex; padding: 4px 8px calc(4px + env(safe-area-inset-bottom)); background: var(--toolbar); color: #111; }
.cropper footer button { flex: 1; min-height: 52px; font-size: 16px; }
.cropper footer .choose { font-weight: 600; color: var(--active); }
`;

/**
 * Places in percent of the frame. The names matter: dragFrame looks for the sides in them, so "top
 * left" moves two sides and "top" one.
 */
const grips = {
  "top left": [0, 0],
  top: [50, 0],
  "top right": [100, 0],
  right: [100, 50],
  "bottom right": [100, 100],
  bottom: [50, 100],
  "bottom left": [0, 100],
  left: [0, 50],
} as const;

/** Smallest side of the frame on screen. */
const LEAST = 48;

/**
 * A quarter turn clockwise: 400×300 becomes 300×400. Turning about the origin alone would put the
 * picture left of the canvas, so the origin first moves to the right edge.
 */
function rotateCanvas(source: HTMLCanvasElement): HTMLCanvasElement {
  const canvas = Object.assign(element("canvas"), { width: source.height, height: source.width });
  const context = canvas.getContext("2d");
  context?.translate(canvas.width, 0);
  context?.rotate(Math.PI / 2);
  context?.drawImage(source, 0, 0);
  return canvas;
}

async function cropCanvas(
  source: HTMLCanvasElement,
  frame: Frame,
  file: File,
  options: PhotoOptions,
) {
  // Even a very thin frame gives one pixel each way. Left 0.25 and right 0.75 of a width of 4000
  // make 2000, which a width option of 800 then brings down to 800.
  const part = {
    width: Math.max(1, Math.round((frame.right - frame.left) * source.width)),
    height: Math.max(1, Math.round((frame.bottom - frame.top) * source.height)),
  };
  const size = fitInto(part, options);
  const canvas = Object.assign(element("canvas"), size);
  const context = canvas.getContext("2d");
  if (context) context.imageSmoothingQuality = "high";
  const [x, y] = [frame.left * source.width, frame.top * source.height];
  context?.drawImage(source, x, y, part.width, part.height, 0, 0, size.width, size.height);

  // Whatever is not PNG becomes a JPEG, and the name's ending follows: "a.webp" turns into
  // "a.jpg". The quality of 0.9 has no effect on PNG.
  const type = file.type === "image/png" ? "image/png" : "image/jpeg";
  const blob = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, type, 0.9));
  if (!blob) throw new Error("사진을 저장하지 못했습니다.");
  const name = file.name.replace(/\.\w+$/, "") + (type === "image/png" ? ".png" : ".jpg");
  return new File([blob], name, { type });
}

/** The user picks a part of the photo; null when the user cancels. */
export async function cropPhoto(file: File, options: PhotoOptions): Promise<File | null> {
  const bitmap = await createImageBitmap(file).catch(() => {
    throw new Error("열 수 없는 사진입니다.");
  });
  // Stays as it is, so that a reset can return to it; a turn makes a new canvas.
  const original = Object.assign(element("canvas"), { width: bitmap.width, height: bitmap.height });
  original.getContext("2d")?.drawImage(bitmap, 0, 0);
  bitmap.close();

  let canvas = original;
  let frame = FULL_FRAME;

  const stage = element("main");
  const photo = element("div", "photo");
  const frameBox = element("div", "frame");
  // The grips lie beside the photo, not in it: the photo clips its overflow, which contains the
  // frame's wide shadow but would also cut off the outer half of a grip on its edge.
  const corners = element("div", "grips");
  for (const [grip, [x, y]] of Object.entries(grips)) {
    const handle = element("i");
    handle.dataset.grip = grip;
    Object.assign(handle.style, { left: `${x}%`, top: `${y}%` });
    corners.append(handle);
  }
  stage.append(photo, corners);

  function draw() {
    // A 3000×4000 picture on a 360×600 stage gets min(0.12, 0.15) and so measures 360×480.
    const scale = Math.min(stage.clientWidth / canvas.width, stage.clientHeight / canvas.height);
    const [width, height] = [canvas.width * scale, canvas.height * scale];
    Object.assign(photo.style, { width: `${width}px`, height: `${height}px` });
    // Only for a new picture: replacing the children during a drag would take the frame out of the
    // page and end its pointer capture.
    if (canvas.parentNode !== photo) photo.replaceChildren(canvas, frameBox);
    const place = (x: number, y: number) => ({
      left: `${x + frame.left * width}px`,
      top: `${y + frame.top * height}px`,
      width: `${(frame.right - frame.left) * width}px`,
      height: `${(frame.bottom - frame.top) * height}px`,
    });
    Object.assign(frameBox.style, place(0, 0));
    Object.assign(corners.style, place(photo.offsetLeft, photo.offsetTop));
  }

  stage.addEventListener("pointerdown", (start) => {
    const target = start.target instanceof HTMLElement ? start.target : stage;
    const grip = target.dataset.grip ?? (target === frameBox ? "all" : undefined);
    if (!grip) return;
    start.preventDefault();
    target.setPointerCapture(start.pointerId);
    // Moves count from the frame at the start of the drag, so a finger that overshoots an edge
    // must come back as far before the side follows.
    const before = frame;
    const { clientWidth: width, clientHeight: height } = photo;
    const move = ({ clientX, clientY }: PointerEvent) => {
      const by = { x: (clientX - start.clientX) / width, y: (clientY - start.clientY) / height };
      // On a photo 240 pixels wide the least share is 48 / 240 = 0.2; below 48 pixels it stays at
      // 1, the whole width.
      const least = { x: Math.min(1, LEAST / width), y: Math.min(1, LEAST / height) };
      frame = dragFrame(before, grip, by, least);
      draw();
    };
    target.addEventListener("pointermove", move);
    target.addEventListener(
      "lostpointercapture",
      () => target.removeEventListener("pointermove", move),
      { once: true },
    );
  });

  const show = (next: HTMLCanvasElement) => {
    canvas = next;
    frame = FULL_FRAME;
    draw();
  };

  return new Promise((resolve, reject) => {
    const finish = (result: File | null) => {
      watcher.disconnect();
      layer.close();
      resolve(result);
    };
    const cancel = () => finish(null);
    const choose = () => void cropCanvas(canvas, frame, file, options).then(finish, reject);

    const layer = openLayer({
      className: "cropper full",
      label: "사진 자르기",
      styles,
      onBack: cancel,
      content: [
        stage,
        element(
          "footer",
          "",
          button(options.cropperCancelText ?? "취소", "", cancel),
          button("회전", "", () => show(rotateCanvas(canvas))),
          button(options.cropperToolbarTitle ?? "재설정", "", () => show(original)),
          button(options.cropperChooseText ?? "선택", "choose", choose),
        ),
      ],
    });
    layer.style.setProperty("--active", options.cropperActiveWidgetColor ?? palette.blue);
    layer.style.setProperty("--toolbar", options.cropperToolbarColor ?? palette.white);
    // Observing also reports the stage's first size, which brings about the first drawing.
    const watcher = new ResizeObserver(draw);
    watcher.observe(stage);
  });
}
