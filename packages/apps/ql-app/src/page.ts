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
  const passOn = () => {
    phone.src = location.href;
    // A reload must not open its link again.
    history.replaceState(history.state, '', location.pathname + location.search);
  };
  passOn();
  window.addEventListener('hashchange', passOn);
  document.getElementById('root')?.replaceChildren(phone);
} else {
  await import('./application');
}
