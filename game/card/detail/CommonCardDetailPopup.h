#pragma once
#include "game/card/fwd.h"
#include "game/framework/popup/PopUp.h"

// One card's parameters and skills, from anywhere in the game: see PopUpManager::Card.
class CommonCardDetailPopup : public PopUp {
public:
  void OnInitialization() override;
  void OnShow() override;

  CommonCardDetailPopup& SetData(const CardRecord& card);
  // For the cards of others, whose growth stays secret.
  CommonCardDetailPopup& SetParameterSimple(bool isSimple);

private:
  engine::Ref<CardDetailParameterPanel> _cardParameterPanel;
  engine::Ref<SkillDetailPanel> _skillDetailPanel;
  engine::Ref<ImageLoader> _art;
  FIELDS_ON(PopUp, _cardParameterPanel, _skillDetailPanel, _art)
};
