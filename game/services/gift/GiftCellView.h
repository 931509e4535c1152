#pragma once
#include "engine/files/DateTime.h"
#include "game/net/records/fwd.h"
#include "game/widgets/list/CorvaneCellViewBase.h"

// A gift with its message. One that waits has the time left and a button, one of the history the time of its receipt.
class GiftCellView : public CorvaneCellViewBase {
public:
  engine::Ref<SimpleButton> ReceiveButton;

  void SetData(const CorvaneServer::GiftUserGiftResponse& gift);
  // Nothing on a row without a button.
  void SetClickButton(bool isEnabled, engine::Callback onClick);

  // Whole days above 48 hours, else hours, minutes and seconds. It does not tick.
  static std::string TimeLeftText(engine::TimeSpan left);

private:
  engine::Ref<engine::TextGraphic> _giftNameText;
  engine::Ref<engine::TextGraphic> _amountText;
  engine::Ref<engine::TextGraphic> _giftMessageText;
  engine::Ref<engine::SceneObject> _level;  // of a card
  engine::Ref<engine::TextGraphic> _currentLevelText;
  engine::Ref<engine::TextGraphic> _maxLevelText;
  // A layout has one of the two. Without its time it is hidden.
  engine::Ref<engine::TextGraphic> _receiveLimitTimeText;
  engine::Ref<engine::TextGraphic> _receiveTimeText;
  engine::SubscriptionSlot _receiveButtonDisposable;
  FIELDS_ON(CorvaneCellViewBase, ReceiveButton, _giftNameText, _amountText, _giftMessageText, _level, _currentLevelText,
            _maxLevelText, _receiveLimitTimeText, _receiveTimeText)
};
