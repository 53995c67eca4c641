import type { LocalDateTime } from '@ql/core/dates';
import { formatTime, markup, type Markup } from '@ql/core/formatting';
import { PAGE_EDGE } from '@ql/platform/printing';

import { QLLoginLogo } from '../drawings';
import { longDate } from './dates';

/** A drawing as a style takes it. */
export const pictureOf = (drawing: { readonly toSvgText: () => Markup }) =>
  markup`url("data:image/svg+xml,${encodeURIComponent(drawing.toSvgText().text)}")`;

/** Of every report. */
export const pageStyle = (now: LocalDateTime) => markup`
@page { margin: ${String(PAGE_EDGE)}px 0; }
body {
  --font-size-smallest: 8px;
  --font-size-smaller: 10px;
  --font-size-small: 12px;
  --font-size-default: 14px;
  --font-size-large: 16px;
  --font-size-larger: 19px;
  --page-margin: 30px;
  --grey-dark: #707070;
  --grey: #cbcbcb;
  --grey-light: #e8e8e8;
  --grey-lighter: #f5f5f5;
  --grey-lightest: #fcfcfc;
  --table-row-height: 55px;
  --table-padding: 10px;
  margin: 0;
  font-family: 'DMSans-Regular', Arial, sans-serif;
  font-size: var(--font-size-default);
  -webkit-print-color-adjust: exact;
  print-color-adjust: exact;
}
body::after {
  content: 'PDF created ${longDate(now)} ${formatTime(now)}';
  display: block;
  margin-top: 10px;
  padding: var(--table-padding) 0;
  font-size: var(--font-size-smaller);
  text-align: center;
}
table { width: 100%; border-collapse: collapse; font-size: var(--font-size-default); }
thead { display: table-header-group; }
thead, tr:not(.long-row), .day-header { break-inside: avoid; }
.typed-text { overflow-wrap: anywhere; white-space: pre-wrap; }
.smaller-text { font-size: var(--font-size-smaller); }
.small-text { font-size: var(--font-size-small); }
.default-text { font-size: var(--font-size-default); }
.large-text { font-size: var(--font-size-large); }
.larger-text { font-size: var(--font-size-larger); }
.no-wrap { white-space: nowrap; }
.diary-header { padding: ${String(40 - PAGE_EDGE)}px var(--page-margin) var(--table-row-height); }
.diary-header h1 { margin: 0 0 20px; }
.diary-summary-list { margin: 0; padding: 0; list-style: none; }
.diary-summary-list li { margin: 5px 0; }
.header-logo {
  float: right;
  width: 200px;
  height: 120px;
  background: ${pictureOf(QLLoginLogo)} top right / contain no-repeat;
}
.day-header {
  display: flex;
  align-items: center;
  justify-content: space-between;
  height: var(--table-row-height);
  padding: 0 var(--page-margin);
  break-after: avoid;
  background: var(--grey-lighter);
}
.day-header-title { margin: 0; }
.entry-type-icon {
  width: 35px;
  height: 35px;
  margin-left: var(--table-padding);
  border-radius: 50%;
  background: var(--grey-lighter) center / 24px no-repeat;
}
`;
