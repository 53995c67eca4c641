import { throwIfUndefined } from '@ql/core/errors';
import { toCommaSeperatedString } from '@ql/core/formatting';
import type { AssignedProduct } from '@ql/domain/products';
import type { RootState } from '@ql/state/store';
import { userActions, userSelector } from '@ql/state/user';
import { useDispatch, useSelector } from 'react-redux';

import { useTheme } from '../theme';
import { ConnectedClinicLogo } from './clinic-logo';
import { NoticeHeading, NoticePage, NoticeText } from './notice-page';

function productsText(products: readonly AssignedProduct[]): string | undefined {
  const names = products.filter(({ hidden }) => !hidden).map(({ name }) => `<i>${name}</i>`);
  if (names.length === 0) return undefined;
  return `<b>Your app is set up for:</b>\n ${toCommaSeperatedString(names)}.`;
}

export function ConnectedWelcomeScreen() {
  const { welcome } = useTheme();
  const dispatch = useDispatch();
  const user = throwIfUndefined(
    useSelector(userSelector) ?? undefined,
    'User or patient cannot be undefined when displaying the welcome page',
  );
  const products = productsText(useSelector(({ common }: RootState) => common.assignedProducts));
  const appName = useSelector(({ appInfo }: RootState) => appInfo.name);
  return (
    <NoticePage
      button="Continue"
      onAcknowledge={(when) => dispatch(userActions.acknowledgeWelcomeNotice.request(when))}
    >
      <NoticeHeading style={{ color: welcome.userWelcomeColor }}>
        Welcome {user.preferredName}
      </NoticeHeading>
      <NoticeText>
        {user.patient.clinic.domain === 'ORTHOPAEDIC'
          ? `You are now connected to ${appName} and data will be shared with nominated carers as requested through the app`
          : 'You are now connected. Your condition tracking information will be shared with your clinic:'}
      </NoticeText>
      <ConnectedClinicLogo />
      {products && <NoticeText>{products}</NoticeText>}
    </NoticePage>
  );
}
