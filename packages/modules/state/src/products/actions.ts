import type { Diary } from '@ql/domain/diaries';
import type { PDFGenerationError, PdfFile, TrackingDiaryReport } from '@ql/domain/printing';
import type { AssignedProduct, ProductOptions } from '@ql/domain/products';

import { action, asyncAction } from '../kit';

export interface Assignment {
  readonly assignedProducts: readonly AssignedProduct[];
  readonly options: ProductOptions;
}

export interface AssignmentWithNews extends Assignment {
  readonly newProducts: readonly string[];
}

export interface KeyValueItem {
  readonly key: string;
  readonly value: string;
}

export interface PdfRequest {
  /** Of this request alone. The answer carries it too. */
  readonly id: string;
  readonly data: Diary | TrackingDiaryReport;
  readonly pdfFactoryKey: string;
  readonly informUserAboutFailure: boolean;
}

export const commonActions = {
  loadAssignedProductsAndOptions: asyncAction<void, AssignmentWithNews>(
    '@@common/LOAD_ASSIGNED_PRODUCTS_AND_OPTIONS',
  ),
  assignedProductsAndOptionsUpdated: asyncAction<Assignment, AssignmentWithNews>(
    '@@common/ASSIGNED_PRODUCTS_AND_OPTIONS_UPDATED',
  ),
  clearNewProducts: asyncAction('@@common/CLEAR_NEW_PRODUCTS'),
  getPdfRepresentation: asyncAction<
    PdfRequest,
    { readonly id: string; readonly file: PdfFile },
    PDFGenerationError
  >('@@diary/GET_PDF_REPRESENTATION'),
  printingFailed: action<Error>('@@diary/PRINTING_FAILURE'),
  informationScreenOpened: action<string>('@@analytics/INFORMATION_MODAL_OPENED'),
  informationScreenClosed: action<{
    readonly id: string;
    readonly closedOnCard: string;
    readonly allCardsRead: 'AllViewed' | 'Abandoned';
  }>('@@analytics/INFORMATION_MODAL_CLOSED'),
  loadKeyValueItems: asyncAction<void, ReadonlyMap<string, string>>(
    '@@common/LOAD_KEY_VALUE_ITEMS',
  ),
  setKeyValueItem: asyncAction<KeyValueItem, KeyValueItem>('@@common/SET_KEY_VALUE_ITEMS'),
  deleteKeyValueItem: asyncAction<string, string>('@@common/DELETE_KEY_VALUE_ITEMS'),
};

/** What the clinic has assigned, without the options of modules that the build leaves out. */
export const assignmentChanged = [
  commonActions.loadAssignedProductsAndOptions.success,
  commonActions.assignedProductsAndOptionsUpdated.success,
];
