import { COMMON_TYPES, getGlobalContainer } from '@ql/core/container';
import { Instant, LocalDate, LocalDateTime, LocalTime, ChronoUnit, type Clock } from '@ql/core/dates';
import { IllegalArgumentError, NotImplementedError } from '@ql/core/errors';
import { formatDate, formatTime } from '@ql/core/formatting';
import { DateTimePicker } from '@ql/platform/date-time-picker';
import { alert } from '@ql/platform/dialogs';
import { useEffect, useEffectEvent, useState } from 'react';

import {
  DeprecatedDateFormat,
  SelectButton,
  SelectButtonTextWithArrow,
  ThemedPressable,
  type IconType,
} from '../widgets';
import { useQuestionName } from './question-name';
import type {
  AnswerViewProps,
  DateQuestionResponseModel,
  DateTimeQuestionResponseModel,
  TimeQuestionResponseModel,
} from './response-models';
