/*
 * Draws a number or a free text and hides the badge when there is nothing to tell. Numbers pass
 * through _badgeCount to ShowCount; a free text goes around it, so BadgeCount() still gives the
 * last number.
 */
#include "game/widgets/button/BadgeCountIcon.h"

#include "engine/text/TextGraphic.h"

namespace Corvane::Framework {

void BadgeCountIcon::Initialization() {
  if (Initialized) return;
  ComponentUiBase::Initialization();
  _badgeCount.Subscribe(*this, [this](int count) { ShowCount(count); });
}

void BadgeCountIcon::OnShow() {
  if (_badgeObject) _badgeObject->SetActive(true);
}

void BadgeCountIcon::OnHide() {
  if (_badgeObject) _badgeObject->SetActive(false);
}

void BadgeCountIcon::SetBadgeCountText(const std::string& text) {
  if (_badgeText) _badgeText->SetText(text);
  SetVisible(!text.empty());
}

void BadgeCountIcon::ShowCount(int count) {
  // 99 stays "99", and 100 becomes "99+".
  if (_badgeText) _badgeText->SetText(count < 100 ? std::to_string(count) : "99+");
  SetVisible(count > 0);
}

REGISTER(BadgeCountIcon);

}  // namespace Corvane::Framework
