export * from './dds17';
