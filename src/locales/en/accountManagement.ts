/**
 * English texts for switching accounts; `sId` needs a value named `id`.
 */
export default {
  current: 'Current Account',
  sId: 'User Id: {{id}}',
  add: 'Add New Account',
  change: 'Change Account',
};
