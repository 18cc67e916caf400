import { RecyclerViewManager } from "@shopify/flash-list/dist/recyclerview/RecyclerViewManager";

/**
 * FlashList 2.0 throws when a row reports its size after the list has become shorter, as after a
 * deletion. Such a row has no size now, which only makes the list lay itself out again.
 */
const { getLayout } = RecyclerViewManager.prototype;
RecyclerViewManager.prototype.getLayout = function (this: RecyclerViewManager<unknown>, index) {
  const isGone = this.hasLayout() && !this.tryGetLayout(index);
  return isGone ? { x: 0, y: 0, width: 0, height: 0 } : getLayout.call(this, index);
};
