#pragma once
#include "game/script/tween/TweenGroup.h"

namespace ScriptEngine {

// All at once; the shorter ones rest at their end.
class ParallelTween : public TweenGroup {
public:
  ParallelTween(std::shared_ptr<::Ticker> ticker, std::vector<TweenPtr> tweens);

protected:
  void Initialize() override;
  void Update(float prevPosition, float nextPosition) override;
};

}  // namespace ScriptEngine
