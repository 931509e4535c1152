#pragma once
#include "game/card/catalog/CardCatalogApi.h"
#include "game/card/fwd.h"
#include "game/framework/component/ControllerBase.h"

// Asks for the catalog once. It is ready when that request is over, in whatever way.
class CardCatalogController : public ControllerBase {
public:
  void OnInitialization() override;
  // The card with that many limit breaks, at the highest level that they allow.
  engine::Stream<CardRecord> GetCardByArousal(const CardRecord& baseCard, int arousal);

private:
  CardCatalogApi _cardCatalogApi;
  FIELDS_ON(ControllerBase)
};
