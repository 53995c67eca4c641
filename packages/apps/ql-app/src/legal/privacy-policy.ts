import { withoutScheme, type DocumentSection } from '@ql/frontend/account';

import { operator } from './operator.json';

const REGULATOR = 'https://ico.org.uk';
const RIGHTS = `${REGULATOR}/for-organisations/uk-gdpr-guidance-and-resources/individual-rights/individual-rights`;
const COMPLAINTS = `${REGULATOR}/make-a-complaint`;
const OPT_OUT = 'https://www.nhs.uk/your-nhs-data-matters';
const RESEARCH = 'https://www.hra.nhs.uk/information-about-patients';
const EXPLAINER = 'https://understandingpatientdata.org.uk';

const { legalName, companyNumber, address, dataProtectionOfficer: officer } = operator;

const mail = (to: string) => `[${to}](mailto:${to})`;
const shown = (page: string) => `[${withoutScheme(page)}](${page})`;

export const privacyPolicy = (supportEmailAddress: string): readonly DocumentSection[] => [
  {
    heading: 'WHO WE ARE AND WHAT WE DO',
    blocks: [
      `${legalName}, a company registered in England and Wales with the number ${companyNumber} and its registered office at ${address.join(', ')} (<b>Quenlow</b>, <b>we</b>, <b>us</b> or <b>our</b>), owns and runs the Quenlow platform.`,
      'We respect your privacy and protect your personal data. This policy tells you how we look after it, what your rights are and how the law protects you.',
      'We are the data controller of the personal data that we collect for purposes of our own. For the data that we hold on behalf of your healthcare provider we are its processor: your provider decides how that data is used, and has a privacy policy of its own.',
      'We have appointed a data protection officer, who answers questions about this policy and helps you to use your rights. You can reach our officer here:',
      [
        `• Legal name: ${legalName}`,
        `• Data protection officer: ${officer.name}`,
        `• Email: ${mail(officer.email)}`,
        `• Alternative email: ${mail(supportEmailAddress)}`,
        `• Postal address: ${address.join(', ')}`,
      ],
      'Your healthcare provider has a data protection officer too. Please ask your provider how to reach them about the data in your health records.',
      `We are registered with the Information Commissioner's Office under the number ${operator.dataProtectionRegistration}. You can read our entry in its register [here](${REGULATOR}/ESDWebPages/Entry/${operator.dataProtectionRegistration}).`,
      'This policy covers our website and our mobile application, which are together called the <b>platform</b>.',
      `This policy was last updated in January 2026. When it changes, we publish the new version [here](${operator.privacyPolicyPage}).`,
      `You have the right to know how your data is used. The regulator explains it in its guidance on [the right to be informed](${RIGHTS}/right-to-be-informed).`,
      `The platform is not meant for children who have no parent, guardian or carer to help them. If you believe that a child uses it alone, please tell us at ${mail(supportEmailAddress)}.`,
    ],
  },
  {
    heading: 'WHAT PERSONAL DATA WE COLLECT',
    blocks: [
      'Personal data is any information from which a person can be recognised. As a controller we may collect, use and store these kinds of it:',
      [
        '• <b>Identity data</b>: your name, date of birth, gender and user name.',
        '• <b>Contact data</b>: your address, email address and telephone numbers.',
        '• <b>Health data</b>: what you record about your condition, symptoms, medication and treatment.',
        '• <b>Financial data</b>: payment details, if you ever pay us for a service.',
        '• <b>Transaction data</b>: the services that you have had from us, and payments for them.',
        '• <b>Technical data</b>: the kind of your device, its system and language, its internet address and the version of the application.',
        '• <b>Profile data</b>: your preferences, your feedback and your answers to surveys.',
        '• <b>Usage data</b>: how you use the platform.',
        '• <b>Communications data</b>: which messages you would like to have from us, and how.',
      ],
      'Health data belongs to the special categories of personal data, which the law protects more strictly. We collect it only where it is needed for your care, or where you have agreed.',
      'What you record for your healthcare provider is processed on behalf of your provider, under a contract with it.',
      'If you do not give us data that we need to provide a service, we may not be able to provide that service. We will tell you if this is the case.',
      'Please keep your data correct: tell your clinic when your details change. We keep data only as far as it is needed for the purposes in this policy.',
    ],
  },
  {
    heading: 'HOW WE KEEP YOUR DATA SECURE',
    blocks: [
      'Your data is stored in the United Kingdom, in data centres that are certified for information security.',
      'It is encrypted when it is stored and when it travels between your device and the platform.',
      'Your account is protected by a password. Please choose one that you use nowhere else, and tell it to nobody.',
      'Only those of our staff who need your data for their work can see it, and they are bound to keep it confidential.',
      'Our staff keep no personal data of patients on their own mobile devices.',
      'We never copy your data to the devices of individual members of staff.',
      'We train our staff in data protection every year, and test our systems for weak points regularly.',
      'No way of sending data over the internet is completely secure. We do all that can reasonably be expected, but cannot rule out every risk.',
      'We have a procedure for data breaches. If one puts your rights at risk, we will tell you, your healthcare provider and the regulator, as the law demands.',
    ],
  },
  {
    heading: 'HOW WE COLLECT YOUR DATA',
    blocks: [
      'We collect data in these ways:',
      [
        '• <b>From you</b>, when you:',
        [
          'o register for the platform or sign in to it;',
          'o answer questionnaires, keep diaries or record measurements;',
          'o write to us, to our support team or to your clinic;',
          'o give us feedback or take part in a survey.',
        ],
        '• <b>From medical practitioners</b> who treat you and use the platform.',
        '• <b>From carers</b> whom you have allowed to use the platform for you.',
        '• <b>From academics</b> with whom we do research that you have agreed to.',
        '• <b>From other parties and public sources</b>, such as companies that analyse how our website is used.',
        '• <b>From providers of services</b>, such as those who handle payments, who give us contact, financial and transaction data.',
      ],
    ],
  },
  {
    heading: 'WHY WE USE YOUR DATA',
    blocks: [
      'We have assessed what our use of data means for the people whom it concerns, and review that assessment regularly.',
      'The law allows us to use personal data only for certain reasons, the lawful bases. These are ours:',
      [
        '• <b>Contract</b>: to provide the services that you have asked for.',
        '• <b>Consent</b>: where you have clearly agreed to a certain use.',
        '• <b>Legal obligation</b>: where the law requires it of us.',
        '• <b>Public task</b>: where it helps your healthcare provider to look after you.',
        '• <b>Legitimate interests</b>: where it serves our interests or those of others, and yours do not outweigh them.',
        'Our legitimate interests are:',
        [
          'o to keep the platform safe and working;',
          'o to understand how it is used, and to make it better;',
          'o to answer your questions.',
        ],
      ],
      'For health data the law asks for a further condition. We rely on this one:',
      ['• it is necessary for health or social care, under the responsibility of a professional.'],
      `You can read more about lawful bases [here](${REGULATOR}/for-organisations/uk-gdpr-guidance-and-resources/lawful-basis).`,
      'Where we rely on your consent, you can withdraw it at any time.',
    ],
  },
  {
    heading: 'WHO RECEIVES YOUR DATA',
    blocks: [
      'We never sell your data. We may share it with:',
      [
        '• your healthcare provider and the professionals who look after you;',
        '• the carers whom you have allowed to use the platform for you;',
        '• companies that host and maintain our systems for us;',
        '• companies that send messages and notifications for us;',
        '• our professional advisers, such as lawyers and auditors;',
        '• regulators and other authorities, where the law requires it;',
        '• a company that takes over our business, which must then keep to this policy.',
      ],
      'We do not send your data outside the United Kingdom and the European Economic Area, unless it is protected there as well as here.',
    ],
  },
  {
    heading: 'RESEARCH AND PLANNING',
    blocks: [
      'Data about patients is also useful beyond the care of one person. It can help to:',
      '• find better treatments;',
      '• prevent illness;',
      '• watch over the safety of treatments;',
      '• plan services;',
      '• improve the quality of care.',
      'Wherever possible, data that cannot be traced to you is used for this. Otherwise it is used only where the law allows it.',
      `In England you can choose whether your confidential patient information is used for research and planning. You can do so at ${shown(OPT_OUT)}.`,
      'On that page you can:',
      '• see what is meant by confidential patient information;',
      '• read when it is used for your own care, and when for research and planning;',
      '• find out how research and planning help;',
      '• understand who uses the data;',
      '• find out how your data is protected;',
      '• make or change your choice;',
      '• find the telephone number for those who would rather call;',
      '• read when your choice does not apply.',
      `You can read more about research with patient information at ${shown(RESEARCH)}.`,
      `How patient information is used, and why, is explained at ${shown(EXPLAINER)}.`,
      'You can change your mind about your choice at any time.',
      'At present we share no confidential patient information for purposes to which this choice applies.',
    ],
  },
  {
    heading: 'CHANGE OF PURPOSE',
    blocks: [
      'We use your data only for the purposes for which we collected it, unless another purpose is compatible with them.',
      'If we need it for an unrelated purpose, we will tell you, and explain what allows us to do so.',
      'We may use your data without your knowledge or consent where the law requires or allows this.',
    ],
  },
  {
    heading: 'HOW WE MAY COMMUNICATE WITH YOU',
    blocks: [
      'We send you messages that belong to the service, such as reminders and news about its safety.',
      'We send you messages about other services of ours only if you have agreed.',
      'We never give your data to other companies for their marketing.',
      `You can stop marketing messages at any time by writing to ${mail(supportEmailAddress)}. Messages that belong to the service will still reach you.`,
    ],
  },
  {
    heading: 'HOW LONG WE KEEP YOUR DATA',
    blocks: [
      'We keep your data only as long as it is needed for the purposes for which we collected it.',
      'To decide how long that is, we consider how much data there is, how sensitive it is, and what harm it could do in the wrong hands.',
      'Data that we hold for your healthcare provider is kept as long as our contract with your provider says.',
      'We keep the data of patients for eight years after their care has ended.',
      'After that it is destroyed in a way that does not allow anybody to restore it.',
      'You can ask us to delete your data earlier. Your rights are explained below.',
      'We may keep data from which nobody can be recognised for as long as we like.',
    ],
  },
  {
    heading: 'YOUR LEGAL RIGHTS',
    blocks: [
      'The law gives you rights over your personal data.',
      'You can read about each of them on the pages of the regulator:',
      [
        `• [Ask for access to your data](${RIGHTS}/right-of-access)`,
        `• [Ask for your data to be corrected](${RIGHTS}/right-to-rectification)`,
        `• [Ask for your data to be deleted](${RIGHTS}/right-to-erasure)`,
        `• [Object to the use of your data](${RIGHTS}/right-to-object)`,
        `• [Ask for the use of your data to be restricted](${RIGHTS}/right-to-restrict-processing)`,
        `• [Ask for your data to be transferred](${REGULATOR}/for-organisations/uk-gdpr-guidance-and-resources/international-transfers)`,
        `• [Withdraw your consent](${REGULATOR}/for-organisations/uk-gdpr-guidance-and-resources/lawful-basis/consent)`,
        `• [Not to be subject to decisions that no person was involved in](${RIGHTS}/rights-related-to-automated-decision-making-including-profiling)`,
      ],
      'To use any of these rights, please write to our data protection officer. For data in your health records, please ask your healthcare provider.',
      'You can also complain to the regulator at any time. We would be glad of the chance to help you first.',
      [
        "Information Commissioner's Office\nWycliffe House\nWater Lane\nWilmslow, Cheshire\nSK9 5AF",
        shown(COMPLAINTS),
      ],
    ],
  },
  {
    heading: 'NO FEE USUALLY REQUIRED',
    blocks: [
      'You do not have to pay to use your rights. We may charge a reasonable fee, or refuse, if a request is clearly unfounded, repeated or excessive.',
    ],
  },
  {
    heading: 'WHAT WE MAY NEED FROM YOU',
    blocks: [
      'We may ask you to confirm who you are before we answer. This keeps your data from people who have no right to it.',
    ],
  },
  {
    heading: 'TIME LIMIT TO RESPOND',
    blocks: [
      'We try to answer every request within one month. If yours is complicated, or you have made several, it may take longer. We will then tell you, and keep you up to date.',
    ],
  },
  {
    heading: 'COOKIES',
    blocks: [
      'Our website uses cookies.',
      'A cookie is a small file that a website stores in your browser.',
      'Cookies help us to tell you apart from other visitors, and to see how our website is used.',
      'You can block or delete cookies in the settings of your browser. Some parts of our website may not work without them.',
      'There are four kinds of cookies:',
      [
        '• <b>Strictly necessary cookies</b>: without them our website does not work, for example when you sign in.',
        '• <b>Analytical cookies</b>: they count visitors and show how people move around our website.',
        '• <b>Functionality cookies</b>: they recognise you when you come back, and remember your choices.',
        '• <b>Targeting cookies</b>: they record which pages you have visited and which links you have followed.',
      ],
      'These are the cookies that you may find:',
      [
        '• <b>Quenlow, ql_session</b>: keeps you signed in. Our own cookie.',
        '• <b>Quenlow, ql_csrf</b>: protects what you send from forgery. Our own cookie.',
        '• <b>Quenlow, ql_consent</b>: remembers your choice about cookies. Our own cookie.',
        '• <b>Quenlow, ql_language</b>: remembers your language. Our own cookie.',
        '• <b>Quenlow, ql_text_size</b>: remembers your text size. Our own cookie.',
        '• <b>Quenlow, ql_notice</b>: remembers which notices you have closed. Our own cookie.',
        '• <b>Google Analytics, _ga</b>: tells visitors apart. Our own cookie.',
        '• <b>Google Analytics, _gid</b>: tells the visitors of one day apart. Our own cookie.',
        '• <b>Google Analytics, _gat</b>: limits the number of requests. Our own cookie.',
        "• <b>YouTube, YSC</b>: counts how often a film is played. Another party's cookie.",
        "• <b>YouTube, VISITOR_INFO1_LIVE</b>: chooses the quality of a film. Another party's cookie.",
        "• <b>YouTube, PREF</b>: remembers the settings of the player. Another party's cookie.",
        "• <b>YouTube, CONSENT</b>: remembers your choice about its cookies. Another party's cookie.",
        "• <b>Vimeo, vuid</b>: counts how often a film is played. Another party's cookie.",
      ],
      'We have no control over the cookies of other parties. Their own policies tell how they are used.',
      'Cookies that are not strictly necessary expire after two years at the latest.',
    ],
  },
];
