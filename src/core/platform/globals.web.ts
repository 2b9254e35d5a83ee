// Browsers bring all globals that the app expects.
export {};
