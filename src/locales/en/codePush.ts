/**
 * English texts for app updates, with separate wording for a native update that is required, a
 * native update that is recommended and a JavaScript update that is ready to apply. The
 * placeholders `version` and `date` are filled by name, so renaming one here also means renaming
 * the value passed in.
 */
export default {
  isUpdate: 'Updated',
  isNotUpdate: 'There a new update ({{version}})',
  alreadyChecking: 'Already checking for updates',
  nativeForce: 'To continue, please update the app.',
  jsUpdateReady: 'The changes from the new version are ready to be applied.',
  update: 'Update',
  applyUpdate: 'Apply Changes',
  nativeUpdate: 'For new features and better access, it is recommended to update the app.',
  remindLater: 'Remind Me Later',
  updateDeadline: 'The update deadline is until {{date}}',
};
