/*
 * Shows the user's TeamP as a number beside a small currency icon, through a subscription that
 * rewrites the text as the value changes.
 */
#include "game/raid/TeamPtPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/shop/consume/Currency.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(TeamPtPanel);

void TeamPtPanel::OnInitialization() {
  _icon->Initialization();
  Currency::LoadSmallIcon(*_icon, "ui--mouko--item_117--1");
  Common::Data().User().TeamP.Subscribe(*this, [this](int points) { _text->SetText(std::to_string(points)); });
}
