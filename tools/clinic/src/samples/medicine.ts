/** How the application tells the clinic of "Praxaten 10mg tablets". */
export const knownMedicine = {
  sourceId: 'sample',
  sourceVersion: 'sample',
  identifier: '00000000-0000-4000-8000-000000000001',
};
