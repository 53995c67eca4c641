import './first-stage';

import { Gallery } from '@ql/frontend/gallery';

import { draw } from './draw';

draw(Gallery);
