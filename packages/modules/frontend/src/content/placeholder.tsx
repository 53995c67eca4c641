import { contentActions, libraryDownloadStateSelector } from '@ql/state/content';
import { isNetworkConnectedSelector } from '@ql/state/sign-in';
import type { RootState } from '@ql/state/store';
import { useNavigation } from '@react-navigation/native';
import type { ComponentProps, ReactNode } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { routing } from '../navigation';
import { styled } from '../theme';
import {
  CentredText,
  CentredTitle,
  ContentLink,
  LiveRegion,
  NavButton,
  ScrollView,
  Stack,
  ThemedActivityIndicator,
  type ButtonType,
} from '../widgets';

export const Middle = styled(LiveRegion, { flexGrow: 1, justifyContent: 'center' }, (_, theme) => ({
  padding: theme.layout.screenPadding,
}));

/** Fills the screen; its text is read out too. */
export const Placeholder = (inputs: ComponentProps<typeof Middle>) => (
  <ScrollView contentContainerStyle={{ flexGrow: 1 }}>
    <Middle {...inputs} />
  </ScrollView>
);

interface DownloadFailureInputs {
  readonly title: string;
  readonly onRetry: () => void;
  readonly Button?: ButtonType | undefined;
}

export function DownloadFailure({ title, onRetry, Button = NavButton }: DownloadFailureInputs) {
  const navigation = useNavigation();
  return (
    <Stack>
      <CentredTitle role="heading">{title}</CentredTitle>
      <CentredText>
        Please check your internet connection and try again. If the issue persists, please{' '}
        <ContentLink
          role="link"
          onPress={() => routing(navigation).push('Common_ContactTechSupport')}
        >
          contact support
        </ContentLink>
        .
      </CentredText>
      <Button title="Try again" onPress={onRetry} />
    </Stack>
  );
}

interface OnceDownloadedInputs {
  /** Without it the whole library is meant. */
  readonly packageId?: string;
  readonly downloading: string;
  readonly offline: string;
  readonly failed: string;
  readonly RetryButton?: ButtonType;
  /** Holds the words. */
  readonly Frame?: typeof Placeholder | typeof Middle;
  readonly children?: ReactNode;
}

/** Shows its content when all has arrived. Before that it says what is missing, and why. */
export function OnceDownloaded({
  packageId,
  downloading,
  offline,
  failed,
  RetryButton,
  Frame = Placeholder,
  children,
}: OnceDownloadedInputs) {
  const dispatch = useDispatch();
  const state = useSelector((root: RootState) => libraryDownloadStateSelector(root, packageId));
  const isConnected = useSelector(isNetworkConnectedSelector);
  if (state === 'downloaded') return children;
  if (state === 'failed') {
    const retry = () => dispatch(contentActions.redownloadFailedPackages());
    return (
      <Frame text={failed}>
        <DownloadFailure title={failed} onRetry={retry} Button={RetryButton} />
      </Frame>
    );
  }
  return (
    <Frame text={isConnected ? downloading : offline}>
      {isConnected ? (
        <ThemedActivityIndicator size="large" text={downloading} />
      ) : (
        <Stack>
          <CentredText>{offline}</CentredText>
          <CentredText>Please check your internet connection and try again.</CentredText>
        </Stack>
      )}
    </Frame>
  );
}

interface ContentPlaceholderInputs {
  readonly subject: 'article' | 'content';
  readonly packageId: string;
}

/** In place of an article or a collection that isn't there. */
export const ContentPlaceholder = ({ subject, packageId }: ContentPlaceholderInputs) => (
  <OnceDownloaded
    packageId={packageId}
    downloading="Downloading content"
    offline={`The ${subject} cannot be downloaded.`}
    failed={`Whoops... There was a problem downloading the ${subject}.`}
  >
    <Placeholder text={`No ${subject} found`}>
      <CentredText>{`No ${subject} found`}</CentredText>
    </Placeholder>
  </OnceDownloaded>
);
