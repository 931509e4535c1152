#pragma once
#include "game/battle/direction/PlayableImpactEffect.h"

class ImpactEffectMaster;

// Shows the impact effects of one skill after the other.
class ImpactEffectPlayer {
public:
  // It is a member of the owner.
  explicit ImpactEffectPlayer(engine::Component& owner) : _owner(owner) {}

  // Begins to load it, and gives what shows it: at once, or as soon as it has come.
  engine::Callback Prepare(const PlayableImpactEffect& effect, Define::Battle::PlayerKind triggerKind,
                           const ImpactEffectMaster& master);
  // Takes back all that was shown or is still to be.
  void Clear();

private:
  struct Order {
    PlayableImpactEffect Effect;
    Define::Battle::PlayerKind TriggerKind{};
    Define::Battle::ImpactKind ImpactKind{};
    bool FollowsGameSpeed = false;
  };

  void PlayOne(const Order& order);
  void PlayEach(const Order& order);
  // The effect manager knows the place by now.
  void Play(const Order& order);

  engine::Component& _owner;
  std::vector<engine::Ref<engine::Particles>> _particleList;
  engine::Subscriptions _loads;
};
