/*
 * Makes a badge from one of two members at the given root, fills it and returns it to the caller.
 * The second argument picks the kind: the text "3" gives a text badge, the number 3 a count badge.
 */
#include "game/widgets/button/BadgeController.h"

#include "game/widgets/button/BadgeCountIcon.h"
#include "game/widgets/button/BadgeTextIcon.h"

engine::Ref<BadgeTextIcon> BadgeController::AddBadge(const engine::Ref<engine::Transform>& root,
                                                     const std::string& badgeText) {
  auto badge = AddCorvaneBehaviour(_badgeTextIcon, root);
  badge->SetBadgeText(badgeText);
  return badge;
}

engine::Ref<BadgeCountIcon> BadgeController::AddBadge(const engine::Ref<engine::Transform>& root, int badgeCount) {
  auto badge = AddCorvaneBehaviour(_badgeCountIcon, root);
  badge->SetBadgeCount(badgeCount);
  return badge;
}

REGISTER(BadgeController);
