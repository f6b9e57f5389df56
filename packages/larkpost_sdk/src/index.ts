export { IMClient, type IMConnectStatus } from './im_client';
export { IMConversation } from './im_conversation';
export { ImBaseModel } from './im_frame';
export { ImFailure, ImHttp } from './im_http';
export { IMMessage } from './im_message';
export * from './im_models';
export type { IMOptions } from './im_options';
