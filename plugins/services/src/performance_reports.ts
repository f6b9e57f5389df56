import { OutsideService } from './outside_service';

interface HttpMetric {
  method: string;
  /** Without its query, which may hold personal data. */
  url: string;
  status: number;
  milliseconds: number;
}

export interface PerformanceSdk {
  recordHttp(metric: HttpMetric): void;
}

const service = new OutsideService<PerformanceSdk>('performance');

/** Measures how long the platform takes. */
export const performance = {
  connect: service.connect.bind(service),

  recordHttp(metric: HttpMetric): void {
    service.tell('recordHttp', metric, (sdk) => sdk.recordHttp(metric));
  },
};
