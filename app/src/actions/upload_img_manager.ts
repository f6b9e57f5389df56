import { Model, type RequestFailure, text } from '@atrio/network';
import { media } from '@atrio/plugins';
import { failureText, formClient } from '../network';

/** The outcome of an upload. */
class UploadImgModel extends Model({
  id: text,
  url: text,
}) {
  /** Why it failed. */
  message = '';

  get isSuccess(): boolean {
    return this.url !== '';
  }
}

export const UploadImgManager = {
  /** A picture of a construction's progress. */
  uploadImage: (picture: File): Promise<UploadImgModel> =>
    upload('construction_progress', picture, picture.name),

  /** A new picture of the user, made smaller before it is sent. */
  async update(picture: Blob): Promise<UploadImgModel> {
    const small = await media.compress(picture);
    return small ? upload('avatar', small, 'upload.jpg') : failed('圖片無法讀取');
  },
};

async function upload(type: string, picture: Blob, fileName: string): Promise<UploadImgModel> {
  const form = new FormData();
  form.set('type', type);
  form.set('image', picture, fileName);
  return formClient.postUpload(form).then(
    (reply) => new UploadImgModel(reply),
    (failure: RequestFailure) => failed(failureText(failure)),
  );
}

const failed = (message: string) => Object.assign(new UploadImgModel(), { message });
