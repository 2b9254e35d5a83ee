// Browsers have all globals that the app needs.
export {};
