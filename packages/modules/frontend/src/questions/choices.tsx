import { IllegalArgumentError } from '@ql/core/errors';
import type { QuestionsDisplayMode } from '@ql/domain/questions';
import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';

import { styled, useTheme } from '../theme';
import { StyledLinearGradient, useIsCurrentPage } from '../widgets';
import { ListOption, PillOption, TiledOption, type ChoiceOptionProps } from './choice-options';
import { useQuestionName } from './question-name';
import type { MultipleChoiceQuestionResponseFrontendConfig } from './response-configs';
import type { MultipleChoiceQuestionResponsesModel } from './response-models';

interface MultipleChoiceQuestionResponseViewProps extends MultipleChoiceQuestionResponsesModel {
  readonly displayMode: QuestionsDisplayMode;
  readonly config?: MultipleChoiceQuestionResponseFrontendConfig;
}

interface OptionsProps extends Pick<MultipleChoiceQuestionResponseViewProps, 'choiceScaleType' | 'displayMode'> {
  readonly options: readonly ChoiceOptionProps[];
}
