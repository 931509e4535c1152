/*
 * Waits, then plays one sound, particle or clip, or runs several such routines side by side.
 * Strings and Refs are taken by value, as the routines go on after the caller's arguments are
 * gone.
 */
#include "game/raid/top/TeamRaidEffects.h"

#include "engine/animation/ClipPlayer.h"
#include "game/audio/EffectManager.h"
#include "game/audio/SoundManager.h"
#include "game/core/define/Ui.h"
#include "game/framework/Common.h"

namespace TeamRaidEffects {

engine::Routine PlaySe(engine::Component&, std::string soundName, float delaySec) {
  co_await engine::Seconds(delaySec);
  Common::Sound().PlaySe(soundName);
}

engine::Routine PlayParticle(engine::Component&, std::string effectName, engine::Ref<engine::Transform> parent,
                             float delaySec) {
  namespace Ui = Define::Animation::CommonUi;
  // Loading comes before the wait, so its time is added: 0.4 s of loading and a delay of 1 s make
  // 1.4 s.
  co_await Common::Effect().Preload(effectName, 1, /*isForceLocal=*/true, /*usePool=*/true);
  co_await engine::Seconds(delaySec);
  Common::Effect()
      .SetParent(parent)
      .SetLocalPosition({0, 0, Ui::EffectPositionZ})
      .SetLocalScale({Ui::MiddleScale, Ui::MiddleScale, Ui::MiddleScale})
      .Play(effectName);
}

engine::Routine PlayClip(engine::Component&, engine::Ref<engine::ClipPlayer> player, std::string clipName,
                         float delaySec) {
  co_await engine::Seconds(delaySec);
  player->SceneObject()->SetActive(true);
  player->Play(clipName);
  while (player && player->IsPlaying(clipName)) co_await engine::NextFrame();
}

// Starts all parts before it waits for the first, so parts of 1, 3 and 2 s take 3 s and not 6.
// Without parts it ends at once.
engine::Routine Together(engine::Component& owner, std::vector<engine::Routine> parts) {
  std::vector<engine::Run> runs;
  for (engine::Routine& part : parts) runs.push_back(engine::Start(owner, std::move(part)));
  for (engine::Run& run : runs) co_await run;
}

}  // namespace TeamRaidEffects
