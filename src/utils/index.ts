import { ArrayUtils } from './arrayUtils';
import { BooleanUtils } from './booleanUtils';
import { CryptoUtils } from './cryptoUtils';
import { DateUtils } from './dateUtils';
import { EnvUtils } from './envUtils';
import { FileUtils } from './fileUtils';
import { LanguageUtils } from './languageUtils';
import { NumberUtils } from './numberUtils';
import { ObjectUtils } from './objectUtils';
import { StringUtils } from './stringUtils';
import { StylesUtils } from './styleUtils';
import { TypeUtils } from './typeUtils';
import { ValidationUtils } from './validationUtils';

/**
 * The `...Utils` objects of this folder in one object. `AppUtils` in it is `LanguageUtils`, not the
 * class `AppUtils`.
 */
export const Utils = {
  StringUtils,
  TypeUtils,
  EnvUtils,
  ValidationUtils,
  NumberUtils,
  ArrayUtils,
  BooleanUtils,
  AppUtils: LanguageUtils,
  FileUtils,
  StylesUtils,
  DateUtils,
  CryptoUtils,
  ObjectUtils,
};
