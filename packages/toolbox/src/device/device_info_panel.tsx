/*
 * Lists the device's facts in a fixed order, with the few that a browser can tell set among labels
 * that have no value. The label lists are split where a known value, such as the model, stands
 * between them.
 */
import { browserFacts } from './browser_facts';
import { type Fact, FactsPanel } from './facts_panel';

/** What only a phone's shell can tell. */
const ofTheBuild = [
  'version.previewSdkInt',
  'version.incremental',
  'version.codename',
  'version.baseOS',
  'board',
  'bootloader',
  'brand',
  'device',
  'display',
  'fingerprint',
  'hardware',
  'host',
  'id',
  'manufacturer',
];
const ofTheProduct = [
  'product',
  'supported32BitAbis',
  'supported64BitAbis',
  'supportedAbis',
  'tags',
  'type',
  'isPhysicalDevice',
  'androidId',
];

/**
 * The return type keeps the pair a tuple; inferred, it would be an array that doesn't fit Fact.
 */
const untold = (label: string): Fact => [label, undefined];

async function deviceFacts(): Promise<Fact[]> {
  const { platformVersion, model, languages, screen, connection } = await browserFacts();
  return [
    ...['version.securityPatch', 'version.sdkInt'].map(untold),
    ['version.release', platformVersion],
    ...ofTheBuild.map(untold),
    ['model', model],
    ...ofTheProduct.map(untold),
    ['languages', languages],
    ['screen', screen],
    ['connection', connection],
  ];
}

export const DeviceInfoPanel = () => <FactsPanel load={deviceFacts} />;
