/** The pictures that the open pages hold ready to be drawn, those of covered pages too. */
export const pictureMemory = {
  /** As settings show it, such as "3.27 M". */
  get text(): string {
    const bytes = [...document.images].reduce(
      (sum, { naturalWidth, naturalHeight }) => sum + 4 * naturalWidth * naturalHeight,
      0,
    );
    return `${(bytes / 1024 / 1024).toFixed(2)} M`;
  },

  /** Lets go of all that can't be seen; a picture comes back when its place is. */
  clear(): void {
    for (const picture of document.images) {
      const { src } = picture;
      if (!src || picture.checkVisibility({ visibilityProperty: true })) continue;
      picture.removeAttribute('src');
      const sight = new IntersectionObserver((entries) => {
        if (!entries.at(-1)!.isIntersecting) return;
        sight.disconnect();
        picture.src ||= src;
      });
      sight.observe(picture);
    }
  },
};
