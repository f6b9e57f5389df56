/*
 * Turns what the browser tells about processor, system and memory into rows for FactsPanel. Rows
 * without a value stay in the list and get the panel's fallback text.
 */
import { browserFacts } from './browser_facts';
import { type Fact, FactsPanel } from './facts_panel';

async function cpuFacts(): Promise<Fact[]> {
  // `platform` isn't among the names browserFacts asks for; getHighEntropyValues returns it
  // unasked.
  const { architecture, bitness, platform, platformVersion, memory, cores } = await browserFacts();
  // Called by Array.from with the index: 2 cores give 8 rows. Without a core count the list is
  // empty.
  const core = (_: unknown, index: number): Fact[] => [
    [`[CPU ${index}] Architecture`, architecture],
    [`[CPU ${index}] Name`, undefined],
    [`[CPU ${index}] Socket`, undefined],
    [`[CPU ${index}] Vendor`, undefined],
  ];
  return [
    ['Kernel name', architecture],
    ['Kernel version', undefined],
    ['Kernel architecture', architecture],
    ['Kernel Bitness', bitness],
    ['Operating system name', platform],
    ['Operating system', platformVersion],
    ['User directory', undefined],
    ['User id', undefined],
    ['User name', undefined],
    ['User space bitness', undefined],
    ['Total physical memory', memory],
    ['Free physical memory', undefined],
    ['Total virtual memory', undefined],
    ['Free virtual memory', undefined],
    ['Virtual memory used by the process', undefined],
    ['Number of processors', cores, Array.from({ length: cores ?? 0 }, core).flat()],
  ];
}

export const CpuInfoPanel = () => <FactsPanel load={cpuFacts} />;
