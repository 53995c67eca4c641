import './src/first-stage';

import { registerRootComponent } from 'expo';

import { Root } from './src/root';

registerRootComponent(Root);
