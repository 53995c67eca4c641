import { createEnum } from '@ql/core/enumerations';
import { Answer } from '@ql/domain/questions';

const within = (group: string) => (background: string, apiValue: string) =>
  new Answer(`<b>${group}</b>\n${background}`, apiValue);

const white = within('White');
const mixed = within('Mixed or multiple ethnic groups');
const asian = within('Asian or Asian British');
const black = within('Black, African, Caribbean or Black British');
const other = within('Other ethnic group');

const unspecific = 'I prefer not to be more specific';

export const Ethnicity = createEnum('EthnicityEnum', {
  WhiteEnglishWelshScottishNorthernIrishOrBritish: white(
    'English, Welsh, Scottish, Northern Irish or British',
    'WHITE_ENGLISH_WELSH_SCOTTISH_NORTHERN_IRISH_OR_BRITISH',
  ),
  WhiteIrish: white('Irish', 'WHITE_IRISH'),
  WhiteGypsyOrIrishTraveller: white('Gypsy or Irish Traveller', 'WHITE_GYPSY_OR_IRISH_TRAVELLER'),
  WhiteOther: white('Any other White background', 'WHITE_OTHER'),
  White: white(unspecific, 'WHITE'),
  MixedOrMultipleEthnicityWhiteAndBlackCaribbean: mixed(
    'White and Black Caribbean',
    'MIXED_OR_MULTIPLE_ETHNICITY_WHITE_AND_BLACK_CARIBBEAN',
  ),
  MixedOrMultipleEthnicityWhiteAndBlackAfrican: mixed(
    'White and Black African',
    'MIXED_OR_MULTIPLE_ETHNICITY_WHITE_AND_BLACK_AFRICAN',
  ),
  MixedOrMultipleEthnicityWhiteAndAsian: mixed(
    'White and Asian',
    'MIXED_OR_MULTIPLE_ETHNICITY_WHITE_AND_ASIAN',
  ),
  MixedOrMultipleEthnicityOther: mixed(
    'Any other mixed or multiple background',
    'MIXED_OR_MULTIPLE_ETHNICITY_OTHER',
  ),
  MixedOrMultipleEthnicity: mixed(unspecific, 'MIXED_OR_MULTIPLE_ETHNICITY'),
  AsianOrAsianBritishIndian: asian('Indian', 'ASIAN_OR_ASIAN_BRITISH_INDIAN'),
  AsianOrAsianBritishPakistani: asian('Pakistani', 'ASIAN_OR_ASIAN_BRITISH_PAKISTANI'),
  AsianOrAsianBritishBangladeshi: asian('Bangladeshi', 'ASIAN_OR_ASIAN_BRITISH_BANGLADESHI'),
  AsianOrAsianBritishChinese: asian('Chinese', 'ASIAN_OR_ASIAN_BRITISH_CHINESE'),
  AsianOrAsianBritishOther: asian('Any other Asian background', 'ASIAN_OR_ASIAN_BRITISH_OTHER'),
  AsianOrAsianBritish: asian(unspecific, 'ASIAN_OR_ASIAN_BRITISH'),
  BlackAfricanCaribbeanOrBlackBritishAfrican: black(
    'African',
    'BLACK_AFRICAN_CARIBBEAN_OR_BLACK_BRITISH_AFRICAN',
  ),
  BlackAfricanCaribbeanOrBlackBritishCaribbean: black(
    'Caribbean',
    'BLACK_AFRICAN_CARIBBEAN_OR_BLACK_BRITISH_CARIBBEAN',
  ),
  BlackAfricanCaribbeanOrBlackBritishOther: black(
    'Any other Black, African or Caribbean background',
    'BLACK_AFRICAN_CARIBBEAN_OR_BLACK_BRITISH_OTHER',
  ),
  BlackAfricanCaribbeanOrBlackBritish: black(
    unspecific,
    'BLACK_AFRICAN_CARIBBEAN_OR_BLACK_BRITISH',
  ),
  OtherEthnicGroupArab: other('Arab', 'OTHER_ETHNIC_GROUP_ARAB'),
  OtherEthnicGroupOther: other('Any other ethnic background', 'OTHER_ETHNIC_GROUP_OTHER'),
  OtherEthnicGroup: other(unspecific, 'OTHER_ETHNIC_GROUP'),
  PreferNotToSay: new Answer('I prefer not to say', 'PREFER_NOT_TO_SAY'),
});
