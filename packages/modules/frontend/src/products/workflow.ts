import { newProductsNotificationScheduleId } from '@ql/application/products';
import { answerPreparation } from '@ql/application/workflows';
import { analyticsActions } from '@ql/state/analytics';
import type { PayloadAction } from '@ql/state/kit';
import { assignmentChanged, commonActions, type AssignmentWithNews } from '@ql/state/products';
import { put, takeEvery, takeLatest } from 'typed-redux-saga';

import { todayCardActions } from '../today';
import { newProductTodayCard, newProductTodayCardIdentifier } from './new-products-card';

const removeCard = () => put(todayCardActions.removeCards([newProductTodayCardIdentifier]));

function* updateTodayCard({ payload }: PayloadAction<AssignmentWithNews>) {
  const { assignedProducts, newProducts } = payload;
  const names = newProducts.flatMap((newId) => {
    const product = assignedProducts.find(({ id }) => id === newId);
    return product && !product.hidden ? product.name : [];
  });
  if (names.length === 0) yield* removeCard();
  else yield* put(todayCardActions.addCards([newProductTodayCard(names)]));
}

/** Tells of new products, and analytics of the information cards. */
export function* commonFrontendSaga() {
  yield* answerPreparation('CommonFrontendSaga', (ids) =>
    ids.filter((id) => id === newProductsNotificationScheduleId),
  );
  yield* takeLatest(assignmentChanged, updateTodayCard);
  yield* takeLatest(commonActions.clearNewProducts.success, removeCard);

  yield* takeEvery(commonActions.informationScreenOpened, function* ({ payload: id }) {
    const event = { name: 'common_InformationModalOpened', parameters: { id } };
    yield* put(analyticsActions.logEvent.request(event));
  });
  yield* takeEvery(commonActions.informationScreenClosed, function* ({ payload }) {
    const { id, closedOnCard, allCardsRead } = payload;
    yield* put(
      analyticsActions.logEvent.request({
        name: 'common_InformationModalClosed',
        parameters: {
          modal_title: id,
          closed_on_card: closedOnCard,
          all_cards_read: allCardsRead,
        },
      }),
    );
  });
}
