/** Calls `resume` and `pause` as the app comes to the front and goes to the background. */
export function watchLifecycle({ resume, pause }: { resume?: () => void; pause?: () => void }): () => void {
  const didChange = () => (document.hidden ? pause?.() : resume?.());
  document.addEventListener('visibilitychange', didChange);
  return () => document.removeEventListener('visibilitychange', didChange);
}
