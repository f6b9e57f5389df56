import { clock } from '@atrio/basics';

/** Larger pictures take longer to read, and show no more. */
const longSide = 720;
const pause = 100;

/** Shows what the camera sees, and answers the text of the first code in it. It looks no longer than until `signal`. */
export async function scanCode(view: HTMLVideoElement, signal: AbortSignal): Promise<string> {
  const { decodeQR } = await import('qr/decode.js');
  signal.throwIfAborted();
  const camera = await navigator.mediaDevices.getUserMedia({ video: { facingMode: 'environment' } });
  try {
    view.srcObject = camera;
    await view.play();
    while (true) {
      signal.throwIfAborted();
      try {
        return decodeQR(pictureOf(view));
      } catch {
        await clock.wait(pause, signal); // there is none
      }
    }
  } finally {
    for (const track of camera.getTracks()) track.stop();
  }
}

function pictureOf(view: HTMLVideoElement): ImageData {
  const scale = Math.min(1, longSide / Math.max(view.videoWidth, view.videoHeight));
  const width = Math.round(view.videoWidth * scale);
  const height = Math.round(view.videoHeight * scale);
  const pen = new OffscreenCanvas(width, height).getContext('2d', { willReadFrequently: true })!;
  pen.drawImage(view, 0, 0, width, height);
  return pen.getImageData(0, 0, width, height);
}
