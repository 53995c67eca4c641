import { DateTimePicker } from '@ql/platform/date-time-picker';
import { isConfirmed } from '@ql/platform/dialogs';
import { useState } from 'react';
import { Modal } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { Background, NavButton, TextField } from '../widgets';
import { Example } from './section';

function Note() {
  const [isOpen, setOpen] = useState(false);
  const close = async () => {
    const isLeaving = await isConfirmed(
      'Leave without saving?',
      'What you have written will be lost.',
      { title: 'Leave', style: 'destructive' },
      'Stay',
    );
    if (isLeaving) setOpen(false);
  };
  return (
    <Example name="alert, over a Modal">
      <NavButton title="Write a note" onPress={() => setOpen(true)} />
      <Modal visible={isOpen} onRequestClose={close}>
        <Background>
          <SafeAreaView style={{ padding: 15, gap: 15 }}>
            <TextField placeholder="Note" multiline />
            <NavButton title="Close" onPress={close} />
          </SafeAreaView>
        </Background>
      </Modal>
    </Example>
  );
}

const modes = ['date', 'time', 'datetime'] as const;

function Moments() {
  const [open, setOpen] = useState<(typeof modes)[number]>();
  const [moment, setMoment] = useState<Date>();
  return (
    <Example name={`DateTimePicker, chosen: ${moment?.toLocaleString('en-GB') ?? 'nothing yet'}`}>
      {modes.map((mode) => (
        <NavButton key={mode} title={`Choose a ${mode}`} onPress={() => setOpen(mode)} />
      ))}
      {open && (
        <DateTimePicker
          mode={open}
          isVisible
          date={moment}
          onCancel={() => setOpen(undefined)}
          onConfirm={(chosen) => {
            setOpen(undefined);
            setMoment(chosen);
          }}
        />
      )}
    </Example>
  );
}

export function Dialogs() {
  return (
    <>
      <Note />
      <Moments />
    </>
  );
}
