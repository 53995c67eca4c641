import { normaliseSearchTerm } from '@ql/application/medication';
import { describeDosagesAndRoutes, type MatchedMedicinalProductAlias } from '@ql/domain/medication';
import { medicationActions, type MedicationSearch } from '@ql/state/medication';
import type { RootState } from '@ql/state/store';
import { useEffect, useRef, useState, type ComponentRef } from 'react';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { IconArrowBulletNext, IconCross, IconSearch } from '../drawings';
import { routing, useArrival, type ScreenProps } from '../navigation';
import { styled, useTheme } from '../theme';
import {
  AboveKeyboard,
  BodyText,
  CardTitle,
  FlatListWithFade,
  LiveRegion,
  PageContents,
  Text,
  TextField,
  ThemedPressable,
  ThemedPressableListItem,
} from '../widgets';
import { DisclaimerView } from './disclaimers';
import { ProductIcon } from './form-icon';

const Field = styled(View, { justifyContent: 'center' }, (_, { layout }) => ({
  margin: layout.screenPadding,
}));

const FieldEnd = styled(View, { position: 'absolute', right: 15 });

const Row = styled(View, { flexDirection: 'row', alignItems: 'center' }, (_, { primitives }) => ({
  gap: primitives.spacing.default,
  padding: primitives.spacing.default,
}));

const Details = styled(Text, {}, (_, { text, primitives }) => ({
  ...primitives.font.size.small,
  color: text.defaultColor,
}));

interface ResultInputs {
  readonly result: MatchedMedicinalProductAlias;
  readonly onPress: () => void;
}

function Result({ result: { name, medicinalProduct }, onPress }: ResultInputs) {
  const { defaultColor } = useTheme().text;
  return (
    <ThemedPressableListItem onPress={onPress}>
      <Row>
        <ProductIcon product={medicinalProduct} />
        <View style={{ flex: 1 }}>
          <CardTitle>{name}</CardTitle>
          <Details>{describeDosagesAndRoutes(medicinalProduct)}</Details>
        </View>
        <IconArrowBulletNext width={12} height={12} fill={defaultColor} />
      </Row>
    </ThemedPressableListItem>
  );
}

interface SearchInputs {
  readonly search: MedicationSearch | undefined;
  readonly find: (term: string) => void;
  readonly choose: (result: MatchedMedicinalProductAlias) => void;
}

function SearchView({ search, find, choose }: SearchInputs) {
  const [text, setText] = useState('');
  const requested = useRef<string>(undefined);
  const field = useRef<ComponentRef<typeof TextField>>(null);
  const nothingFound = search?.searchTerm
    ? `No products found for search term '${search.searchTerm}'`
    : undefined;

  function change(changed: string) {
    setText(changed);
    const term = normaliseSearchTerm(changed);
    if (term === requested.current) return;
    requested.current = term;
    find(term);
  }

  useArrival(() => {
    const { current: term = '' } = requested;
    // Another tab may have searched meanwhile.
    if (term !== (search?.searchTerm ?? '')) find(term);
  });

  return (
    <AboveKeyboard>
      <Field>
        <TextField
          ref={field}
          placeholder="Medication name"
          value={text}
          onChangeText={change}
          autoCorrect={false}
          autoCapitalize="none"
          returnKeyType="done"
          style={{ paddingRight: 45 }}
        />
        <FieldEnd>
          {normaliseSearchTerm(text) ? (
            <ThemedPressable
              accessibilityLabel="Clear search"
              hitSlop={15}
              onPress={() => {
                change('');
                field.current?.focus();
              }}
            >
              <IconCross width={15} height={15} />
            </ThemedPressable>
          ) : (
            <IconSearch width={20} height={20} />
          )}
        </FieldEnd>
      </Field>
      <FlatListWithFade
        data={search?.results}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <Result result={item} onPress={() => choose(item)} />}
        keyboardShouldPersistTaps="handled"
        ListEmptyComponent={
          <PageContents>
            <LiveRegion text={nothingFound}>
              <BodyText>{nothingFound ?? 'Search for your medication'}</BodyText>
            </LiveRegion>
          </PageContents>
        }
      />
    </AboveKeyboard>
  );
}

export function MedicationSearchScreen({ navigation, route }: ScreenProps<'Medication_Search'>) {
  const dispatch = useDispatch();
  const { medicationSearch, disclaimerUnderstood } = useSelector(
    (state: RootState) => state.medication,
  );
  useEffect(() => void dispatch(medicationActions.clearMedicationSearchResults()), [dispatch]);

  if (!disclaimerUnderstood) {
    return (
      <DisclaimerView
        onDisclaimerUnderstood={() => dispatch(medicationActions.disclaimerUnderstood())}
      />
    );
  }
  return (
    <SearchView
      search={medicationSearch}
      find={(term) => dispatch(medicationActions.searchMedication.request(term))}
      choose={({ id }) =>
        routing(navigation).push('Medication_AddEditAdministration', {
          ...route.params,
          searchResultId: id,
        })
      }
    />
  );
}
