/*
 * Shows the player's bells in the header. The icon is loaded once, while the text follows the user
 * data: each change of Bell rewrites it, shortened by MetricPrefixUtility.
 */
#include "game/shop/BellPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/core/MetricPrefixUtility.h"
#include "game/core/define/Name.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/shop/consume/Currency.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(BellPanel);

void BellPanel::OnInitialization() {
  _icon->Initialization();
  Currency::LoadSmallIcon(*_icon, Define::Name::IconAssetName::Bell);
  Common::Data().User().Bell.Subscribe(*this, [this](int bell) {
    if (_text) _text->SetText(MetricPrefixUtility::Convert(bell));
  });
}
