import type { DeveloperRoutes } from '../navigation';
import { pending, type ScreenTable } from '../shell/screen-table';
import { DeveloperToolsScreen } from './tools-screen';

export const developerScreens: ScreenTable<keyof DeveloperRoutes> = {
  Dev_DevelopmentTools: { screen: () => DeveloperToolsScreen, title: 'Development tools' },
  Dev_NetworkLog: pending('Network log'),
  Dev_PdfGenerationTester: pending('PDF generation tester'),
};
