export * from './kbild';
