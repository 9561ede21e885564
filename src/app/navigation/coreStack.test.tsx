/*
 * Checks with two pages in a real navigator that opening the second one takes the focus from a
 * field on the first.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { act } from 'react';
import { TextInput } from 'react-native';
import type { RootStackParamList } from '#/constants/routes';
import { renderInApp } from '#/testing/renderInApp';
import { CoreStack } from './coreStack';

const Form = () => <TextInput autoFocus />;
const Next = () => null;

test('a field is left as another page covers it', async () => {
  const navigation = createNavigationContainerRef<RootStackParamList>();
  const app = await renderInApp(
    <NavigationContainer ref={navigation}>
      <CoreStack.Navigator screenOptions={{ headerShown: false }}>
        <CoreStack.Screen name="SECURITY" component={Form} />
        <CoreStack.Screen name="DEVICES" component={Next} />
      </CoreStack.Navigator>
    </NavigationContainer>,
  );
  const field = app.page.querySelector('input');
  // Makes sure that the field had the focus to begin with.
  expect(document.activeElement).toBe(field);
  await act(async () => navigation.navigate('DEVICES'));
  // The covered page must still be mounted. If it were removed, the focus would be lost anyway and
  // the next check would prove nothing.
  expect(field?.isConnected).toBe(true);
  expect(document.activeElement).not.toBe(field);
  await app.remove();
});
