#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/net/records/fwd.h"

// What the screens of cards know of the popup that puts a rune on the selected card.
class RuneSettingPopupBase : public PopUp {
public:
  // The rune that the card wears now; it may be empty.
  virtual RuneSettingPopupBase& SetBaseRune(const engine::Rec<CorvaneServer::RuneUserRuneResponse>& rune) = 0;
  virtual void RefreshUiBySelectingCard() = 0;
  // Where it shows that rune.
  virtual engine::Ref<engine::Transform> BaseRunePlace() const = 0;
  FIELDS_ON(PopUp)
};
