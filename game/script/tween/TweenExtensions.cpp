/*
 * Implements the chained calls, which are of two kinds. Settings, listeners, Play and Stop change
 * the tween itself and return the same pointer, while Delay, Repeat, Reverse and Yoyo put it
 * inside a new tween and return that. So the order of a chain matters: what follows a wrapping
 * call, a listener for instance, applies to the wrapper.
 */
#include "game/script/tween/TweenExtensions.h"

#include "game/script/tween/DelayedTween.h"
#include "game/script/tween/RepeatedTween.h"
#include "game/script/tween/ReversedTween.h"
#include "game/script/tween/SerialTween.h"

namespace ScriptEngine {
namespace {

TweenPtr Tell(TweenPtr tween, TweenEvent type, engine::Callback listener) {
  tween->AddEventLister(type, std::move(listener));
  return tween;
}

}  // namespace

// Needs a tween that a shared pointer already owns; shared_from_this throws otherwise, so none of
// these calls belongs in a tween's constructor.
TweenPtr TweenExtensions::Self() { return static_cast<AbstractTween*>(this)->shared_from_this(); }

TweenPtr TweenExtensions::Play() {
  TweenPtr self = Self();
  self->SetActive(true);
  return self;
}

TweenPtr TweenExtensions::Stop() {
  TweenPtr self = Self();
  self->SetActive(false);
  return self;
}

TweenPtr TweenExtensions::Ease(EasingFunction easeFunc) {
  TweenPtr self = Self();
  self->SetEaseFunc(std::move(easeFunc));
  return self;
}

TweenPtr TweenExtensions::Ease(std::string_view name) { return Ease(Easing::GetFunction(name)); }

TweenPtr TweenExtensions::Loop(bool isLoop) {
  TweenPtr self = Self();
  self->IsLoop = isLoop;
  return self;
}

TweenPtr TweenExtensions::OnPlay(engine::Callback listener) {
  return Tell(Self(), TweenEvent::Play, std::move(listener));
}
TweenPtr TweenExtensions::OnStop(engine::Callback listener) {
  return Tell(Self(), TweenEvent::Stop, std::move(listener));
}
TweenPtr TweenExtensions::OnStart(engine::Callback listener) {
  return Tell(Self(), TweenEvent::Start, std::move(listener));
}
TweenPtr TweenExtensions::OnComplete(engine::Callback listener) {
  return Tell(Self(), TweenEvent::Complete, std::move(listener));
}

TweenPtr TweenExtensions::Delay(float delayTime, float intervalTime) {
  return std::make_shared<DelayedTween>(Self(), delayTime, intervalTime);
}

TweenPtr TweenExtensions::Repeat(int repeatCount) { return std::make_shared<RepeatedTween>(Self(), repeatCount); }

TweenPtr TweenExtensions::Reverse() { return std::make_shared<ReversedTween>(Self()); }

TweenPtr TweenExtensions::Yoyo() {
  TweenPtr self = Self();
  // The same tween stands in both halves. For one of 1 s, 1.5 s into the whole is 0.5 s into the
  // reverse, which sends it to 0.5 s.
  return std::make_shared<SerialTween>(self->Ticker(), std::vector<TweenPtr>{self, Reverse()});
}

}  // namespace ScriptEngine
