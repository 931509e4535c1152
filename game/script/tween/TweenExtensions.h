#pragma once
#include <memory>

#include "engine/stream/Stream.h"
#include "game/script/tween/Easing.h"

namespace ScriptEngine {

using TweenPtr = std::shared_ptr<AbstractTween>;

// What can be said in one chain: tween.Tick(2, callback)->Ease("QuadOut")->OnComplete(next)->Play().
class TweenExtensions {
public:
  // Goes on where it was stopped.
  TweenPtr Play();
  TweenPtr Stop();
  TweenPtr Ease(EasingFunction easeFunc);
  // A name without a curve means "None".
  TweenPtr Ease(std::string_view name);
  TweenPtr Loop(bool isLoop = true);
  TweenPtr OnPlay(engine::Callback listener);
  TweenPtr OnStop(engine::Callback listener);
  TweenPtr OnStart(engine::Callback listener);
  TweenPtr OnComplete(engine::Callback listener);

  // Around this one: a new tween, which is to be played in its place. Times in seconds.
  TweenPtr Delay(float delayTime, float intervalTime = 0);
  TweenPtr Repeat(int repeatCount);
  TweenPtr Reverse();
  // There and back.
  TweenPtr Yoyo();

protected:
  ~TweenExtensions() = default;

private:
  TweenPtr Self();
};

}  // namespace ScriptEngine
