/*
 * Lasts as long as its tweens together and gives each its time counted from its own start.
 */
#pragma once
#include "game/script/tween/TweenGroup.h"

namespace ScriptEngine {

// One after another.
class SerialTween : public TweenGroup {
public:
  SerialTween(std::shared_ptr<::Ticker> ticker, std::vector<TweenPtr> tweens);

protected:
  void Initialize() override;
  void Update(float prevPosition, float nextPosition) override;
};

}  // namespace ScriptEngine
