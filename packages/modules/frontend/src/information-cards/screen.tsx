import { commonActions } from '@ql/state/products';
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { routing, type ScreenProps } from '../navigation';
import { useTheme } from '../theme';
import { ModalSafeAreaSpacer } from '../widgets';
import { InformationCardsCarousel } from './carousel';
import { helpWithId } from './registry';

// Some sets are made anew for each state.
const options = { devModeChecks: { stabilityCheck: 'never' } } as const;

export function InformationCardScreen({
  navigation,
  route,
}: ScreenProps<'Common_InformationCard'>) {
  const dispatch = useDispatch();
  const { informationScreenBackgroundColor } = useTheme().informationScreen;
  const id = route.params.informationCardConfigId;
  const cards = useSelector(helpWithId(id).cardFactory, options);

  useEffect(() => {
    navigation.setOptions({ headerStyle: { backgroundColor: informationScreenBackgroundColor } });
  }, [navigation, informationScreenBackgroundColor]);

  return (
    <>
      <InformationCardsCarousel
        cards={cards}
        onOpened={() => dispatch(commonActions.informationScreenOpened(id))}
        onClosed={(allCardsRead, closedOnCard) =>
          dispatch(commonActions.informationScreenClosed({ id, closedOnCard, allCardsRead }))
        }
        onClose={() => routing(navigation).goBack()}
      />
      <ModalSafeAreaSpacer />
    </>
  );
}
