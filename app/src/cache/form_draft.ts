import { clock, readJson } from '@atrio/basics';
import { SpManager } from '@atrio/cache';
import { type JsonMap, toMap } from '@atrio/network';
import { loadManager, PageScope } from '@atrio/toolkit';
import { action, reaction } from 'mobx';
import { onUserChange, userInfoManager } from '../user';

SpManager.keepSecret('ChatDrafts');

const readAll = () => toMap(readJson(SpManager.getString('ChatDrafts')));

function keep(name: string, draft: JsonMap): void {
  const { [name]: _, ...others } = readAll();
  const all = Object.keys(draft).length ? { ...others, [name]: draft } : others;
  if (Object.keys(all).length) SpManager.setString('ChatDrafts', JSON.stringify(all));
  else SpManager.remove('ChatDrafts');
}

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

type Form<Answers> = {
  /** It changes what is saved, and begins with that: who leaves it gives the change up. */
  isChange?: boolean;
  /** All that is typed and chosen, as JSON can hold it. */
  read(): Answers;
  write(answers: Answers): void;
};

/** For a form whose answers are fields of one object. */
export const fieldsOf = <Holder extends object, Name extends keyof Holder>(
  holder: Holder,
  ...names: Name[]
): Form<Pick<Holder, Name>> => ({
  read: () => Object.fromEntries(names.map((name) => [name, holder[name]])) as Pick<Holder, Name>,
  write: (answers) => void Object.assign(holder, answers),
});

/** So long a tap waits for what is being filled in. */
const patience = 5000;

type State<Answers> = {
  /** Whose it is; '' for a visitor. */
  owner: string;
  /** What the form says by itself. */
  known: Answers;
  /** What somebody has made of it: also what they have emptied. */
  typed: Partial<Answers>;
};

/**
 * What somebody makes of a form is there when they come back, also after a restart, until it is sent or cleared, or
 * they sign out. What the form says by itself, such as what was sent last, is kept apart, and fills the gaps.
 * Of a change to what is saved, only what was typed when the app was closed beneath the form comes back, and only where
 * the same is saved as then.
 */
export class FormDraft<Answers extends JsonMap> {
  private readonly blank: Answers;
  private state: State<Answers>;
  /** That of a member who has left. */
  private left?: State<Answers>;
  /** What stood in the form when it was last looked at. */
  private shown!: Answers;
  /** What was saved then, of a change from an earlier run. */
  private savedThen: Partial<Answers> = {};
  private readonly ends: (() => void)[];
  /** What is on its way, to be filled in. */
  private readonly coming = new Set<Promise<unknown>>();

  constructor(
    /** Tells it from all other forms. */
    private readonly name: string,
    private readonly form: Form<Answers>,
  ) {
    this.blank = form.read();
    this.state = { owner: userInfoManager.userId, known: this.blank, typed: this.restore() };
    this.show();
    this.ends = [
      reaction(
        () => JSON.stringify(form.read()),
        (json) => this.note(JSON.parse(json)),
      ),
      onUserChange(() => this.followUser()),
    ];
    PageScope.making?.own(this.dispose);
  }

  /** For a form without a page of its own. */
  readonly dispose = (): void => {
    for (const end of this.ends) end();
    if (this.form.isChange) keep(this.name, {});
  };

  /** Something has been typed or chosen. */
  get isBegun(): boolean {
    return Object.keys(this.state.typed).length > 0;
  }

  /** Adds to what the form says by itself; what somebody has made of it stays. */
  fill(known: Partial<Answers>): void {
    const state = this.left ?? this.state; // they may have left while it was looked for
    state.known = { ...state.known, ...known };
    for (const name of Object.keys(known)) {
      if (name in this.savedThen && !isSame(known[name], this.savedThen[name])) delete state.typed[name];
    }
    this.show();
  }

  /** By the time this settles, more has been filled in. */
  fillLater(filling: Promise<unknown>): void {
    this.coming.add(filling);
    void filling.finally(() => this.coming.delete(filling));
  }

  /**
   * For a tap that sends a form in which something is missing: as long as that may be on its way, the screen is covered.
   * False when the back key has called the tap off.
   */
  async waitUntilFilled(): Promise<boolean> {
    if (!this.coming.size) return true;
    const filling = () => Promise.race([Promise.all(this.coming), clock.wait(patience)]);
    return loadManager.cover(filling, { mayStop: true }).then(
      () => true,
      () => false,
    );
  }

  /** Another form of this name may have been typed in or sent since. */
  followOthers(): void {
    this.state.typed = this.restore();
    this.show();
  }

  @action clear(): void {
    if (this.form.isChange) return this.form.write(this.blank);
    this.begin(this.blank);
    this.show();
  }

  /** It has been sent. The form stays as it is, and nothing of it is unsent. */
  end(): void {
    this.begin(this.form.read());
  }

  private begin(known: Answers): void {
    this.state = { ...this.state, known, typed: {} };
    keep(this.name, {});
  }

  @action private show(): void {
    this.shown = { ...this.state.known, ...this.state.typed };
    this.form.write(this.shown);
  }

  private note(answers: Answers): void {
    const { known, typed } = this.state;
    const differs = (name: keyof Answers, others: Answers) => !isSame(answers[name], others[name]);
    const changed = Object.keys(answers).filter((name) => differs(name, this.shown)) as (keyof Answers)[];
    for (const name of changed) {
      if (differs(name, known)) typed[name] = answers[name];
      else delete typed[name];
      delete this.savedThen[name];
    }
    this.shown = answers;
    if (changed.length) this.store();
  }

  private store(): void {
    const { known, typed } = this.state;
    const saved = { ...known, ...this.savedThen };
    keep(this.name, this.form.isChange && this.isBegun ? { typed, saved } : typed);
  }

  /** Chats had mere texts once. What another version kept in another form is left out. */
  private restore(): Partial<Answers> {
    const stored = readAll()[this.name];
    const { typed, saved } = this.form.isChange ? toMap(stored) : { typed: stored };
    this.savedThen = toMap(saved) as Partial<Answers>;
    const draft = typeof typed === 'string' ? { text: typed } : toMap(typed);
    const fits = ([name, answer]: [string, unknown]) => typeof answer === typeof this.blank[name];
    return Object.fromEntries(Object.entries(draft).filter(fits)) as Partial<Answers>;
  }

  /** What a visitor has typed goes along when they sign in. What a member has typed only the same one finds again. */
  private followUser(): void {
    const { userId: owner } = userInfoManager;
    if (this.state.owner === owner) return;
    if (this.state.owner) {
      this.left = this.state;
      this.state = { owner, known: this.blank, typed: {} };
    }
    if (owner) {
      const { known, typed } = this.left?.owner === owner ? this.left : this.state;
      this.state = { owner, known, typed: { ...typed, ...this.state.typed } };
      this.left = undefined;
      if (this.isBegun) this.store();
    }
    this.show();
  }
}
