import { type ReviewCondition, setReviewState, showReview } from "@/core/review/review";

import { createAsyncAction, createReducer, on } from "../actions";
import { fetchWorker } from "../workers";

export const CHECK_REVIEW_REQUEST = "review/CHECK_REVIEW_REQUEST";
export const CHECK_REVIEW_SUCCESS = "review/CHECK_REVIEW_SUCCESS";
export const CHECK_REVIEW_FAILURE = "review/CHECK_REVIEW_FAILURE";

export const reviewAsync = createAsyncAction<{ condition: ReviewCondition }, boolean>(
  CHECK_REVIEW_REQUEST,
  CHECK_REVIEW_SUCCESS,
  CHECK_REVIEW_FAILURE,
);

/** Whether the last thing that the member did led to the question for a rating. */
export const review = createReducer(
  { showReview: false },
  on(reviewAsync.success, (_, isShown) => ({ showReview: isShown })),
);

export const reviewSaga = fetchWorker(reviewAsync, async ({ condition }) => {
  const isDue = await setReviewState(condition);
  if (isDue) showReview();
  return isDue;
});
