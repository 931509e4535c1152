/*
 * Spreads one server record over the button: any state other than Enabled makes it not
 * interactable, three texts go to their marks, and DisableInfoText is kept for others to read.
 */
#include "game/widgets/button/FirstScreenButton.h"

#include "game/net/records/Common.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/text/MarkText.h"

void FirstScreenButton::SetData(const engine::Rec<CorvaneServer::CommonButtonResponse>& data) {
  if (Button) Button->SetInteractable(data->StateKind == CorvaneServer::CommonButtonStateKind::Enabled);
  ShowMarkText(_badgeObject, _badgeText, data->BadgeText);
  ShowMarkText(_guideObject, _guideText, data->GuideText);
  ShowMarkText(_bannerObject, _bannerText, data->BannerText);
  DisableInfoText = data->DisableInfoText;
}

REGISTER(FirstScreenButton);
