import {
  isPendingAdministration,
  type AdministrationEvent,
  type PendingAdministration,
  type UserMedication,
} from '@ql/domain/medication';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';

import { styled, useTheme } from '../theme';
import {
  CarouselPagination,
  PageArrows,
  PagedList,
  useToday,
  type PagedListHandle,
} from '../widgets';
import type { DoseAnswers } from './administration-item';
import { keyOfAdministration } from './events';
import { DoseSlide, TodaySlide, type DayStatus } from './today-slide';

const MOVES_AFTER_MS = 500;

type Slide = AdministrationEvent | DayStatus;

const isStatus = (slide: Slide): slide is DayStatus => 'body' in slide;

const Band = styled(View, {}, (_, { medication }) => ({
  backgroundColor: medication.carouselBackgroundColor,
  paddingVertical: medication.carouselVerticalPadding,
}));

interface MedicationCarouselInputs extends DoseAnswers {
  readonly events: readonly AdministrationEvent[];
  readonly status: DayStatus;
  readonly userMedication: readonly UserMedication[];
  /** An unscheduled dose that is shown first. */
  readonly focusedId: string | undefined;
}

/** The doses of today. It moves to the next one without an answer: shown, after each answer, and when another is next. */
export function MedicationCarousel({
  events,
  status,
  userMedication,
  focusedId,
  recordTakenAdministration,
  recordMissedAdministration,
}: MedicationCarouselInputs) {
  const { todayPaginationDotColor, todayPaginationInactiveDotColor } = useTheme().medication;
  const list = useRef<PagedListHandle>(null);
  const [page, setPage] = useState(0);
  const [answers, setAnswers] = useState(0);
  const today = useToday();

  const pending = events.findIndex(isPendingAdministration);
  const next = events[pending] && keyOfAdministration(events[pending]);

  const move = useEffectEvent(() => {
    const focused = events.findIndex((event) => 'id' in event && event.id === focusedId);
    const [place = events.length] = [answers === 0 ? focused : -1, pending].filter(
      (index) => index >= 0,
    );
    if (place !== page) list.current?.scrollToPage(place);
  });
  const isInView = useIsFocused();
  useEffect(() => {
    // A list that another screen covers doesn't move.
    if (!isInView) return undefined;
    const timer = setTimeout(() => move(), MOVES_AFTER_MS);
    return () => clearTimeout(timer);
  }, [isInView, answers, today, next]);

  const answering =
    (record: (dose: PendingAdministration) => void) => (dose: PendingAdministration) => {
      record(dose);
      setAnswers(answers + 1);
    };

  const slides: readonly Slide[] = [...events, status];
  return (
    <Band>
      <View>
        <PagedList
          ref={list}
          items={slides}
          keyOf={(slide) => (isStatus(slide) ? 'status' : keyOfAdministration(slide))}
          renderItem={(slide) =>
            isStatus(slide) ? (
              <TodaySlide {...slide} />
            ) : (
              <DoseSlide
                event={slide}
                userMedication={userMedication}
                recordTakenAdministration={answering(recordTakenAdministration)}
                recordMissedAdministration={answering(recordMissedAdministration)}
              />
            )
          }
          isPressedAtRest
          visiblePercent={55}
          onPage={setPage}
        />
        <PageArrows
          noun="dose"
          page={page}
          count={slides.length}
          onMove={(step) => list.current?.scrollToPage(page + step)}
        />
      </View>
      {slides.length > 1 && (
        <CarouselPagination
          numberOfDots={slides.length}
          activeDotIndex={page}
          incompleteIndexes={events.flatMap((event, index) =>
            isPendingAdministration(event) ? index : [],
          )}
          dotColor={todayPaginationDotColor}
          inactiveDotColor={todayPaginationInactiveDotColor}
        />
      )}
    </Band>
  );
}
