import { OutsideService } from './outside_service';

export interface CrashReportsSdk {
  captureException(error: unknown): void;
  addBreadcrumb(text: string): void;
}

const service = new OutsideService<CrashReportsSdk>('crashReports');

/** Tells the makers of the app about errors, and what led to them. */
export const crashReports = {
  connect: service.connect.bind(service),

  captureException(error: unknown): void {
    const data = { message: String(error), stack: (error as Error | undefined)?.stack };
    service.tell('captureException', data, (sdk) => sdk.captureException(error));
  },

  /** A step of the way, such as a page that was opened. */
  addBreadcrumb(text: string): void {
    service.tell('addBreadcrumb', text, (sdk) => sdk.addBreadcrumb(text));
  },
};
