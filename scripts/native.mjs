import { spawnSync } from 'node:child_process';
import { cpSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { quietExpo, readJson, root, run } from './tools.mjs';

const SITE = 'exchange.example';
/** The name under which the app registers its root component. */
const { name: NAME } = readJson('app.json').expo;

/** Font files store text with two bytes per character. */
const inFont = (text) => new RegExp([...text].join('\\0'));

/** What the files of the native projects must contain or, with `false`, must not contain. */
const POINTS = [
  [
    'android',
    'app/src/main/AndroidManifest.xml',
    [
      ['no backup of what is stored', /allowBackup="false"/],
      ['no secure records on a new phone', /dataExtractionRules="@xml\/secure_store/],
      ['links of the exchange', new RegExp(`host="${SITE}" android:pathPrefix="/app/markets/"`)],
      ['its own links', /scheme="sorvena"/],
      ['the camera', /permission\.CAMERA"\/>/],
      [
        'no right that no screen uses',
        /(STORAGE|RECORD_AUDIO|ALERT_WINDOW|LOCATION|CONTACTS)"[^>]*(?<!node="remove")\/>/,
        false,
      ],
    ],
  ],
  [
    'android',
    'app/src/main/java/com/sorvena/app/MainActivity.kt',
    [["the app's component", new RegExp(`getMainComponentName\\(\\): String = "${NAME}"`)]],
  ],
  [
    'android',
    'app/src/main/java/com/sorvena/app/MainApplication.kt',
    [['a start that asks modules/host', /ExpoReactHostFactory\.getDefaultReactHost\(/]],
  ],
  [
    'ios',
    'Sorvena/AppDelegate.swift',
    [
      ["the app's component", new RegExp(`reactNativeFactoryModuleName: String { "${NAME}" }`)],
      // Newer iOS versions terminate apps that do not use scenes.
      ['a start by scenes', /class AppDelegate: ExpoAppDelegate, ExpoReactNativeFactoryProvider/],
    ],
  ],
  ['android', 'app/src/main/res/values-b+fa/strings.xml', [['a Persian name', /سورونا/]]],
  ['android', 'app/src/main/res/values/styles.xml', [['a start picture', /splashscreen_logo/]]],
  ['android', 'app/src/main/res/mipmap-anydpi-v26/ic_launcher.xml', [['an icon', /foreground/]]],
  [
    'ios',
    'Sorvena/Info.plist',
    [
      ['no stock texts', /Allow \$\(PRODUCT_NAME\)/, false],
      // The camera library may access the microphone; without a reason iOS would terminate the app.
      ['a reason for the microphone', /<key>NSMicrophoneUsageDescription/],
      // Without this reason, "Save Image" in the share sheet would terminate the app.
      ['a reason for new photos', /<key>NSPhotoLibraryAddUsageDescription/],
      [
        'the sides of the chart and the videos',
        /OrientationLandscapeLeft.*\s.*OrientationLandscapeRight/,
      ],
      ['the fonts', /Dana-SemiBold\.ttf.*\s.*Mulish_400Regular\.ttf/],
    ],
  ],
  ['ios', 'Sorvena.xcodeproj/project.pbxproj', [['the fonts', /Dana-Bold\.ttf in Resources/]]],
  ['ios', 'fonts/Dana-FaNum-Bold.ttf', [['the family', inFont('Dana-FaNum Bold')]]],
  [
    'ios',
    'Sorvena/Supporting/fa.lproj/InfoPlist.strings',
    [
      ['Persian reasons', /NSCameraUsageDescription = ".*دوربین/],
      ['a Persian reason for the microphone', /NSMicrophoneUsageDescription = ".*میکروفون/],
      ['a Persian reason for new photos', /NSPhotoLibraryAddUsageDescription = ".*عکس/],
    ],
  ],
  [
    'ios',
    'Sorvena/Sorvena.entitlements',
    [['links of the exchange', new RegExp(`applinks:${SITE}`)]],
  ],
  ['ios', 'Sorvena/Images.xcassets/AppIcon.appiconset/Contents.json', [['an icon', /1024/]]],
  // Both HTTP implementations must use the client of modules/host: others would send a withdrawal
  // again when its connection breaks.
  ...[
    'react-native/ReactAndroid/src/main/java/com/facebook/react/modules/network/NetworkingModule.kt',
    'expo/android/src/main/java/expo/modules/fetch/ExpoFetchModule.kt',
  ].map((file) => [
    'node_modules',
    file,
    [['the client that modules/host makes', /OkHttpClientProvider\.createClient\(/]],
  ]),
];

/** Whether the Android build finds `modules/host` and the class in it that selects the script. */
const isLinked = (folder) => {
  const { stdout } = spawnSync(
    'npx',
    ['expo-modules-autolinking', 'resolve', '--platform', 'android', '--json'],
    { cwd: folder, encoding: 'utf8' },
  );
  const parts = JSON.parse(stdout).modules.flatMap(({ projects = [] }) => projects);
  const { modules = [], packages = [] } = parts.find(({ name }) => name === 'host') ?? {};
  return modules.length === 1 && packages.length === 1;
};

/** Generates both native projects in a temporary folder and checks their files. */
export const checkNativeProjects = () => {
  const folder = mkdtempSync(join(tmpdir(), 'sorvena-'));
  try {
    for (const name of [
      'app.json',
      'app.config.js',
      'package.json',
      'modules',
      'scripts/iosFonts.js',
      'src/assets/app',
    ]) {
      cpSync(join(root, name), join(folder, name), { recursive: true });
    }
    symlinkSync(join(root, 'node_modules'), join(folder, 'node_modules'));
    const env = { ...quietExpo, CI: '1', EXPO_PUBLIC_WEB_DOMAIN: SITE };
    if (!run('npx', ['expo', 'prebuild', '--no-install'], env, folder)) return false;

    const faults = POINTS.flatMap(([system, file, points]) => {
      const text = readFileSync(join(folder, system, file), 'utf8');
      return points
        .filter(([, pattern, isWanted = true]) => pattern.test(text) !== isWanted)
        .map(([point]) => `${system}/${file}: ${point}`);
    });
    if (!isLinked(folder)) faults.push('modules/host: its link');
    for (const fault of faults) console.error(`Missing in ${fault}`);
    return faults.length === 0;
  } finally {
    rmSync(folder, { recursive: true, force: true });
  }
};

if (process.argv[1] === import.meta.filename) process.exit(checkNativeProjects() ? 0 : 1);
