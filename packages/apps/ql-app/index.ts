// First, and without names: only such modules run at once.
import './src/engine';
import './src/silent-console';

import { registerRootComponent } from 'expo';

import { Root } from './src/root';

registerRootComponent(Root);
