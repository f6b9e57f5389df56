// For Safari before 17.4.

Element.prototype.checkVisibility = function (options) {
  const isHidden = options?.visibilityProperty && getComputedStyle(this).visibility !== 'visible';
  // An element under `display: none` has no client rects, while one that is merely invisible keeps
  // them.
  return this.getClientRects().length > 0 && !isHidden;
};

export {};
