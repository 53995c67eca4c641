import type { QuarroJWT } from '@ql/domain/sign-in';

import { readAssignedProducts } from '../products';
import {
  getMandatoryValueFromJson,
  linkedResource,
  path,
  record,
  type PlatformClient,
} from '../requests';
import { findPeople, readUser } from './identity-document';

export const peopleClient = ({ read }: PlatformClient, platformIdentifier: string) => ({
  getUserWithAssignedProductsAndOptions: async (
    token: QuarroJWT,
    applicationVersion: string,
    signal?: AbortSignal,
  ) => {
    const { body } = await read(
      token,
      path`/identity?embed=person,cares-for,carer,clinic,assigned-products`,
      { signal },
    );
    const document = getMandatoryValueFromJson({ json: body, path: '$', kind: record });
    const people = findPeople(document);
    const products = linkedResource(document, people.patient, 'assigned-products');
    return {
      user: readUser(document, people, token, applicationVersion),
      ...readAssignedProducts(products, platformIdentifier),
    };
  },
});
