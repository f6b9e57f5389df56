import { type JsonMap, type ModelClass, RequestFailure, toList } from '@atrio/network';
import { formClient } from '../../network';

/** Makes one new entry of a list on the platform, however often it is tried and whatever becomes of the answers. */
export class CreateOnce<Params extends JsonMap, Entry> {
  private mayHaveArrived = false;

  constructor(
    private readonly path: string,
    private readonly entry: ModelClass<Entry>,
    /** Knows by what was sent the entry that it has become. */
    private readonly isSame: (entry: Entry, params: Params) => boolean,
  ) {}

  /** What a try has made of which no answer came. */
  async findMade(params: Params): Promise<Entry | undefined> {
    if (!this.mayHaveArrived) return undefined;
    const { data } = await formClient.get(this.path);
    return toList(data)
      .map((entry) => new this.entry(entry))
      .find((entry) => this.isSame(entry, params));
  }

  async create(params: Params): Promise<Entry> {
    const call = { params, options: { noRetry: true } };
    try {
      return new this.entry(await formClient.post(this.path, call));
    } catch (failure) {
      this.mayHaveArrived ||= !isRefusal(failure);
      const made = await this.findMade(params);
      if (made) return made;
      throw failure;
    }
  }
}

const isRefusal = (failure: unknown) =>
  failure instanceof RequestFailure && failure.status >= 400 && failure.status < 500;
