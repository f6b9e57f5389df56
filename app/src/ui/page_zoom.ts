/**
 * Apple's phones enlarge the whole page when a field with small text is tapped, but not beyond its greatest scale.
 * Two fingers may go beyond it there; on other phones they couldn't, so those aren't told.
 */
export function keepPageSize(): void {
  if (!CSS.supports('-webkit-touch-callout', 'none')) return;
  document.querySelector<HTMLMetaElement>('meta[name=viewport]')!.content += ', maximum-scale=1';
}
