import page from 'node:console';

// The simulated page tells of failed requests on Node's own console, which speaks while tests pass.
page.error = (...text) => console.error(...text);
