import { ContentSubHeader, PageContents, ScrollViewWithFade } from '../widgets';
import { useDescribedApp } from './described-app';
import { legalInformation, withoutScheme } from './legal/legal-information';
import { LinkedParagraph } from './legal/linked-paragraph';
import { SoftwareInformation } from './software-information';

export function AboutAppScreen() {
  const { name } = useDescribedApp().appInfo;
  const { website, pinchlyWebsite, dataProtectionOfficer, clinicalSafetyOfficer } =
    legalInformation().operator;
  return (
    <ScrollViewWithFade>
      <PageContents>
        <ContentSubHeader role="heading">The aim of the app</ContentSubHeader>
        <LinkedParagraph>
          {`${name} keeps an ongoing record of your condition. It helps you to manage your condition between appointments, and helps your healthcare professionals to support you in the best way.`}
        </LinkedParagraph>
        <LinkedParagraph>
          The app may help to show where a treatment plan is not effective, so that your clinician
          can review and update it.
        </LinkedParagraph>
        <LinkedParagraph>
          How much the app helps depends on the accuracy of what you enter, which your clinician
          reviews.
        </LinkedParagraph>
        <LinkedParagraph>
          The app also tells you about your condition and how people manage it. It has tools to
          track your medication and progress, and a library of articles and films.
        </LinkedParagraph>
        <ContentSubHeader role="heading">Who's behind the app</ContentSubHeader>
        <LinkedParagraph>
          {`We developed ${name} with NHS clinicians, as part of our platform for remote care and rehabilitation.`}
        </LinkedParagraph>
        <LinkedParagraph>
          {`The platform covers a wide range of conditions, from bowel, bladder and pelvic health (together with [Pinchly](${pinchlyWebsite})) to arthritis, cancer and breathing problems. It is used in gastroenterology, urology, gynaecology, rheumatology, orthopaedics, oncology and respiratory medicine.`}
        </LinkedParagraph>
        <LinkedParagraph>
          Our vision is that any clinician can assess, treat and support their patients remotely,
          whatever the condition.
        </LinkedParagraph>
        <LinkedParagraph>
          {`${name} is designed and developed with clinicians and patients, and we keep asking the people who use it for feedback.`}
        </LinkedParagraph>
        <LinkedParagraph>
          {`Our data protection officer is ${dataProtectionOfficer.name}. Our clinical safety officer is ${clinicalSafetyOfficer}.`}
        </LinkedParagraph>
        <LinkedParagraph>
          {`Find out more about Quenlow and its upcoming products at [${withoutScheme(website)}](${website})`}
        </LinkedParagraph>
        <SoftwareInformation />
      </PageContents>
    </ScrollViewWithFade>
  );
}
