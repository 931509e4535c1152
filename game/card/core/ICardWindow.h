#pragma once
#include "game/card/fwd.h"

// The role of a window that lists the player's cards. By default all three are found among the window's own templates:
// CardController, CardData and RuneData.
class ICardWindow {
public:
  virtual ~ICardWindow() = default;

  virtual engine::Ref<::CardController> CardController();
  virtual engine::Ref<ICardListData> CardListData();
  virtual engine::Ref<IRuneListData> RuneListData();
  // None in a window where runes cannot be changed.
  virtual engine::Ref<RuneSettingPopupBase> RuneSettingPopup() { return {}; }

protected:
  WindowBase& Self();
};
