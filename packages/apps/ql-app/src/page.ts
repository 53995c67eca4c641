// What a browser runs first. Its page shows already that something comes.
export {};

const isGallery = __DEV__ && location.pathname === '/gallery';

// A phone that lies on its side is no desk.
const isOnDesk = innerWidth > 600 && Math.min(screen.width, screen.height) > 600;
const isInFrame = window !== window.parent;

if (isGallery) {
  await import('./gallery');
} else if (isOnDesk && !isInFrame) {
  const phone = document.createElement('iframe');
  phone.title = 'Quenlow';
  phone.src = location.href;
  document.getElementById('root')?.replaceChildren(phone);
} else {
  await import('./application');
}
