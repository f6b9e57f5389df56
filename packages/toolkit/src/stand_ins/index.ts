/** Brings what older browsers lack; each stand-in is fetched only there. */
export async function bringStandIns(): Promise<void> {
  await Promise.all([
    'any' in AbortSignal || import('./abort_signal_any'),
    'parse' in URL || import('./url_parse'),
    'checkVisibility' in Element.prototype || import('./check_visibility'),
    'requestIdleCallback' in window || import('./idle_callback'),
    'onscrollend' in window || import('./scroll_end'),
  ]);
}
