import { readableLines } from '@ql/application/support';
import { COMMON_TYPES, getGlobalContainer } from '@ql/core/container';
import { device } from '@ql/platform/device';
import type { RootState } from '@ql/state/store';
import { useCallback, useState } from 'react';
import { useSelector } from 'react-redux';

import { useLoaded } from '../widgets';
import type { Row, Run, Section, ToolRow, ViewerRow } from './tool';
import { ToolButton, ToolLines } from './widgets';

export function isAvailable({ needs }: Pick<Row | Section, 'needs'>): boolean {
  if (!needs) return true;
  if (needs === 'Android') return !device.isIOS;
  return getGlobalContainer().get(COMMON_TYPES.BuildConfiguration).moduleFlags[needs];
}

const nothing = () => undefined;

function Value({ select = nothing, read }: ViewerRow) {
  const selected = useSelector(select);
  const load = useCallback(async () => (read ? read() : selected), [read, selected]);
  const { value, error, isLoading } = useLoaded(load);
  return <ToolLines>{readableLines(isLoading ? 'Loading...' : (error ?? value))}</ToolLines>;
}

function Viewer(row: ViewerRow) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <ToolButton
        fullwidth
        title={isOpen ? row.label.replace('Show', 'Hide') : row.label}
        onPress={() => setOpen(!isOpen)}
      />
      {isOpen && <Value {...row} />}
    </>
  );
}

function Tool({ label, tool, run }: ToolRow & { readonly run: Run }) {
  const title = useSelector((state: RootState) =>
    typeof label === 'string' ? label : label(state),
  );
  return <ToolButton fullwidth title={title} onPress={() => void run(tool)} />;
}

interface RowsInputs {
  readonly rows: readonly Row[];
  readonly run: Run;
}

export const Rows = ({ rows, run }: RowsInputs) =>
  rows.filter(isAvailable).map((row, place) => {
    if ('Part' in row) return <row.Part key={place} run={run} />;
    if ('tool' in row) return <Tool key={place} run={run} {...row} />;
    return <Viewer key={place} {...row} />;
  });
