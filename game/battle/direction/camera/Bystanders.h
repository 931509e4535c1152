#pragma once
#include <vector>

#include "engine/object/Ref.h"

class BattlePuppet;

// Whom a direction keeps off the field: they would stand behind a face that fills the picture, and hang a gauge over
// it. Who is not kept away by another direction comes back.
class Bystanders {
public:
  // In place of those before.
  void SendAway(std::vector<engine::Ref<BattlePuppet>> puppets);
  void CallBack() { SendAway({}); }

private:
  std::vector<engine::Ref<BattlePuppet>> _aside;
};
