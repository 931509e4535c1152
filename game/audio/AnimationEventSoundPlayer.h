#pragma once
#include "game/framework/component/CorvaneBehaviour.h"

namespace Corvane::Framework {

// Lets the events of clips play sound effects.
class AnimationEventSoundPlayer : public CorvaneBehaviour {
public:
  void PlaySe(const std::string& location);
  FIELDS_ON(CorvaneBehaviour, METHOD(PlaySe))
};

}  // namespace Corvane::Framework
