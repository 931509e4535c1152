/*
 * Advances the clock and hands its reading to the registered tweens. Registering moves the list
 * node that a tween owns into the ticker's list, and removal moves it back, so an empty list in
 * the tween marks it as registered. Those that have stopped playing leave after the pass.
 */
#include "game/script/tween/Ticker.h"

#include "engine/app/Time.h"

namespace ScriptEngine {

void Ticker::Tick() {
  _elapsedTime += (UseUnscaledTime ? engine::Time::UnscaledDelta() : engine::Time::Delta()) * TimeScale;
  for (auto place = _nodes.begin(); place != _nodes.end(); ++place) {
    TweenPtr tween = *place;
    tween->Tick(_elapsedTime);
    if (!IsRegistered(*tween)) break;  // a listener has taken it out, so its place leads nowhere
    if (!tween->IsPlaying()) _removeList.push_back(tween);
  }
  for (TweenPtr& tween : _removeList) {
    // Asked again, since a later listener may have played it anew, which leaves it in its old
    // place.
    if (!tween->IsPlaying()) Remove(*tween);
  }
  _removeList.clear();
}

void Ticker::Register(AbstractTween& tween) {
  if (IsRegistered(tween)) return;
  *tween._nodePlace = tween.shared_from_this();
  _nodes.splice(_nodes.end(), tween._node);
}

void Ticker::Deregister(AbstractTween& tween) {
  if (!IsRegistered(tween)) return;
  tween.SetActive(false);
  Remove(tween);
}

void Ticker::DeregisterAll() {
  while (!_nodes.empty()) {
    TweenPtr tween = _nodes.front();
    Deregister(*tween);
  }
}

void Ticker::Remove(AbstractTween& tween) {
  if (!IsRegistered(tween)) return;
  tween._node.splice(tween._node.begin(), _nodes, tween._nodePlace);
  TweenPtr last = std::exchange(*tween._nodePlace, nullptr);  // the tween may end with it
}

}  // namespace ScriptEngine
