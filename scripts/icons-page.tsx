// What make-icons.ts takes pictures of.
import { IconPinchlyConnect, IconQuenlow, IconQuenlowColour } from '@ql/frontend/drawings';
import type { ReactNode } from 'react';
import { AppRegistry } from 'react-native';

const SIDE = 1024;

const gradient = 'linear-gradient(45deg, #5000A2, #1E0673)';

interface PictureInputs {
  readonly name: string;
  readonly side?: number;
  readonly background?: string;
  readonly corners?: number;
  readonly children?: ReactNode;
}

const Picture = ({ name, side = SIDE, background, corners, children }: PictureInputs) => (
  <div
    id={name}
    style={{
      display: 'grid',
      placeItems: 'center',
      width: side,
      height: side,
      background,
      borderRadius: corners,
    }}
  >
    {children}
  </div>
);

const White = ({ side }: { readonly side: number }) => (
  <IconQuenlow width={side} height={side} fill="white" />
);

const Pictures = () => (
  <>
    <Picture name="icon" background={gradient}>
      <White side={0.62 * SIDE} />
    </Picture>
    {/* Android cuts an icon to its middle two thirds. */}
    <Picture name="icon-mark">
      <White side={0.42 * SIDE} />
    </Picture>
    <Picture name="icon-background" background={gradient} />
    <Picture name="launch">
      <IconQuenlowColour width={SIDE} height={SIDE} />
    </Picture>
    <Picture name="favicon" side={64} background={gradient} corners={12}>
      <White side={48} />
    </Picture>
    <Picture name="companion" side={240} background="#7fbfa6" corners={50}>
      <IconPinchlyConnect width={170} height={170} fill="white" />
    </Picture>
  </>
);

AppRegistry.registerComponent('icons', () => Pictures);
AppRegistry.runApplication('icons', { rootTag: document.body });
