import { readFileSync } from 'node:fs';
import path from 'node:path';

import { page, type Answer } from '../http/answers';
import type { ClinicRequest } from '../http/request';
import { get, type Route } from '../http/routes';
import { accountOfRequest } from '../patients/signed-in';
import { drawLandscape } from './pictures';

/** The one film that all videos show: a circle to breathe along with, for a minute. */
const FILM = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 320 180">
  <rect width="320" height="180" fill="#2f5f63"/>
  <circle cx="160" cy="90" r="30" fill="#8fb0a4">
    <animate attributeName="r" values="30;70;30" dur="10s" repeatCount="6" calcMode="spline"
      keyTimes="0;0.4;1" keySplines="0.4 0 0.6 1;0.4 0 0.6 1"/>
  </circle>
  <g fill="#fff" font-family="system-ui" font-size="14" text-anchor="middle">
    <text x="160" y="95">Breathe in
      <animate attributeName="opacity" values="1;0;0" keyTimes="0;0.4;1" dur="10s"
        repeatCount="6" calcMode="discrete"/>
    </text>
    <text x="160" y="95" opacity="0">and out
      <animate attributeName="opacity" values="0;1;1" keyTimes="0;0.4;1" dur="10s"
        repeatCount="6" calcMode="discrete"/>
    </text>
  </g>
</svg>`;

const WHOLE_WINDOW = `<style>
  body, html { margin: 0; max-width: none; padding: 0; height: 100%; background: #000 }
  svg, iframe { display: block; width: 100%; height: 100%; border: 0 }
</style>`;

/** A press stops the film and lets it go on; a double press fills the screen. */
const filmPage = page(
  'Film',
  `${WHOLE_WINDOW}${FILM}<script>
    const film = document.querySelector('svg');
    const commands = {
      playVideo: () => film.unpauseAnimations(),
      pauseVideo: () => film.pauseAnimations(),
    };
    function obey(command) {
      commands[command]?.();
      parent.postMessage(film.animationsPaused() ? 'paused' : 'playing', location.origin);
    }
    addEventListener('message', ({ data, origin }) => origin === location.origin && obey(data));
    film.onclick = () => obey(film.animationsPaused() ? 'playVideo' : 'pauseVideo');
    film.ondblclick = () => document.documentElement.requestFullscreen();
  </script>`,
);

/** Shows the film that the parameter `data` names, and speaks with the application around it. */
const bunnynetPage = page(
  'Player',
  `${WHOLE_WINDOW}<iframe allow="autoplay; fullscreen"></iframe><script>
    const { iframeUrl } = JSON.parse(new URLSearchParams(location.search).get('data'));
    const address = new URL(iframeUrl);
    const film = document.querySelector('iframe');

    function tell(eventType, data) {
      const message = JSON.stringify({ eventType, data });
      if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(message);
      else parent.postMessage(message, '*');
    }

    function hear({ data, source }) {
      if (source === film.contentWindow) return;
      film.contentWindow.postMessage(JSON.parse(data).eventName, location.origin);
    }

    addEventListener('message', hear);
    // Where Android's web view delivers messages.
    document.addEventListener('message', hear);
    document.addEventListener('fullscreenchange', () =>
      tell('fullscreenChange', document.fullscreenElement !== null));

    if (address.origin === location.origin) {
      film.onload = () => tell('playerReady');
      film.src = address;
    } else tell('playerError', 'A film of another host');
  </script>`,
);

/** What the page needs of YouTube's own script. A film waits until it is told to play. */
const youTubeScript = `const YT = {
  PlayerState: { PLAYING: 1, PAUSED: 2 },
  Player: class {
    constructor(id, { videoId, events }) {
      const film = document.createElement('iframe');
      film.allow = 'autoplay; fullscreen';
      film.src = '/video/embed/' + videoId;
      const tell = (command) => film.contentWindow.postMessage(command, location.origin);
      this.playVideo = () => tell('playVideo');
      this.pauseVideo = () => tell('pauseVideo');
      film.onload = () => {
        this.pauseVideo();
        events.onReady();
      };
      addEventListener('message', ({ data, source }) => {
        if (source === film.contentWindow) events.onStateChange({ data: data === 'playing' ? 1 : 2 });
      });
      document.getElementById(id).replaceWith(film);
    }
  },
};
onYouTubeIframeAPIReady();`;

const YOUTUBE_PAGE = 'youtube-iframe-v1.0.0.html';

/** The page that real content hosts have, too. */
const youTubePage = readFileSync(
  path.join(import.meta.dirname, '../../../../docs/film-pages', YOUTUBE_PAGE),
  'utf8',
).replace('https://www.youtube.com/iframe_api', '/video/youtube/iframe_api.js');

const still = ({ path }: ClinicRequest): Answer => ({
  headers: { 'Content-Type': 'image/png' },
  body: drawLandscape(path, 320, 180),
});

export const filmRoutes: readonly Route[] = [
  get('/video/bunnynet/bunnynet-iframe-v1.0.0.html', () => bunnynetPage),
  get(`/video/youtube/${YOUTUBE_PAGE}`, () => ({
    headers: { 'Content-Type': 'text/html; charset=utf-8' },
    body: youTubePage,
  })),
  get('/video/youtube/iframe_api.js', () => ({
    headers: { 'Content-Type': 'text/javascript' },
    body: youTubeScript,
  })),
  get('/video/embed/:videoId', () => filmPage),
  get('/video/files/:videoId/film.svg', () => ({
    headers: { 'Content-Type': 'image/svg+xml' },
    body: FILM,
  })),
  get('/video/files/:videoId/still.jpg', still),
  get('/vi/:videoId/mqdefault.jpg', still),
];

/** On the library's web site. */
export const filmAddressRoute = get(
  '/browse/packages/:packageId/article/:articleId/content/bunnynetvideo/:libraryId/:file',
  (request) => {
    accountOfRequest(request);
    const videoId = request.params.file?.replace(/\.json$/, '');
    return {
      body: {
        video: request.address('content', `/video/files/${videoId}/film.svg`),
        webPlayer: request.address('content', `/video/embed/${videoId}`),
        thumbnail: request.address('content', `/video/files/${videoId}/still.jpg`),
      },
    };
  },
);
