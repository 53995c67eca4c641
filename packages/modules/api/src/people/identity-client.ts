import type { User } from '@ql/domain/people';
import type { AssignedProduct, ProductOptions } from '@ql/domain/products';
import type { QuarroJWT } from '@ql/domain/sign-in';

import { readAssignedProducts } from '../products';
import {
  AbstractQLPlatformApiClient,
  getMandatoryValueFromJson,
  linkedResource,
  onPatientApi,
  path,
  record,
} from '../requests';
import { findPeople, readUser } from './identity-document';

export interface UserWithAssignedProductsAndOptions {
  readonly user: User;
  readonly assignedProducts: readonly AssignedProduct[];
  readonly options: ProductOptions;
}

export class QLPlatformIdentityApiClient extends AbstractQLPlatformApiClient {
  readonly getUserWithAssignedProductsAndOptions = async (
    token: QuarroJWT,
    applicationVersion: string,
    signal?: AbortSignal,
  ): Promise<UserWithAssignedProductsAndOptions> => {
    const { body } = await this.sendGetRequest(
      token,
      path`/identity?embed=person,cares-for,carer,clinic,assigned-products`,
      { signal },
    );
    const document = getMandatoryValueFromJson({ json: body, path: '$', kind: record });
    const people = findPeople(document);
    const products = linkedResource(document, people.patient, 'assigned-products');
    return {
      user: readUser(document, people, token, applicationVersion),
      ...readAssignedProducts(products, this.surroundings.platformIdentifier),
    };
  };
}

export const qlPlatformIdentityApiClientFactory = onPatientApi(QLPlatformIdentityApiClient);
