/**
 * Brings what older browsers lack; each stand-in is fetched only there. One that can't be had is reported, and
 * keeps nobody from the rest of the app.
 */
export async function bringStandIns(): Promise<void> {
  const outcomes = await Promise.allSettled([
    'any' in AbortSignal || import('./abort_signal_any'),
    'parse' in URL || import('./url_parse'),
    'checkVisibility' in Element.prototype || import('./check_visibility'),
    'requestIdleCallback' in window || import('./idle_callback'),
    'onscrollend' in window || import('./scroll_end'),
  ]);
  for (const outcome of outcomes) if (outcome.status === 'rejected') reportError(outcome.reason);
}
