#pragma once
#include "game/card/fwd.h"
#include "game/framework/window/ScreenBase.h"

class CardResetPanel;

// The grid of cards beside the details of the selected one. It is ready when those are.
class CardScreen : public ScreenBase {
public:
  void OnInitialization() override;
  void OnShow() override;

private:
  void InitializePanels();

  engine::Ref<CardThumbnailPanel> _cardThumbnailPanel;
  engine::Ref<CardRichDetailPanel> _cardRichDetailPanel;
  engine::Ref<CardResetPanel> _cardResetPanel;
  FIELDS_ON(ScreenBase, _cardThumbnailPanel, _cardRichDetailPanel, _cardResetPanel)
};
