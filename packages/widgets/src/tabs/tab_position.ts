type Follower = (position: number, isSwiped: boolean) => void;

/**
 * Tells a tab bar where the pages under it stand, at every frame: 1.5 is halfway from the second to the third.
 * The page's controller holds it and hands it to both.
 */
export class TabPosition {
  private readonly followers = new Set<Follower>();

  follow(follower: Follower): () => void {
    this.followers.add(follower);
    return () => this.followers.delete(follower);
  }

  /** `isSwiped` while a finger moves the pages, not while they slide to a tab that was tapped. */
  tell(position: number, isSwiped: boolean) {
    for (const follower of this.followers) follower(position, isSwiped);
  }
}
