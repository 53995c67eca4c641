import {
  contentActions,
  libraryDownloadStateSelector,
  type LibraryDownloadState,
} from '@ql/state/content';
import { isNetworkConnectedSelector } from '@ql/state/sign-in';
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { routing } from '../navigation';
import { styled } from '../theme';
import {
  ContentLink,
  LiveRegion,
  NavButton,
  Text,
  ThemedActivityIndicator,
  type ButtonType,
} from '../widgets';

const Page = styled(LiveRegion, { flexGrow: 1, justifyContent: 'center' }, (_, theme) => ({
  padding: theme.layout.screenPadding,
}));

const Lines = styled(View, {}, (_, { primitives }) => ({ gap: primitives.spacing.default }));

const Title = styled(Text, { textAlign: 'center' }, (_, { text, primitives: { font } }) => ({
  ...font.size.large,
  ...font.weight.bold,
  color: text.defaultColor,
}));

const Line = styled(Text, { textAlign: 'center' }, (_, { text, primitives }) => ({
  ...primitives.font.size.default,
  color: text.defaultColor,
}));

interface DownloadFailureInputs {
  readonly title: string;
  readonly onRetry: () => void;
  readonly Button?: ButtonType;
}

export function DownloadFailure({ title, onRetry, Button = NavButton }: DownloadFailureInputs) {
  const navigation = useNavigation();
  return (
    <Lines>
      <Title role="heading">{title}</Title>
      <Line>
        Please check your internet connection and try again. If the issue persists, please{' '}
        <ContentLink onPress={() => routing(navigation).push('Common_ContactTechSupport')}>
          contact support
        </ContentLink>
        .
      </Line>
      <Button title="Try again" onPress={onRetry} />
    </Lines>
  );
}

function reasonOf(subject: string, state: LibraryDownloadState, isConnected: boolean): string {
  if (state === 'failed') return `Whoops... There was a problem downloading the ${subject}.`;
  if (state === 'downloaded') return `No ${subject} found`;
  return isConnected ? 'Downloading content' : `The ${subject} cannot be downloaded.`;
}

/** Fills a screen whose article or collection isn't there, and says why. */
export function ContentPlaceholder({ subject }: { readonly subject: 'article' | 'content' }) {
  const dispatch = useDispatch();
  const state = useSelector(libraryDownloadStateSelector);
  const isConnected = useSelector(isNetworkConnectedSelector);
  const isOnItsWay = state === 'pending' || state === 'downloading';
  const reason = reasonOf(subject, state, isConnected);
  if (state === 'failed') {
    const retry = () => dispatch(contentActions.redownloadFailedPackages());
    return (
      <Page text={reason}>
        <DownloadFailure title={reason} onRetry={retry} />
      </Page>
    );
  }
  return (
    <Page text={reason}>
      {isOnItsWay && isConnected ? (
        <ThemedActivityIndicator size="large" text={reason} />
      ) : (
        <Lines>
          <Line>{reason}</Line>
          {isOnItsWay && <Line>Please check your internet connection and try again.</Line>}
        </Lines>
      )}
    </Page>
  );
}
