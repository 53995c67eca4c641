import { QLAppIcon, QLLoginLogo } from '../drawings/logos';
import type { ThemeGradientProps } from './backgrounds';
import { brandColors as brand, supplementalQuenlowBrandColors, type Colour } from './brand-colors';
import type { themePrimitives } from './primitives';
import { programmeThemes, waveDivider } from './programme-themes';

const rag = { red: '#d0021b', amber: '#e87016', green: '#6cb418' };

const fromTopRight = { start: { x: 1, y: 0 }, end: { x: 0, y: 1 } };
const fromBottomLeft = { start: { x: 0, y: 1 }, end: { x: 1, y: 0 } };

function gradient(
  [startColor, endColor]: readonly [Colour, Colour],
  direction?: Pick<ThemeGradientProps, 'start' | 'end'>,
): ThemeGradientProps {
  return { startColor, endColor, ...direction };
}

const reversed = ([first, second]: readonly [Colour, Colour]) => [second, first] as const;

/** From painful to well. */
const scale = {
  gradientColors: [
    brand.orangeGradient[0],
    brand.yellowGradient[1],
    brand.yellowGradient[1],
    brand.greenGradient[0],
  ] as const,
  gradientStops: [0, 0.412, 0.538, 1] as const,
};

export function featureTokens({ colors, font, spacing, corners }: typeof themePrimitives) {
  const card = (textColor: Colour, background: Colour | ThemeGradientProps) => ({
    textColor,
    background,
  });

  return {
    rag,
    medication: {
      todayItemBackground: colors.white,
      todayPaginationDotColor: brand.purple,
      todayPaginationInactiveDotColor: brand.darkGreyLightest,
      carouselBackgroundColor: brand.lightGreyDarker,
      carouselVerticalPadding: spacing.default,
      todayItemIconColor: colors.white,
      todayItemIconBackgroundColor: brand.purple,
      scheduleAccentColor: brand.purple,
    },
    upcomingActivities: {
      spacing: spacing.smaller,
      color: brand.darkBlue,
      borderWidth: undefined as number | undefined,
      borderColor: undefined as Colour | undefined,
    },
    activityScore: {
      scoreBackgroundColour: brand.deepBlue,
      scoreForegroundColour: colors.white,
      scoreTitleColour: colors.black,
    },
    activityDate: { iconColor: brand.darkBlue },
    login: {
      AppLogo: QLLoginLogo,
      help: {
        HeaderIcon: QLAppIcon,
        headerIconDimensions: 150,
        headingColor: brand.red,
        boldColor: brand.red,
      },
    },
    welcome: { userWelcomeColor: brand.red },
    safetyNoticeTheme: { headingColor: brand.red },
    today: {
      greetingTextColor: brand.purple,
      highlightedCard: {
        A: card(colors.black, gradient(brand.greenGradient, fromTopRight)),
        B: card(colors.black, gradient(brand.yellowGradient, fromTopRight)),
        C: card(colors.white, gradient(brand.orangeGradient, fromBottomLeft)),
        D: card(colors.white, gradient(brand.redGradient, fromTopRight)),
        E: card(
          colors.white,
          gradient(reversed(brand.purpleGradient), { start: { x: -1, y: 1 }, end: { x: 1, y: 0 } }),
        ),
        F: card(brand.deepBlue, gradient(reversed(brand.lightBlueGradient), fromTopRight)),
        G: card(colors.black, colors.white),
        PINCHLYCONNECT: card(colors.black, colors.white),
      },
    },
    myAccount: {
      headerBackground: gradient(brand.darkBlueGradient),
      headerIconColor: brand.darkBlueGradient[0],
      headerTextColor: colors.white,
    },
    patientPlan: { doneColour: supplementalQuenlowBrandColors.patientPlanDoneColor },
    quickLink: { iconColor: brand.purple },
    informationScreen: {
      informationScreenBackgroundColor: brand.lightGreyLighter,
      headerColor: brand.purple,
      paginationActiveColor: brand.purple,
      paginationInactiveDotColor: brand.lightGreyDarkest,
      iconBackgroundColor: brand.purple,
    },
    library: {
      article: {
        scrollBarColor: 'black' as const,
        horizontalPadding: spacing.large,
        color: colors.black,
        titlesBackgroundColor: colors.grey.lightest,
        titleColor: colors.black,
        titleFontSize: font.size.larger,
        titleFontWeight: font.weight.semibold,
        subtitleColor: brand.darkBlue,
        subtitleFontSize: font.size.large,
        subtitleFontWeight: font.weight.semibold,
        sectionSubtitleFontSize: font.size.large,
        sectionSubtitleFontWeight: font.weight.semibold,
        sectionSubtitleColor: colors.black,
        subtitleBottomMargin: spacing.default,
        sectionBorderWidth: 1,
        nestedSectionSubtitleFontWeight: font.weight.regular,
        nestedSectionSubtitleIndentation: 10,
        nestedSectionSubtitleColor: colors.black,
        nestedSectionExpandableSubtitleColor: brand.darkBlue,
        fontSize: font.size.large,
        listItemFontSize: font.size.large,
        sectionBorderColor: brand.lightGreyDarker,
        linkColor: brand.purple,
        linkFontWeight: font.weight.regular,
        actionPanel: {
          buttonBorderRadius: 100,
          goalBackground: gradient(reversed(brand.lightBlueGradient), fromTopRight),
        },
        anchoredSectionTitles: { backgroundColor: colors.grey.light, color: brand.darkBlue },
      },
      savedBookmarkColor: brand.purple,
      articleCountBackgroundColor: brand.purple,
      articleCountTextColor: colors.white,
      packageTitleColor: brand.purple,
    },
    panelHeader: {
      fontSize: font.size.large,
      pillBackgroundColor: brand.lightGreyLighter,
      pillBorderRadius: corners.large,
      pillMarginVertical: spacing.small,
      pillPaddingHorizontal: spacing.default,
      pillPaddingVertical: spacing.smaller,
    },
    assessment: {
      inlineQuestionTextColor: brand.purple,
      questionBackgroundColor: colors.white,
      responseBackground: colors.grey.lightest,
      completedScoreBackground: colors.white,
      scoreCategoryColours: {
        RED: rag.red,
        AMBER: rag.amber,
        GREEN: rag.green,
        BLUE: '#1ebecc',
      },
      color: colors.black,
      footerBackgroundColor: colors.white,
      footerColor: brand.darkBlue,
      footerButtonTint: brand.purple,
      help: {
        fontSize: font.size.default,
      },
    },
    questionAndResponse: {
      headerBackgroundColor: brand.lightGreyLighter,
    },
    jointAssessment: {
      unselectedDotColor: brand.darkGreyLightest,
      swollen: { dotColor: brand.lightBlueGradient[0], labelColor: '#66afef' },
      tender: { dotColor: '#c76fa6', labelColor: brand.purpleGradient[1] },
    },
    attitudinalAssessment: {
      pillDefaultBackgroundColor: brand.lightGrey,
      pillDefaultTextColor: colors.black,
      pillMaxBackgroundColor: brand.lightGreyDarker,
      pillMinBackgroundColor: brand.deepBlue,
    },
    sliderQuestion: {
      ...scale,
      borderColor: colors.grey.base,
      backgroundColor: colors.grey.lighter,
    },
    multipleChoiceQuestion: {
      ...scale,
      /** The way of showing questions in which the answers have a shadow. */
      useDropshadow: 'Paged' as const,
      option: {
        backgroundColor: colors.white,
        selectedBackgroundColor: brand.darkBlue,
        color: colors.black,
        selectedColor: colors.white,
        tickTint: colors.white,
        fontWeight: font.weight.regular,
        fontSize: font.size.large,
        borderColor: brand.lightGreyDarkest,
        selectedAndroidRippleColor: 'rgba(255,255,255,0.6)',
      },
      borderRadius: corners.large,
    },
    notifications: { iconColor: '#808080', ledColor: brand.purple },
    whatsNew: { whatsNewBadgeBackgroundColor: brand.red, whatsNewBadgeTextColor: colors.white },
    messages: {
      headerIconMessageBadgeColor: brand.red,
      patientColor: brand.purple,
      carerColor: supplementalQuenlowBrandColors.carerGreen,
      clinicianColor: brand.red,
      avatarErrorColor: brand.darkGreyDarkest,
      messageBackgroundColor: colors.white,
      messageFooterAndHeaderBackgroundColor: brand.lightGreyLighter,
      messageSummaryItemUnreadBackgroundColor: colors.white,
      messageSummaryItemReadBackgroundColor: '#f4f4f4',
      messageListBackgroundColor: brand.lightGreyLightest,
      messagesHeaderBackgroundColor: colors.grey.lightest,
      attachmentsBackgroundColor: brand.lightGreyDarkest,
      attachmentBackgroundGradient: brand.yellowGradient,
      disclaimerIconBackground: brand.purple,
    },
    appointments: {
      cardBackground: brand.lightBlueGradient[0],
      appointmentInPastCardBackground: brand.lightGreyLightest,
    },
    clinicLogo: { backgroundColor: colors.white, clinicNameColor: brand.red },
    clinicianInstructions: { color: brand.red },
    dischargedNotice: {
      backgroundColor: colors.white,
      color: colors.black,
      androidBorderTopWidth: 1,
      androidBorderTopColor: undefined as Colour | undefined,
    },
    goals: {
      failColor: gradient(reversed(brand.orangeGradient), fromBottomLeft),
      completedColor: gradient(brand.lightBlueGradient, fromBottomLeft),
      failTextColor: colors.white,
      completedTextColor: brand.darkBlue,
    },
    diaries: {
      entryLabelColor: brand.purple,
      calendarPlanEntryIconTheme: {
        plannedEntryIconBackground: brand.lightGrey,
        planIconBackground: brand.midGrey,
      },
      exceededDurationPrompt: { titleColour: colors.black },
      filledEntryIconThemes: {
        yellow: brand.yellowGradient[1],
        green: brand.greenGradient[0],
        red: brand.redGradient[0],
        blue: brand.lightBlueGradient[0],
      },
    },
    trackingDiaries: {
      printEntryHeadingColor: brand.purple,
    },
    cbtSymptoms: {
      symptomNameColor: brand.purple,
      minIntensityColor: '#ddbcff',
      maxIntensityColor: brand.purple,
      startEndBadgeColor: brand.midGrey,
    },
    progressBar: { barColor: brand.purple, backgroundColor: brand.deepBlueWash },
    programmes: {
      activeProgrammesBackgroundColor: colors.white,
      secondaryColoring: brand.lightGreyDarker,
      programmesBrandedDivider: waveDivider('#3BAEF6', '#80018A'),
      contentTaskModalBackgroundColor: colors.white,
      programmeThemes,
    },
    chartTheme: {
      fontName: 'DM Sans',
      chartColour: brand.deepBlue,
    },
    measures: {
      chartSeriesAreaGradient: {
        topColour: brand.lightBlueGradient[0],
        bottomColour: brand.lightBlueGradient[1],
      },
    },
  };
}
