import page from 'node:console';

import { configure } from '@testing-library/react';
import { inject } from 'vitest';

// The simulated page tells of failed requests on Node's own console, which speaks while tests pass.
page.error = (...text) => console.error(...text);

configure({ asyncUtilTimeout: inject('patience') });
