import { openOutside } from '@ql/application/links';
import { mailTo } from '@ql/application/support';
import { reportThrown } from '@ql/core/reporting';
import { Fragment } from 'react';

import { ContentIndent, ContentSubHeader } from '../../widgets';
import { useDescribedApp } from '../described-app';
import { LinkedParagraph } from './linked-paragraph';

/** A paragraph, or a group of blocks that is set in. */
export type Block = string | readonly Block[];

export interface DocumentSection {
  readonly heading: string;
  readonly blocks: readonly Block[];
}

/** What changes in a document, and where its links lead: e-mails name the document. */
export function useDocument(title: string) {
  const { appInfo, deviceInfo, support } = useDescribedApp();
  const { name, version } = appInfo;
  const subject = `Re: ${title} - ${name} - ${version} - ${deviceInfo.os.name}`;
  return {
    appName: name,
    supportEmailAddress: support.supportEmailAddress,
    openLink: (target: string) => {
      if (!target.startsWith('mailto:')) openOutside(target);
      else mailTo(target.slice('mailto:'.length), subject).catch(reportThrown);
    },
  };
}

interface BlocksInputs {
  readonly blocks: readonly Block[];
  readonly openLink: (target: string) => void;
}

export const Blocks = ({ blocks, openLink }: BlocksInputs) =>
  blocks.map((block, place) =>
    typeof block === 'string' ? (
      <LinkedParagraph key={place} openLink={openLink}>
        {block}
      </LinkedParagraph>
    ) : (
      <ContentIndent key={place}>
        <Blocks blocks={block} openLink={openLink} />
      </ContentIndent>
    ),
  );

interface DocumentSectionsInputs extends Pick<BlocksInputs, 'openLink'> {
  readonly sections: readonly DocumentSection[];
}

export const DocumentSections = ({ sections, openLink }: DocumentSectionsInputs) =>
  sections.map(({ heading, blocks }) => (
    <Fragment key={heading}>
      <ContentSubHeader role="heading">{heading}</ContentSubHeader>
      <Blocks blocks={blocks} openLink={openLink} />
    </Fragment>
  ));
