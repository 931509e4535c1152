/*
 * Declares one AddBadge for texts and one for counts, each with its own source badge.
 */
#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/widgets/fwd.h"

// Puts marks on other things.
class BadgeController : public ControllerBase {
public:
  engine::Ref<BadgeTextIcon> AddBadge(const engine::Ref<engine::Transform>& root, const std::string& badgeText);
  engine::Ref<BadgeCountIcon> AddBadge(const engine::Ref<engine::Transform>& root, int badgeCount);

private:
  // Handed to AddCorvaneBehaviour; the badge that this returns is the one filled.
  engine::Ref<BadgeCountIcon> _badgeCountIcon;
  engine::Ref<BadgeTextIcon> _badgeTextIcon;
  FIELDS_ON(ControllerBase, _badgeCountIcon, _badgeTextIcon)
};
