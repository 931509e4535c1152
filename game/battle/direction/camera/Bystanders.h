#pragma once
#include <utility>
#include <vector>

#include "engine/math/Vectors.h"
#include "engine/object/Ref.h"

class BattlePuppet;

// Who would stand behind a face that fills the picture, and hang a gauge over it.
class Bystanders {
public:
  // Until they are called back.
  void SendAway(const std::vector<engine::Ref<BattlePuppet>>& puppets, const engine::Ref<BattlePuppet>& except);
  void CallBack();
  // These alone, where they are among them.
  void CallBack(const std::vector<engine::Ref<BattlePuppet>>& puppets);

private:
  std::vector<std::pair<engine::Ref<BattlePuppet>, engine::Vec3>> _aside;  // and where they belong
};
