// For Safari before 18, Chrome and Firefox before 126.

URL.parse = (address, base) => {
  try {
    return new URL(address, base);
  } catch {
    return null;
  }
};
URL.canParse = (address, base) => URL.parse(address, base) !== null;

export {};
