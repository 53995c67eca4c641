import { alert } from '@ql/platform/dialogs';
import { useState } from 'react';
import { View } from 'react-native';

import { CheckedIcon, UncheckedIcon } from '../drawings';
import { styled, useTheme } from '../theme';
import {
  BasicText,
  BoldText,
  ConfirmButton,
  ExpandableContainer,
  PageContents,
  roomForFocusRing,
  ScrollViewWithFade,
  ThemedPressable,
} from '../widgets';

interface Disclaimer {
  readonly heading: string;
  readonly description?: string;
}

const medicationDisclaimers: readonly Disclaimer[] = [
  {
    heading:
      'I understand that my schedule will not be reviewed and monitored by a medical professional.',
    description:
      'Your clinician did not select the medications and/or dosages that are available to select. Only the details of medications taken and/or missed are shared with your clinic. The schedule itself is not shared.',
  },
  {
    heading: 'I will set up my medication according to my prescription.',
    description: 'Including drug name, administration method, dosage, units, and frequency.',
  },
  {
    heading: 'Options available in the medication database may not apply to me.',
    description:
      'The app provides access to the full NHS database of medicines. Please check your medication packet for the drug name, administration method and units. Please check your prescription for frequency and dosage.',
  },
  {
    heading:
      'If I have concerns about my drug side effects or interactions with other drugs, I will seek advice from a pharmacist.',
  },
  {
    heading:
      'The medication tracker does not give advice or warnings and is not routinely checked by your medical team.',
    description:
      'The purpose of the tracker is to help you to keep a record of the medications you take and/or miss and to share this with your medical professional. It should not be used to decide what medication to take or as a reminder to take it.',
  },
];

const Row = styled(View, { flexDirection: 'row' }, (_, { primitives }) => ({
  paddingVertical: primitives.spacing.small,
}));

const Footer = styled(View, { flexGrow: 1, justifyContent: 'flex-end' }, (_, { primitives }) => ({
  paddingTop: primitives.spacing.large,
}));

interface AgreeBoxInputs {
  readonly heading: string;
  readonly checked: boolean;
  readonly onPress: () => void;
}

function AgreeBox({ heading, checked, onPress }: AgreeBoxInputs) {
  const { checkbox } = useTheme();
  const Icon = checked ? CheckedIcon : UncheckedIcon;
  return (
    <ThemedPressable
      role="checkbox"
      aria-checked={checked}
      accessibilityLabel={heading}
      accessibilityHint="Tap to agree you have read the information"
      borderless
      onPress={onPress}
      style={{ width: 45, height: 45, justifyContent: 'center' }}
    >
      <Icon width={25} height={25} fill={checkbox.color} />
    </ThemedPressable>
  );
}

/** Before the first medicine is searched for, the patient agrees to each of the disclaimers. */
export function DisclaimerView({
  onDisclaimerUnderstood,
}: {
  readonly onDisclaimerUnderstood: () => void;
}) {
  const [agreed, setAgreed] = useState<ReadonlySet<Disclaimer>>(new Set());

  function toggle(disclaimer: Disclaimer) {
    const changed = new Set(agreed);
    if (!changed.delete(disclaimer)) changed.add(disclaimer);
    setAgreed(changed);
  }

  function confirm() {
    if (agreed.size === medicationDisclaimers.length) return onDisclaimerUnderstood();
    void alert(
      'Incomplete fields',
      'Please ensure that you have read and understand all fields before proceeding.',
    );
  }

  return (
    <ScrollViewWithFade mode="ShadowAndFade" contentContainerStyle={{ flexGrow: 1 }}>
      <PageContents style={{ flexGrow: 1 }}>
        <BasicText>
          Please read and agree to the following important information before proceeding:
        </BasicText>
        {medicationDisclaimers.map((disclaimer) => {
          const { heading, description } = disclaimer;
          return (
            <Row key={heading}>
              <AgreeBox
                heading={heading}
                checked={agreed.has(disclaimer)}
                onPress={() => toggle(disclaimer)}
              />
              <View style={{ flex: 1 }}>
                {description ? (
                  <ExpandableContainer
                    style={roomForFocusRing}
                    headingContent={<BoldText>{heading}</BoldText>}
                    bodyContent={<BasicText>{description}</BasicText>}
                  />
                ) : (
                  <BoldText>{heading}</BoldText>
                )}
              </View>
            </Row>
          );
        })}
        <Footer>
          <ConfirmButton title="I understand" onPress={confirm} />
        </Footer>
      </PageContents>
    </ScrollViewWithFade>
  );
}
