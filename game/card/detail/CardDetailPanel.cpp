/*
 * Builds a parameter panel and a skill panel from prefabs and passes each card on to both.
 * OnInitialization has to run first, since the other methods use the two created panels without a
 * test.
 */
#include "game/card/detail/CardDetailPanel.h"

#include "game/card/detail/CardDetailParameterPanel.h"
#include "game/card/skill/SkillDetailPanel.h"
#include "game/net/records/Cards.h"

REGISTER(CardDetailPanel);

void CardDetailPanel::OnInitialization() {
  _cardParameterPanel = AddCorvaneBehaviour(_cardParameterPanelPrefab, Transform());
  _skillDetailPanel = AddCorvaneBehaviour(_skillDetailPanelPrefab, _skillDetailPanelRoot);
}

void CardDetailPanel::OnShow() { ShowUis({_cardParameterPanel, _skillDetailPanel}); }

void CardDetailPanel::SetData(const CardRecord& card) {
  if (!card.Has()) return;
  _cardParameterPanel->SetData(card);
  _skillDetailPanel->SetSkillByCard(card);
}

// Changes only the skill panel's height, so the parameter panel keeps its own.
void CardDetailPanel::SetSizeForPopUp() { _skillDetailPanel->RectTransform()->SetHeight(_popUpSkillHeight); }
