import './first-stage';

export { Gallery as default } from '@ql/frontend/gallery';
