import type { DeveloperRoutes } from '../navigation';
import type { ScreenTable } from '../shell/screen-table';
import { NetworkLogScreen } from './network-log-screen';
import { PdfTesterScreen } from './pdf-tester-screen';
import { DeveloperToolsScreen } from './tools-screen';

export const developerScreens: ScreenTable<keyof DeveloperRoutes> = {
  Dev_DevelopmentTools: { screen: () => DeveloperToolsScreen, title: 'Development tools' },
  Dev_NetworkLog: { screen: () => NetworkLogScreen, title: 'Network log' },
  Dev_PdfGenerationTester: { screen: () => PdfTesterScreen, title: 'PDF generation tester' },
};
