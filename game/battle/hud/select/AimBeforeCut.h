#pragma once
#include <map>

#include "engine/math/Vectors.h"
#include "game/battle/flow/data/BattleStatus.h"

class PlayableHudController;

// The view cuts when a skill is chosen, and its targets leap aside. A hand that is already on its way finds them where
// they stood.
class AimBeforeCut {
public:
  // Just before the view cuts.
  void Remember(const BattlePawns& targets, const PlayableHudController& huds);
  // Whom the present tap was meant for, by unit. It has met that one in the new view, or nobody: 0.
  int MeantUnit(int metUnit, const PlayableHudController& huds) const;

private:
  std::map<int, engine::Rect> _places;  // by unit
  double _time = 0;
};
