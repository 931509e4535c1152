/*
 * Shows the player's episode keys as an icon with a tooltip and an amount, and fills them again
 * whenever the user data brings a new key record.
 */
#include "game/story/release/EpisodeReleaseKeyPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/core/MetricPrefixUtility.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/framework/tooltip/CommonToolTip.h"
#include "game/net/records/Common.h"
#include "game/net/records/CommonResponse.h"
#include "game/shop/consume/Currency.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(EpisodeReleaseKeyPanel);

void EpisodeReleaseKeyPanel::OnInitialization() {
  _icon->Initialization();
  _commonToolTip->Initialization();
  // Comes before the subscription, so that a value delivered while subscribing can still show the
  // panel.
  Hide();
  Common::Data().User().EpisodeReleaseKey.Subscribe(*this, [this](const auto& episode) {
    // A record without a key leaves the panel as it was.
    if (episode->ReleaseKey.Has()) SetKey(*episode->ReleaseKey);
  });
}

void EpisodeReleaseKeyPanel::SetKey(const CorvaneServer::CommonItemResponse& key) {
  if (_text) _text->SetText(MetricPrefixUtility::Convert(key.Amount));
  SetVisible(_text != nullptr);
  Currency::LoadSmallIcon(*_icon, key.IconAssetName);
  _commonToolTip->SetData(key.Name, key.Description);
  _icon->Show();
}
