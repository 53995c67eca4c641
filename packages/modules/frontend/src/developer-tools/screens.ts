import type { DeveloperRoutes } from '../navigation';
import { pending, type ScreenTable } from '../shell/screen-table';

/** Patients' builds hold none of the tools: see `screens.tools.tsx`. */
export const developerScreens: ScreenTable<keyof DeveloperRoutes> = {
  Dev_DevelopmentTools: pending('Development tools'),
  Dev_NetworkLog: pending('Network log'),
  Dev_PdfGenerationTester: pending('PDF generation tester'),
};
