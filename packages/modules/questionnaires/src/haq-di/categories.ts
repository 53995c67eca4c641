import { createEnum } from '@ql/core/enumerations';
import { Answer, type Item, type MultipleChoiceQuestion } from '@ql/domain/questions';

import { able } from '../rapid3';

/** A part of everyday life, with what the patient is asked about it. */
export class Category extends Answer {
  readonly items: readonly Item<MultipleChoiceQuestion<Answer>>[];

  /** `activities` are named by the identifiers of their questions. */
  constructor(name: string, apiKey: string, activities: Readonly<Record<string, string>>) {
    super(name, name.toUpperCase());
    this.items = Object.entries(activities).map(([identifier, activity], index) =>
      able(
        identifier,
        `${apiKey}${index + 1}`,
        activity,
        'Choose the answer that best describes your usual abilities over the past week.',
        name,
      ),
    );
  }
}

export const HaqDiQuestionCategoryEnum = createEnum('HaqDiQuestionCategory', {
  Dressing: new Category('Dressing', 'DRESS', {
    DressLaceShoesButtons: 'dress yourself, including tying laces and doing up buttons',
    ShampooHair: 'wash your hair',
  }),
  Arising: new Category('Arising', 'ARISE', {
    StandUpFromChair: 'stand up from an upright chair',
    GetInAndOutOfBed: 'get in and out of bed',
  }),
  Eating: new Category('Eating', 'EAT', {
    CutYourMeat: 'cut your meat',
    LiftCupToMouth: 'lift a full cup or glass to your mouth',
    OpenNewMilkCarton: 'open a new milk carton',
  }),
  Walking: new Category('Walking', 'WALK', {
    WalkOutdoorsOnFlatGround: 'walk outdoors on flat ground',
    ClimbFiveSteps: 'climb up five steps',
  }),
  Hygiene: new Category('Hygiene', 'HYGIENE', {
    WashAndDryBody: 'wash and dry your whole body',
    TakeABath: 'take a bath in a tub',
    GetOnAndOffToilet: 'get on and off the toilet',
  }),
  Reach: new Category('Reach', 'REACH', {
    ReachAndGetDownFivePoundObject:
      'reach up and get down an object of five pounds (just over 2 kg) from above your head',
    BendDownToPickUpClothing: 'bend down to pick up clothing from the floor',
  }),
  Grip: new Category('Grip', 'GRIP', {
    OpenCarDoors: 'open car doors',
    OpenPreviouslyOpenedJars: 'open jars that have been opened before',
    TurnFaucetsOnAndOff: 'turn taps on and off',
  }),
  Activities: new Category('Activities', 'ACTIVITY', {
    RunErrandsAndShop: 'run errands and go shopping',
    GetInAndOutOfCar: 'get in and out of a car',
    DoChoresVacuumAndYardwork: 'do chores, such as vacuuming or light gardening',
  }),
});
