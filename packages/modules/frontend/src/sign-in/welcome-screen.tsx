import { toCommaSeperatedString } from '@ql/core/formatting';
import { patientClinicIsInOrthopaedicDomain } from '@ql/domain/people';
import type { AssignedProduct } from '@ql/domain/products';
import { appNameSelector } from '@ql/state/app-info';
import { assignedProductsSelector } from '@ql/state/products';
import { userActions } from '@ql/state/user';
import { useDispatch, useSelector } from 'react-redux';

import { useTheme } from '../theme';
import { ClinicLogo } from './clinic-logo';
import { NoticeHeading, NoticePage, NoticeText } from './notice-page';
import { useSignedInUser } from './signed-in-user';

function productsText(products: readonly AssignedProduct[]): string | undefined {
  const names = products.filter(({ hidden }) => !hidden).map(({ name }) => `<i>${name}</i>`);
  if (names.length === 0) return undefined;
  return `<b>Your app is set up for:</b>\n ${toCommaSeperatedString(names)}.`;
}

export function WelcomeScreen() {
  const { welcome, primitives } = useTheme();
  const dispatch = useDispatch();
  const { preferredName, patient } = useSignedInUser(
    'User or patient cannot be undefined when displaying the welcome page',
  );
  const products = productsText(useSelector(assignedProductsSelector));
  const appName = useSelector(appNameSelector);
  return (
    <NoticePage
      button="Continue"
      spaceBelowButton={primitives.spacing.default}
      shares={[2, 3]}
      backgroundColor="white"
      onAcknowledge={(when) => dispatch(userActions.acknowledgeWelcomeNotice.request(when))}
    >
      <NoticeHeading role="heading" style={{ color: welcome.userWelcomeColor }}>
        Welcome {preferredName}
      </NoticeHeading>
      <NoticeText>
        {patientClinicIsInOrthopaedicDomain(patient)
          ? `You are now connected to ${appName} and data will be shared with nominated carers as requested through the app`
          : 'You are now connected. Your condition tracking information will be shared with your clinic:'}
      </NoticeText>
      <ClinicLogo />
      {products && <NoticeText>{products}</NoticeText>}
    </NoticePage>
  );
}
