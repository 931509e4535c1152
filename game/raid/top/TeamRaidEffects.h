#pragma once
#include <string>
#include <vector>

// The small steps of the top screen's shows. Delays are seconds from the start of the routine.
namespace TeamRaidEffects {

engine::Routine PlaySe(engine::Component& owner, std::string soundName, float delaySec);
// The delay runs once the effect is loaded.
engine::Routine PlayParticle(engine::Component& owner, std::string effectName, engine::Ref<engine::Transform> parent,
                             float delaySec);
// Shows the player's object and plays the clip; ends when that has ended or was replaced.
engine::Routine PlayClip(engine::Component& owner, engine::Ref<engine::ClipPlayer> player, std::string clipName,
                         float delaySec);
// All at once; ends with the last.
engine::Routine Together(engine::Component& owner, std::vector<engine::Routine> parts);

}  // namespace TeamRaidEffects
