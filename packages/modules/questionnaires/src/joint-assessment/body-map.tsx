import type { QuestionResponsesModel } from '@ql/domain/questions';
import type { AnswerViewProps } from '@ql/frontend/questions';
import { useTheme } from '@ql/frontend/theme';
import { useLeavingPage } from '@ql/frontend/widgets';
import { useState } from 'react';
import { Modal, View } from 'react-native';

import { JointDots } from './dots';
import { Body } from './figures';
import { limbs, type Joint, type Limb } from './joints';
import { LimbBox } from './limb-box';
import { LimbSheet, SideLetter } from './limb-sheet';
import { countJoints, Sentence, type Symptom } from './wording';

type BodyMapProps = AnswerViewProps<QuestionResponsesModel<readonly Joint[]>>;

/** Shows somebody who faces the patient: the right side is on the left. */
export const bodyMap = (symptom: Symptom) =>
  function BodyMap({ response, respond }: BodyMapProps) {
    const { layout, primitives } = useTheme();
    const [open, setOpen] = useState<Limb>();
    const marked = response ?? [];

    useLeavingPage(() => {
      if (response) return;
      console.log(
        'Navigating away from BodyMapQuestionResponseScreen question with nothing selected, adding empty response',
      );
      respond([]);
    });

    const toggle = (joint: Joint) =>
      respond(
        marked.includes(joint) ? marked.filter((other) => other !== joint) : [...marked, joint],
      );
    const marking = { symptom, marked, toggle };

    return (
      <View
        style={{
          alignItems: 'center',
          gap: primitives.spacing.large,
          marginHorizontal: -layout.screenPadding,
        }}
      >
        <View style={{ width: 300, height: 488, opacity: open ? 0 : 1 }}>
          <Body />
          <JointDots {...marking} />
          {limbs.map((limb) => (
            <LimbBox
              key={`${limb.side} ${limb.part}`}
              limb={limb}
              symptom={symptom}
              marked={marked.filter((joint) => joint.limb === limb)}
              onPress={() => setOpen(limb)}
            />
          ))}
          <SideLetter style={{ top: 20, left: 30 }} maxFontSizeMultiplier={1}>
            R
          </SideLetter>
          <SideLetter style={{ top: 20, right: 30 }} maxFontSizeMultiplier={1}>
            L
          </SideLetter>
        </View>
        <Sentence>{countJoints(marked, symptom)}</Sentence>
        <Modal
          visible={open !== undefined}
          animationType="slide"
          onRequestClose={() => setOpen(undefined)}
        >
          {open && <LimbSheet limb={open} onClose={() => setOpen(undefined)} {...marking} />}
        </Modal>
      </View>
    );
  };
