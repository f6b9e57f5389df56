/** The on-screen keyboard may take height from the page; texts must keep their size meanwhile. */
export function keepTextSize(): void {
  let width = 0;
  const fit = () => {
    if (innerWidth === width) return;
    width = innerWidth;
    const height = document.getElementById('app')!.clientHeight;
    document.documentElement.style.setProperty('--text-height', `${height}px`);
  };
  fit();
  addEventListener('resize', fit);
}
