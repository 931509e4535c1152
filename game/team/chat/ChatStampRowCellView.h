/*
 * Holds the parts of a grid row that ChatStampScroller fills: a row owns a list of places, and
 * each place has a picture, a button and its click subscription.
 */
#pragma once
#include "engine/ui/ListView.h"
#include "game/widgets/fwd.h"

// One place in a row of stamps.
class ChatStampCellView : public engine::Component {
public:
  static constexpr bool IsRectangular = true;

  engine::Ref<ImageLoader> StampImage;
  engine::Ref<SimpleButton> StampButton;
  // Kept with the place, not the stamp, since a place is given other stamps as rows are filled
  // again.
  engine::SubscriptionSlot StampDisposable;
  FIELDS(StampImage, StampButton)
};

class ChatStampRowCellView : public engine::ListCell {
public:
  std::vector<engine::Ref<ChatStampCellView>> ChatStampCellViews;
  FIELDS_ON(ListCell, ChatStampCellViews)
};
