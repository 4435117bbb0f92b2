// A phone's app has the whole screen.
export {};
