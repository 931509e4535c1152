/*
 * Writes the text into the badge, or does nothing if it has no text graphic.
 */
#include "game/widgets/button/BadgeTextIcon.h"

#include "engine/text/TextGraphic.h"

namespace Corvane::Framework {

void BadgeTextIcon::SetBadgeText(const std::string& text) {
  if (_badgeText) _badgeText->SetText(text);
}

REGISTER(BadgeTextIcon);

}  // namespace Corvane::Framework
