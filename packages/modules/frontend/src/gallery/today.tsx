import { IconMail } from '../drawings';
import { highlightCategories, todayCard } from '../today';
import { TodayCardItem } from '../today/card-item';
import { Example } from './section';

const noAction = () => {};

const content = {
  type: 'Messages',
  title: 'You have <b>2 unread messages</b> from your clinic',
  body: 'One of them has been waiting since yesterday.\nDo you want to read them now?',
  buttons: [
    { label: 'Later', highlight: false, action: noAction },
    { label: 'Read messages', highlight: true, action: noAction },
  ],
} as const;

export function TodayCards() {
  return (
    <>
      {[undefined, ...highlightCategories].map((highlight) => {
        const card = todayCard({ ...content, id: highlight ?? '', highlight, Icon: IconMail });
        return (
          <Example key={card.identifier.id} name={highlight ?? 'Without highlight'}>
            <TodayCardItem card={card} />
          </Example>
        );
      })}
      <Example name="Without icon, with one button">
        <TodayCardItem
          card={todayCard({ ...content, id: 'One', buttons: content.buttons.slice(1) })}
        />
      </Example>
    </>
  );
}
