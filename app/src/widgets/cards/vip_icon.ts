const icons: Record<string, number> = { base: 3, plus: 2 };

/** The picture that stands for what a work's company pays; anything that isn't named here is the highest level. */
export const vipIcon = (adLevel: string): string => `work/icon_vip_${icons[adLevel] ?? 1}`;
