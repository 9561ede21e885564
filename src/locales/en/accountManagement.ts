export default {
  current: 'Current Account',
  sId: 'User Id: <0>{{id}}</0>',
  add: 'Add New Account',
  change: 'Change Account',
};
