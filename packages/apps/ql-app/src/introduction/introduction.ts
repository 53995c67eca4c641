import { throwIfUndefined } from '@ql/core/errors';
import { patientClinicIsInOrthopaedicDomain, type User } from '@ql/domain/people';
import type { AssignedProduct, ProductOptions } from '@ql/domain/products';
import type { Help, InformationCard } from '@ql/frontend/information-cards';
import { appIntroHelpId } from '@ql/frontend/user';
import { assignedProductOptionsSelector, assignedProductsSelector } from '@ql/state/products';
import type { RootState } from '@ql/state/store';
import { userSelector } from '@ql/state/user';

import { arthritisCards } from './arthritis-cards';
import {
  healthCard,
  injectionDiaryCard,
  injectionLastCard,
  injectionSynopsisCard,
  lastCard,
  libraryCard,
  longCovidAssessmentLastCard,
  messagesCard,
  synopsisCard,
  todayCard,
} from './cards';

function cardsFor(
  { isCarer, patient }: User,
  products: readonly AssignedProduct[],
  options: ProductOptions,
): InformationCard[] {
  const hasOnly = (id: string) => products.length === 1 && products[0]?.id === id;
  if (patientClinicIsInOrthopaedicDomain(patient)) {
    return [
      injectionSynopsisCard(isCarer),
      todayCard(),
      injectionDiaryCard(isCarer),
      libraryCard(isCarer),
      injectionLastCard(),
    ];
  }
  if (hasOnly('ql-r-a')) return arthritisCards();
  return [
    synopsisCard(products.some(({ id }) => id === 'ql-cv-lcsm')),
    todayCard(),
    healthCard(options),
    libraryCard(isCarer),
    hasOnly('ql-cv-ca') ? longCovidAssessmentLastCard() : lastCard(),
  ];
}

export function createIntroductionCards(state: RootState): readonly InformationCard[] {
  const options = throwIfUndefined(
    assignedProductOptionsSelector(state),
    'Missing required state - assignedProductOptions',
  );
  const user = throwIfUndefined(userSelector(state) ?? undefined, 'Missing required state - user');
  const cards = cardsFor(user, assignedProductsSelector(state), options);
  if (options.messaging === 'Disabled') return cards;
  return [...cards.slice(0, -1), messagesCard(options.messaging), ...cards.slice(-1)];
}

/** Introduces the application to somebody who is new to it. */
export const appIntroHelp: Help = {
  id: appIntroHelpId,
  cardFactory: createIntroductionCards,
};
