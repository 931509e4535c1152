/*
 * Shared badge and click wiring for the button panels of both top screens.
 */
#include "game/team/top/TeamTopButtonPanelBase.h"

#include "engine/math/Numbers.h"
#include "engine/text/TextGraphic.h"
#include "game/widgets/button/SimpleButton.h"

void TeamTopButtonPanelBase::SetBadge(const std::string& text) {
  constexpr int most = 99;
  // Text that is no number counts as 0 and hides the badge. "12" is shown as it is, "150" becomes
  // "99+".
  int count = engine::ParseInt(text).value_or(0);
  _badgeObject->SetActive(count > 0);
  _badgeText->SetText(count > most ? std::to_string(most) + "+" : text);
}

void TeamTopButtonPanelBase::OnClick(const engine::Ref<SimpleButton>& button, engine::Action action) {
  button->Initialization();
  button->Show();
  button->OnClickAsObservable().Subscribe(*this, std::move(action));
}
