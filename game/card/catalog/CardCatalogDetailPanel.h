#pragma once
#include "game/card/fwd.h"
#include "game/framework/component/SimplePanel.h"

class CardCatalogData;

// The selected card of the catalog, at any number of limit breaks. Each new card begins without one.
class CardCatalogDetailPanel : public SimplePanel {
public:
  struct ArousalToggle {
    engine::Ref<ToggleButton> Toggle;
    engine::Ref<::ArousalIcon> ArousalIcon;
    int ArousalCount = 0;
    FIELDS(Toggle, ArousalIcon, ArousalCount)
  };

  void OnInitialization() override;
  void OnShow() override;
  void OnClose() override;
  const engine::Ref<CardRichDetailPanel>& DetailPanel() const { return _cardRichDetailPanel; }

private:
  void SubscribeToggles();
  void SelectCard(int cardId);
  void SetCardData(int arousalCount);

  engine::Ref<CardRichDetailPanel> _cardRichDetailPanel;
  std::vector<ArousalToggle> _arousalSelectToggles;
  engine::Ref<CardCatalogData> _cardCatalogData;
  CardRecord _baseCard;  // it stays while a filter leaves no card
  engine::SubscriptionSlot _stageDisposable;
  FIELDS_ON(SimplePanel, _cardRichDetailPanel, _arousalSelectToggles)
};
