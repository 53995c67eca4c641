import { action, reducer } from '../kit';

export const connectionChange = action<boolean>('@@network-connectivity/CONNECTION_CHANGE');

export interface NetworkState {
  readonly isConnected: boolean;
}

export const networkReducer = reducer<NetworkState>({ isConnected: false }, (when) => {
  when(connectionChange, (_, isConnected) => ({ isConnected }));
});
