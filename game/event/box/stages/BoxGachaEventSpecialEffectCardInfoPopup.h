#pragma once
#include "game/event/box/BoxGachaEventData.h"
#include "game/framework/popup/PopUp.h"

class BoxGachaSpecialCardInfoCell;

// The cards that earn more in the event, as many as the layout has rows for.
class BoxGachaEventSpecialEffectCardInfoPopup : public PopUp {
public:
  void OnInitialization() override;
  BoxGachaEventSpecialEffectCardInfoPopup& SetData(const std::vector<BoxBonusCardRecord>& data);

private:
  std::vector<engine::Ref<BoxGachaSpecialCardInfoCell>> _cardInfoCellList;

  FIELDS_ON(PopUp, _cardInfoCellList)
};
