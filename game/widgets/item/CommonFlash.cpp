/*
 * Plays a flash on a target together with its sound. Both public functions only choose effect,
 * scale and delay; Play preloads the effect and does the rest once it has arrived. The returned
 * subscription stands for that wait.
 */
#include "game/widgets/item/CommonFlash.h"

#include "engine/stream/Sources.h"
#include "game/audio/EffectManager.h"
#include "game/audio/SoundManager.h"
#include "game/core/define/Name.h"
#include "game/core/define/Sound.h"
#include "game/core/define/Ui.h"
#include "game/framework/Common.h"

namespace CommonFlash {
namespace {

engine::Subscription Play(engine::Component& owner, const engine::Ref<engine::Transform>& target, const char* effect,
                          float scale, float delaySound = 0) {
  return Common::Effect().Preload(effect, 1, /*isForceLocal=*/true, /*usePool=*/true).Subscribe(owner, [=] {
    // The target may have been destroyed while the effect was loading; then there is neither flash
    // nor sound.
    if (!target) return;
    Common::Effect()
        .SetParent(target)
        .SetLocalPosition({0, 0, Define::Animation::CommonUi::EffectPositionZ})
        .SetLocalScale({scale, scale, scale})
        .Play(effect, false);
    auto ring = [] { Common::Sound().PlaySe(Define::Se::Animation::CommonFlash); };
    // Without a delay the sound comes with the flash. A delayed one is bound to the target instead
    // of the owner, so it is dropped if the target goes first.
    if (delaySound <= 0) return ring();
    engine::Timer(delaySound).Subscribe(*target, ring);
  });
}

}  // namespace

engine::Subscription PlayLarge(engine::Component& owner, const engine::Ref<engine::Transform>& target) {
  return Play(owner, target, Define::Name::Animation::LargeFlash, Define::Animation::CommonUi::LargeScale);
}

engine::Subscription PlayMiddle(engine::Component& owner, const engine::Ref<engine::Transform>& target, float scale,
                                float delaySound) {
  return Play(owner, target, Define::Name::Animation::MiddleFlash, scale, delaySound);
}

}  // namespace CommonFlash
