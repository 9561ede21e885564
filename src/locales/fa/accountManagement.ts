export default {
  current: 'حساب فعلی',
  sId: 'شناسه کاربری: <0>{{id}}</0>',
  add: 'افزودن حساب جدید',
  change: 'تغییر حساب',
};
