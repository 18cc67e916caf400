export interface Push {
  /** Starts the service and asks for the right to notify; completes when the user has answered. */
  start(appId: string): Promise<void>;
  /** The id of this installation; null while the service hasn't given one. */
  subscriptionId(): Promise<string | null>;
  /** Each later change of that id; returns the unsubscribe function. */
  onSubscription(listener: (id: string | null) => void): () => void;
  login(memberId: string): void;
  logout(): void;
  /** Taps on notifications, with the data they carry; returns the unsubscribe function. */
  onClick(listener: (data: Record<string, unknown>) => void): () => void;
}
