import { boundClock } from '@ql/core/container';
import { canRecordTakenOrMissedAdministration, whenRecordable } from '@ql/domain/medication';
import { appState } from '@ql/platform/app-state';
import { pendingAdministrationsSelector } from '@ql/state/medication';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useLayoutEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { Action } from 'redux';

import { useToday } from '../widgets';

/** Loads them when the patient comes to the screen, and again as soon as others can be answered. */
export function useFreshDoses(load: () => Action) {
  const dispatch = useDispatch();
  const isInView = useIsFocused();
  const today = useToday();
  const pending = useSelector(pendingAdministrationsSelector);
  const refresh = useEffectEvent(() => void dispatch(load()));

  // Before anything is drawn: what came later would move a dose away from under the finger.
  useLayoutEffect(() => {
    if (!isInView) return undefined;
    refresh();
    return appState.onChange((isInFront) => {
      if (isInFront) refresh();
    });
  }, [isInView, today]);

  useEffect(() => {
    const clock = boundClock();
    // The latest stands first.
    const place = pending.findIndex((dose) => canRecordTakenOrMissedAdministration(dose, clock));
    const next = place === -1 ? pending.at(-1) : pending[place - 1];
    if (!isInView || !next) return undefined;
    const wait = whenRecordable(next).toInstant().toEpochMilli() - clock.millis();
    const timer = setTimeout(() => refresh(), wait + 1);
    return () => clearTimeout(timer);
  }, [isInView, pending]);
}
