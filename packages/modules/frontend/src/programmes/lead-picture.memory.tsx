/** Its library needs a phone or a browser. */
export const LeadPicture = () => null;
