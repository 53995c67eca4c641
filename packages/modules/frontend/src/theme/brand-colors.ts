export type Colour = string;

const pair = (first: Colour, second: Colour) => [first, second] as const;

export const brandColors = {
  purple: '#5000A2',
  deepBlue: '#1E0673',
  darkBlue: '#1c132e',
  red: '#FF3345',
  deepBlueWash: '#e8e5f1',
  darkBlueWash: '#f3f2f8',
  darkGreyDarkest: '#525252',
  darkGrey: '#707070',
  darkGreyLightest: '#8d8d8d',
  midGrey: '#CBCBCB',
  lightGreyDarkest: '#d8d8d8',
  lightGreyDarker: '#e4e4e4',
  lightGrey: '#F1F1F1',
  lightGreyLighter: '#f5f5f5',
  lightGreyLightest: '#fcfcfc',
  pinkGradient: pair('#FFA2D9', '#FFCFEB'),
  purpleGradient: pair('#532F91', '#983271'),
  redGradient: pair('#EE374A', '#A41976'),
  lightBlueGradient: pair('#B2E0FF', '#DBEAFB'),
  orangeGradient: pair('#FA7550', '#F03223'),
  yellowGradient: pair('#FF9353', '#FFDA5E'),
  greenGradient: pair('#87E5C2', '#C7DF8D'),
  darkBlueGradient: pair('#324092', '#42549C'),
};

export const supplementalQuenlowBrandColors = {
  carerGreen: '#219022',
  patientPlanDoneColor: '#35A453',
  programmesHeaderColor: '#3e007e',
  programmesTabBarColor: '#9c83cc',
  programmesSelectedTabColor: '#2e1f4b',
  pinchlyConnectPrimaryButtonBackgroundColor: '#7FBFA6',
  pinchlyConnectSecondaryButtonBackgroundColor: '#EFF7F4',
};
