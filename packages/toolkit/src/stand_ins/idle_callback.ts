// For Safari, which doesn't tell when it has time.

globalThis.requestIdleCallback = (task) => Number(setTimeout(task, 50));
globalThis.cancelIdleCallback = clearTimeout;

export {};
