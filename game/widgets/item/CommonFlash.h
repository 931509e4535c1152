#pragma once
#include "engine/fwd.h"
#include "engine/stream/Link.h"
#include "game/core/define/Ui.h"

// The flash and its sound that announce what the player has received. Both come when the effect is loaded, unless the
// owner has gone by then.
namespace CommonFlash {

engine::Subscription PlayLarge(engine::Component& owner, const engine::Ref<engine::Transform>& target);
// Its sound may come some seconds later.
engine::Subscription PlayMiddle(engine::Component& owner, const engine::Ref<engine::Transform>& target,
                                float scale = Define::Animation::CommonUi::MiddleScale, float delaySound = 0);

}  // namespace CommonFlash
