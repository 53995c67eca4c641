import { useState } from 'react';

import { IconGoals } from '../drawings';
import { useTheme } from '../theme';
import {
  BasicText,
  BodyText,
  Bold,
  BoldText,
  CardText,
  CardTitle,
  CentredNote,
  CentredText,
  CentredTitle,
  ContentHeader,
  ContentIndent,
  ContentLink,
  ContentSubHeader,
  HeadingText,
  InformationCardBodyContainer,
  InformationCardExampleText,
  InformationCardHeader,
  InformationCardIconBackground,
  InformationCardIconContainer,
  InformationCardParagraph,
  Note,
  Text,
  TextInput,
  ThemedStyledText,
} from '../widgets';
import { Example } from './section';

const texts = {
  Text,
  ContentHeader,
  ContentSubHeader,
  BasicText,
  BoldText,
  HeadingText,
  BodyText,
  CardTitle,
  CardText,
  Note,
  CentredTitle,
  CentredText,
  CentredNote,
};

export function Texts() {
  const { size } = useTheme().primitives.font;
  const [typed, setTyped] = useState('');
  return (
    <>
      {Object.entries(texts).map(([name, Style]) => (
        <Example key={name} name={name}>
          <Style>How are you feeling today?</Style>
        </Example>
      ))}
      <Example name="Bold, ContentLink and ContentIndent">
        <BasicText>
          Take <Bold>two tablets</Bold> with water, and read{' '}
          <ContentLink onPress={() => {}}>how to store them</ContentLink>.
        </BasicText>
        <ContentIndent>
          <BasicText>Never more than eight in a day.</BasicText>
        </ContentIndent>
      </Example>
      <Example name="The parts of an information card">
        <InformationCardBodyContainer>
          <InformationCardIconContainer>
            <InformationCardIconBackground>
              <IconGoals width={80} height={80} fill="white" />
            </InformationCardIconBackground>
          </InformationCardIconContainer>
          <InformationCardHeader>Small steps count</InformationCardHeader>
          <InformationCardParagraph>
            Set yourself a goal, such as{' '}
            <InformationCardExampleText>walk to the shop</InformationCardExampleText>.
          </InformationCardParagraph>
        </InformationCardBodyContainer>
      </Example>
      <Example name="ThemedStyledText">
        <ThemedStyledText>
          {"You've got <b>1</b> unread <i>message</i> from <bi>A < B & Sons</bi>"}
        </ThemedStyledText>
      </Example>
      <Example name="primitives.font.size">
        {Object.entries(size).map(([name, style]) => (
          <Text key={name} style={style}>
            {name}
          </Text>
        ))}
      </Example>
      <Example name="TextInput, the bare one">
        <TextInput value={typed} onChangeText={setTyped} placeholder="Type here" />
      </Example>
    </>
  );
}
