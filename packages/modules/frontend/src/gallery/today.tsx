import { COMMON_TYPES, FRONTEND_TYPES, getGlobalContainer } from '@ql/core/container';
import { ZonedDateTime } from '@ql/core/dates';
import { HTTPURL } from '@ql/core/errors';
import { Clinic, Patient, User } from '@ql/domain/people';
import { createReduxStore } from '@ql/state/store';
import { userActions } from '@ql/state/user';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useState } from 'react';
import { View } from 'react-native';
import { Provider } from 'react-redux';

import { IconMail, IconOutcomes } from '../drawings';
import { useTheme } from '../theme';
import {
  ConnectedTodayScreen,
  todayCard,
  todayCardActions,
  todayCardLaterButton,
  todayCardReducer,
  type TodayCardModel,
} from '../today';
import { Example } from './section';
