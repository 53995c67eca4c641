import {
  PRIVACY_POLICY,
  withoutScheme,
  type Block,
  type DocumentSection,
  type TermsAndConditions,
} from '@ql/frontend/account';

import { operator } from './operator.json';

const APPLE_TERMS = 'https://www.apple.com/legal/internet-services/itunes/';
const GOOGLE_PLAY_TERMS = 'https://play.google.com/about/developer-distribution-agreement.html';
const ANDROID_ENTERPRISE_TERMS = 'https://www.android.com/enterprise/terms/';

const { legalName, companyNumber, website } = operator;
const address = operator.address.join(', ');

const clause = (heading: string, ...blocks: readonly Block[]): DocumentSection => ({
  heading,
  blocks: [blocks],
});

export const termsAndConditions = (
  appName: string,
  supportEmailAddress: string,
): TermsAndConditions => ({
  title: 'End-user licence agreement',
  preamble: [
    `This end-user licence agreement (the <b>agreement</b> or <b>EULA</b>) is made between <b>${legalName}</b>, whose registered office is at ${address} and whose company number is ${companyNumber} (<b>Quenlow</b>, <b>we</b> or <b>us</b>), and the person who accepts it (the <b>user</b> or <b>you</b>).`,
    'We are the licensor and you are the licensee of the application, for the permitted purpose.',
    'The software and its documentation are licensed to you, not sold.',
  ],
  warning: 'PLEASE READ THIS AGREEMENT CAREFULLY, AS IT FORMS A CONTRACT BETWEEN QUENLOW AND YOU.',
  clauses: [
    clause(
      '1 DEFINITIONS AND INTERPRETATION',
      '1.1 In this agreement these words have these meanings:',
      '<b>Aggregated data</b>: data about many users together, from which no person can be recognised.',
      '<b>Anonymised clinician data</b>: data about how clinicians use the services, from which no clinician can be recognised.',
      '<b>Anonymised user data</b>: data that users enter or that arises when they use the services, from which no user can be recognised.',
      `<b>Application</b>: the mobile application ${appName}, with its content, documentation and updates.`,
      '<b>Intellectual property rights</b>: patents, copyright, trade marks, rights in designs, databases and confidential information, and all similar rights anywhere in the world.',
      '<b>Medical device laws</b>: the Medical Devices Regulations 2002 and all other laws on medical devices that apply to the application.',
      '<b>Permitted purpose</b>: to record and follow your own health, or that of somebody you care for, and to share it with the healthcare provider.',
      '<b>Services</b>: what we provide to you through the application and the website.',
      `<b>Usage rules</b>: the rules of the shop from which you have the application: those of Apple's media services ([here](${APPLE_TERMS})), the Google Play distribution agreement ([here](${GOOGLE_PLAY_TERMS})) and the Android Enterprise terms ([here](${ANDROID_ENTERPRISE_TERMS})).`,
      `<b>Website</b>: [${withoutScheme(website)}](${website}).`,
    ),
    clause(
      '2 LICENCE AND RESTRICTIONS',
      '2.1 We grant you a licence to use the application for the permitted purpose. It is personal to you, is not exclusive and cannot be transferred.',
      '2.2 You may install the application on any device that you own or control, as far as the usage rules allow.',
      '2.3 You may not rent, lease, lend, sell or pass on the application.',
      '2.4 You may not copy, change or take apart the application, or try to find its source code, except where the law allows it.',
      '2.5 You may not use the application for any unlawful purpose, or in a way that could harm it or other users.',
      '2.6 This agreement also covers updates of the application, unless they come with terms of their own.',
      '2.7 All rights that this agreement does not expressly grant remain with us.',
    ),
    clause(
      '3 OUR RIGHTS',
      '3.1 If your use of the application infringes the rights of others or breaks the law, we may:',
      [
        '3.1.1 stop your access to the services, for a time or for good;',
        '3.1.2 remove what you have entered, as far as the law allows;',
        '3.1.3 pass on to the authorities what they need in order to act.',
      ],
    ),
    clause(
      "4 THE USER'S OBLIGATIONS AND RIGHTS",
      '4.1 You agree to enter correct information and to keep it up to date.',
      '4.2 You agree to keep your password secret, and to tell us at once if you believe that somebody else knows it.',
      '4.3 The application does not replace the advice of a healthcare professional. If you feel unwell, please contact one. In an emergency call 999.',
      '4.4 You may stop using the application at any time. Nothing in this agreement limits the rights that the law gives you as a consumer.',
    ),
    clause(
      '5 DIGITAL RIGHTS MANAGEMENT',
      '5.1 The application may contain technology that protects its content from being copied.',
      '5.2 You agree not to remove or avoid that technology.',
      '5.3 We may change that technology at any time, for example with an update.',
    ),
    clause(
      '6 INTELLECTUAL PROPERTY AND TECHNICAL DATA',
      '6.1 All intellectual property rights in the application belong to us or to those who have licensed them to us.',
      '6.2 What you enter remains yours. You allow us to use it as far as is needed to provide the services.',
      '6.3 We may collect technical data about your device and the application, in order to provide updates and support and to improve the services.',
    ),
    clause(
      '7 OTHER SITES AND MATERIALS',
      '7.1 The application may contain links to websites and materials of other parties.',
      '7.2 We do not check them, and are not responsible for them.',
      '7.3 A link does not mean that we recommend what it leads to.',
      '7.4 Those parties may have terms and privacy policies of their own. Please read them.',
      '7.5 You use such websites and materials at your own risk.',
      '7.6 We may remove a link at any time.',
    ),
    clause(
      '8 WARRANTIES',
      '8.1 We provide the application with reasonable care and skill.',
      '8.2 The application is a medical device. We make and maintain it as the medical device laws require.',
      '8.3 We do not promise that the application will always be available or free from errors.',
      '8.4 We may have to interrupt the services for maintenance. Where we can, we will tell you beforehand.',
      '8.5 How much the application can help depends on the accuracy of what you enter.',
      '8.6 We do not promise that the application works on every device. The supported devices are listed on our website.',
      '8.7 Your clinic may not see what you enter at once. Please do not rely on the application for anything urgent.',
      '8.8 If the application is faulty, you have the rights that the law gives you.',
    ),
    clause(
      '9 YOUR PRIVACY AND AGGREGATED DATA',
      '9.1 Your privacy is important to us.',
      `9.2 How we use your personal data is explained in [our privacy policy](${PRIVACY_POLICY}).`,
      '9.3 We may create aggregated data, anonymised clinician data and anonymised user data.',
      '9.4 We may use such data to improve the services, for research and to report on how the services are used.',
      '9.5 Nobody can be recognised from such data, and we never try to.',
    ),
    clause(
      '10 TERMINATION',
      '10.1 This agreement ends:',
      [
        '10.1.1 when you delete the application and your account;',
        '10.1.2 when your healthcare provider no longer offers you the services;',
        '10.1.3 when you seriously break this agreement and we tell you that it has ended;',
        '10.1.4 when we stop providing the services, of which we will give you reasonable notice.',
      ],
      '10.2 When this agreement ends:',
      [
        '10.2.1 you must stop using the application and delete it from your devices;',
        '10.2.2 we keep or delete your data as our privacy policy says.',
      ],
    ),
    clause(
      '11 LIABILITY',
      '11.1 Nothing in this agreement limits our liability for death or injury caused by our negligence, for fraud, or for anything else for which the law does not allow it to be limited.',
      '11.2 We are responsible for loss that is a foreseeable result of our breaking this agreement or failing to use reasonable care and skill.',
      '11.3 We are not responsible for loss that neither you nor we could foresee when you accepted this agreement.',
      '11.4 The application is for private use. We are not responsible for any loss of business.',
      '11.5 We are not responsible for what is caused by events beyond our control.',
      '11.6 The decisions about your treatment are made by you and your healthcare professionals, who remain responsible for them.',
    ),
    clause(
      '12 PERSONS WHO ARE NOT PARTIES',
      '12.1 This agreement is between you and us. The shop from which you have the application may rely on the usage rules. Nobody else has rights under this agreement.',
    ),
    clause(
      '13 TRANSFER AND SUB-CONTRACTING',
      '13.1 We may transfer our rights and obligations to another company, if this does not affect your rights. You may not transfer yours.',
      '13.2 We may ask other companies to provide parts of the services. We remain responsible for them.',
    ),
    clause(
      '14 SEVERANCE',
      '14.1 If a court finds that a part of this agreement is not valid, the rest remains in force.',
    ),
    clause('15 NOTICES', '15.1 Notices under this agreement are sent in these ways:', [
      `15.1.1 <i>To us by post</i> - ${legalName}, ${address}`,
      `15.1.2 <i>To us by email</i> - [${supportEmailAddress}](mailto:${supportEmailAddress})`,
      '15.1.3 <i>To you by email</i> - the address with which you have registered',
    ]),
    clause(
      '16 CONTRACTS (RIGHTS OF THIRD PARTIES) ACT 1999',
      '16.1 A person who is not a party to this agreement has no right under this act to enforce any of its terms.',
    ),
    clause(
      '17 GOVERNING LAW AND JURISDICTION',
      '17.1 This agreement is governed by the law of England and Wales. You can bring a claim in the courts of the part of the United Kingdom in which you live.',
    ),
  ],
});
