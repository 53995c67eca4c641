import { IllegalStateError } from '@ql/core/errors';
import {
  getAllTasks,
  getPart,
  getProgrammeTaskStatus,
  isReadContentTask,
  type ProgrammeTaskIdentity,
  type ReadContentTask,
} from '@ql/domain/programmes';
import { articleSelector } from '@ql/state/content';
import { programmesActions } from '@ql/state/programmes';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';

import { ContentPlaceholder, NavHeaderBookmarkButton, useResolvedLocation } from '../content';
import { ArticleViewer } from '../content/article';
import { routing, type ScreenProps } from '../navigation';
import { useTheme } from '../theme';
import { ConfirmButton, FootBar, ScrollViewWithFade, useRequest } from '../widgets';
import { ProgrammeEnded, useOpenedProgramme } from './opened-programme';

/** Points between the end of the article and the window that still count as the end. */
const TOLERANCE = 1;

interface ArticleTaskInputs extends Pick<ScreenProps<'Programmes_ViewArticle'>, 'navigation'> {
  readonly identity: ProgrammeTaskIdentity;
  readonly content: ReadContentTask;
}

function ArticleTask({ navigation, identity, content }: ArticleTaskInputs) {
  const { programme, task } = identity;
  const { programmes, primitives } = useTheme();
  const dispatch = useDispatch();
  const complete = useRequest(programmesActions.completeTask);
  const { packageId } = content.contentLocation;
  const article = useResolvedLocation(content.contentLocation, articleSelector);
  const [wasRead] = useState(() => getProgrammeTaskStatus(task, programme) === 'Completed');
  const [isAtEnd, setAtEnd] = useState(false);

  useEffect(() => {
    navigation.setOptions({
      title: task.name,
      headerRight: () => (
        <NavHeaderBookmarkButton location={content.contentLocation} context="article" />
      ),
    });
  }, [navigation, task, content]);

  const isFinished = useRef(false);
  const begin = useEffectEvent(() => dispatch(programmesActions.startTask.success(identity)));
  const end = useEffectEvent(() => {
    if (!isFinished.current) dispatch(programmesActions.abandonedTask(identity));
  });
  useEffect(() => {
    begin();
    return () => end();
  }, []);

  const finish = async () => {
    isFinished.current = await complete({ programmeTaskIdentity: identity });
    if (isFinished.current) routing(navigation).goBack();
  };

  if (!article) return <ContentPlaceholder subject="article" packageId={packageId} />;
  const plainLook = { backgroundColor: primitives.colors.white };
  return (
    <>
      <ScrollViewWithFade
        style={{ backgroundColor: programmes.contentTaskModalBackgroundColor }}
        onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
          const seen = contentOffset.y + layoutMeasurement.height;
          if (seen + TOLERANCE > contentSize.height) setAtEnd(true);
        }}
      >
        <ArticleViewer article={article} />
      </ScrollViewWithFade>
      <FootBar>
        <ConfirmButton
          title={`I've finished reading this${wasRead ? ' again' : ''}`}
          style={!isAtEnd && plainLook}
          textStyle={!isAtEnd && { color: primitives.colors.black }}
          onPress={() => void finish()}
        />
      </FootBar>
    </>
  );
}

/** An article of a course. It counts as read when the patient says so. */
export function ProgrammeArticleScreen({
  navigation,
  route,
}: ScreenProps<'Programmes_ViewArticle'>) {
  const { programmeId, taskId } = route.params;
  const programme = useOpenedProgramme(programmeId);
  if (!programme) return <ProgrammeEnded />;

  const { plan } = programme;
  const task = getAllTasks(plan).find(({ id }) => id === taskId);
  if (!task) {
    throw new IllegalStateError(
      `Task with id ${taskId} could not be found in programme with id ${programmeId}`,
    );
  }
  const content = task.task;
  if (!isReadContentTask(content)) {
    throw new IllegalStateError(`Task ${task.name} is not a read content task`);
  }
  const identity = { programme, task, part: getPart(task, plan) };
  return <ArticleTask navigation={navigation} identity={identity} content={content} />;
}
