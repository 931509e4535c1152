/*
 * Loads the catalog into the window's shared CardCatalogData, and fetches single cards at a chosen
 * number of limit breaks.
 */
#include "game/card/catalog/CardCatalogController.h"

#include "game/card/catalog/CardCatalogData.h"
#include "game/card/core/CardPopupController.h"
#include "game/core/define/Card.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/WindowBase.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"

REGISTER(CardCatalogController);

void CardCatalogController::OnInitialization() {
  _cardCatalogApi.GetCatalog()
      .OnAnswer(
          *this,
          [this](const auto& answer) { RootWindow->GetData<CardCatalogData>()->CardGetCatalogResponse.Set(answer); })
      .Finally(*this, [this] { SetIsReady(true); });
}

engine::Stream<CardRecord> CardCatalogController::GetCardByArousal(const CardRecord& baseCard, int arousal) {
  // MaxLv must be the one without limit breaks, as their levels are added on top. With a MaxLv of
  // 60 and a LevelByArousal of 5, two limit breaks give level 70.
  int level = baseCard->Lv->MaxLv + arousal * Define::Card::LevelByArousal;
  return Common::PopUp().CardPopupController()->GetCardByMouko(std::to_string(baseCard->CardId), arousal, level);
}
