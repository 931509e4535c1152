/*
 * Resets the members with the group, and after an insertion has the derived class work out the
 * duration again.
 */
#include "game/script/tween/TweenGroup.h"

namespace ScriptEngine {

void TweenGroup::Reset() {
  AbstractTween::Reset();
  for (TweenPtr& tween : _tweens) tween->Reset();
}

void TweenGroup::AddTween(TweenPtr tween) { InsertTween(static_cast<int>(_tweens.size()), std::move(tween)); }

void TweenGroup::InsertTween(int index, TweenPtr tween) {
  _tweens.insert(_tweens.begin() + index, std::move(tween));
  Initialize();
}

}  // namespace ScriptEngine
