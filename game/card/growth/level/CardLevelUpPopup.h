#pragma once
#include "game/card/growth/EnhancementPopupBase.h"

class LevelupCardParameterPanel;

// Feeds a card with items of experience, a stepper for each, and shows beforehand what it would become.
class CardLevelUpPopup : public EnhancementPopupBase {
public:
  enum class ExecuteButtonState { Default, MaxLevel, NoItemsSelected, NoBell };

  void OnInitialization() override;

  void SetData(const CardRecord& userCard) override;
  // Goes on with the raised card.
  void RefreshUi(const CardRecord& resultCard) { SetData(resultCard); }
  // The materials flash, then the gauge fills.
  engine::Routine PlayEnhancementAnimation();

private:
  void SetItemData(const engine::Rec<CorvaneServer::CardGetEnhanceInfoResponse>& info);
  void RefreshEstimate();
  // Takes back what the highest level does not need.
  void DropSurplus(size_t place);
  ExecuteButtonState CurrentButtonState() const;
  void OnClickExecute();
  engine::Routine Execute();

  engine::Ref<LevelupCardParameterPanel> _cardParameterPanel;
  engine::Ref<SimpleButton> _skipButton;
  CardRecord _baseCardData;
  engine::Rec<CorvaneServer::CardGetEnhanceInfoResponse> _info;             // absent while it is asked for
  std::vector<engine::Rec<CorvaneServer::CardEnhanceItemResponse>> _items;  // one for each slot
  FIELDS_ON(EnhancementPopupBase, _cardParameterPanel, _skipButton)
};
