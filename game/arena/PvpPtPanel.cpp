/*
 * Shows the player's SabbathP points beside their small icon. The text is written by a
 * subscription, so it follows the value without being asked to refresh.
 */
#include "game/arena/PvpPtPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/core/define/Name.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/shop/consume/Currency.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(PvpPtPanel);

void PvpPtPanel::OnInitialization() {
  _icon->Initialization();
  Currency::LoadSmallIcon(*_icon, Define::Name::IconAssetName::SabbathP);
  Common::Data().User().SabbathP.Subscribe(*this, [this](int points) { _text->SetText(std::to_string(points)); });
}
