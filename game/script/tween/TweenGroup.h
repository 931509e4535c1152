#pragma once
#include "game/script/tween/AbstractTween.h"

namespace ScriptEngine {

// Plays others, which are never played themselves.
class TweenGroup : public AbstractTween {
public:
  void Reset() override;
  void AddTween(TweenPtr tween);
  void InsertTween(int index, TweenPtr tween);

protected:
  TweenGroup(std::shared_ptr<::Ticker> ticker, std::vector<TweenPtr> tweens)
      : AbstractTween(std::move(ticker)), _tweens(std::move(tweens)) {}
  // Takes the duration from the tweens.
  virtual void Initialize() = 0;
  const std::vector<TweenPtr>& Tweens() const { return _tweens; }

private:
  std::vector<TweenPtr> _tweens;
};

}  // namespace ScriptEngine
