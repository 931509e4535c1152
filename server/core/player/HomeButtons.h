#pragma once
#include <string>

#include "server/core/Hook.h"

// Home shows the state of many features and knows the rules of none.
namespace server {

// A feature sets the lock, badge or ribbon of its button: buttons.Gift.Edit().BadgeText = BadgeText(count).
using OnHomeButtons = Hook<struct HomeButtonsTag, HomeButtonsResponse&>;
// All fourteen, enabled unless a feature says otherwise. The two with an icon are not offered until one gives it.
Rec<HomeButtonsResponse> HomeButtonsOf(Call& call);
// Empty for none, "99+" for many.
std::string BadgeText(int count);

// Home runs this on the answer with which the player enters it, for what is told once: the arena's weekly reward.
using OnHomeEntered = Hook<struct HomeEnteredTag, HomeResponse&>;

}  // namespace server
