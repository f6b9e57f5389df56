/*
 * Runs one camera scan for as long as the view is mounted and reports its outcome through one of
 * two callbacks. Unmounting aborts the scan.
 */
import { useEffect, useRef } from 'react';
import css from './qr_scan_view.module.css';
import { scanCode } from './scan_code';

type QRScanViewProps = { onScanned: (text: string) => void; onFailed: () => void };

/** The camera's picture, until there is a code in it. */
export function QRScanView({ onScanned, onFailed }: QRScanViewProps) {
  const video = useRef<HTMLVideoElement>(null);

  useEffect(() => {
    const stop = new AbortController();
    // Aborting makes `scanCode` reject, which would otherwise call `onFailed` for a view that was
    // merely closed.
    const unlessStopped =
      <T,>(act: (result: T) => void) =>
      (result: T) =>
        stop.signal.aborted || act(result);
    void scanCode(video.current!, stop.signal).then(unlessStopped(onScanned), unlessStopped(onFailed));
    return () => stop.abort();
  }, []);

  return (
    <div className={css.view}>
      <video ref={video} className={css.camera} muted playsInline />
      <div className={css.mask}>
        <i className={css.line} />
      </div>
    </div>
  );
}
