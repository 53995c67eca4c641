import { openOutside } from '@ql/application/links';
import type { AssignedProduct } from '@ql/domain/products';
import { device } from '@ql/platform/device';
import { appSupportInfoSelector } from '@ql/state/app-info';
import { assignedProductsSelector, commonActions } from '@ql/state/products';
import type { RootState } from '@ql/state/store';
import { useEffect } from 'react';
import { View } from 'react-native';
import { useSelector, useStore } from 'react-redux';

import { styled } from '../theme';
import { BasicText, defaultDropShadow, Text, ThemedPressable } from '../widgets';
import { required } from './required';

const Introduction = styled(BasicText, {}, (_, { primitives: { spacing } }) => ({
  marginTop: spacing.small,
  marginBottom: spacing.large,
}));

const Card = styled(View, defaultDropShadow, (_, { primitives }) => ({
  marginBottom: primitives.spacing.default,
  borderRadius: primitives.corners.default,
  backgroundColor: primitives.colors.white,
}));

const CardArea = styled(ThemedPressable, { overflow: 'hidden' }, (_, { primitives }) => ({
  padding: primitives.spacing.default,
  borderRadius: primitives.corners.default,
}));

const Heading = styled(View, { flexDirection: 'row', alignItems: 'flex-start' }, (_, theme) => ({
  marginBottom: theme.primitives.spacing.smaller,
}));

const Name = styled(Text, { flex: 1 }, (_, { text, primitives }) => ({
  ...primitives.font.size.large,
  ...primitives.font.weight.semibold,
  color: text.defaultColor,
  marginRight: primitives.spacing.small,
}));

const FindOutMore = styled(Text, {}, (_, { text, primitives }) => ({
  ...primitives.font.size.small,
  color: text.linkColor,
}));

const Badge = styled(View, {}, (_, { whatsNew, primitives: { corners, spacing } }) => ({
  paddingVertical: spacing.smaller,
  paddingHorizontal: spacing.small,
  borderRadius: corners.largest,
  backgroundColor: whatsNew.whatsNewBadgeBackgroundColor,
}));

const BadgeText = styled(Text, {}, (_, { whatsNew, primitives: { font } }) => ({
  ...font.size.smaller,
  ...font.weight.semibold,
  color: whatsNew.whatsNewBadgeTextColor,
}));

interface ProductInputs {
  readonly product: AssignedProduct;
  readonly isNew: boolean;
  readonly onPress: () => void;
}

const Product = ({ product, isNew, onPress }: ProductInputs) => (
  <Card>
    <CardArea role="link" onPress={onPress}>
      <Heading>
        <Name>{product.name}</Name>
        {isNew && (
          <Badge>
            <BadgeText>New</BadgeText>
          </Badge>
        )}
      </Heading>
      <FindOutMore>find out more</FindOutMore>
    </CardArea>
  </Card>
);

const informationAbout = (productId: string, template: string) =>
  template
    .replace('%APP_ID%', () => encodeURIComponent(device.bundleId))
    .replace('%PRODUCT_ID%', () => encodeURIComponent(productId));

/** What was new is no news any more once this has been seen and closed. */
function useSeenProducts() {
  const store = useStore<RootState>();
  useEffect(
    () => () => {
      if (store.getState().common.newProducts.length === 0) return;
      store.dispatch(commonActions.clearNewProducts.request());
    },
    [store],
  );
}

export function AssignedProducts() {
  const products = useSelector(assignedProductsSelector).filter(({ hidden }) => !hidden);
  const newProducts = useSelector(({ common }: RootState) => common.newProducts);
  const support = required(useSelector(appSupportInfoSelector), 'Missing support info');
  useSeenProducts();
  if (products.length === 0) return null;
  return (
    <>
      <Introduction>
        To help monitor your medical condition your clinic has given you access to:
      </Introduction>
      {products.map((product) => (
        <Product
          key={product.id}
          product={product}
          isNew={newProducts.includes(product.id)}
          onPress={() =>
            openOutside(informationAbout(product.id, support.productInformationUrlTemplate))
          }
        />
      ))}
    </>
  );
}
