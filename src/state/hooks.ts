/*
 * Binds the React Redux hooks to this store's state and dispatch types.
 */
import { useDispatch, useSelector } from 'react-redux';
import type { AppDispatch } from './access';
import type { RootState } from './rootReducer';

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
