/*
 * Applies the server's state to a menu entry: whether it can be pressed, its three marks and the
 * reason for a lock.
 */
#include "game/home/menu/HomeButton.h"

#include "game/home/menu/ButtonMark.h"
#include "game/net/records/Common.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(HomeButton);

void HomeButton::OnInitialization() { Button()->Initialization(); }

void HomeButton::OnShow() { Button()->Show(); }

engine::Ref<SimpleButton> HomeButton::Button() {
  // Looked up on first use and then kept, so Button() also works before OnInitialization has run.
  if (!_button) _button = SceneObject()->Get<SimpleButton>();
  return _button;
}

void HomeButton::SetData(const CorvaneServer::CommonButtonResponse& data) {
  Button()->SetInteractable(data.StateKind == CorvaneServer::CommonButtonStateKind::Enabled);
  SetButtonMark(_badge, _badgeText, data.BadgeText);
  SetButtonMark(_banner, _bannerText, data.BannerText);
  SetButtonMark(_guideObject, _guideText, data.GuideText);
  DisableInfoText = data.DisableInfoText;
}
