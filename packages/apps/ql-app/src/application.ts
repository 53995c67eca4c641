import './silent-console';
import './first-stage';

import { App } from './app';
import { draw } from './draw';

draw(App);
