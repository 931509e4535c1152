#pragma once
#include "game/framework/window/ScreenBase.h"

class CardCatalogDetailPanel;
class CardCatalogThumbnailPanel;

// It is ready when the first card's character stands, or when there is no card to show.
class CardCatalogScreen : public ScreenBase {
public:
  void OnInitialization() override;
  void OnShow() override;
  void OnClose() override;

private:
  engine::Ref<CardCatalogThumbnailPanel> _cardThumbnailPanel;
  engine::Ref<CardCatalogDetailPanel> _cardCatalogDetailPanel;
  FIELDS_ON(ScreenBase, _cardThumbnailPanel, _cardCatalogDetailPanel)
};
