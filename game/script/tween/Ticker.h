#pragma once
#include "game/script/tween/AbstractTween.h"

namespace ScriptEngine {

// The clock of tweens: drives those that play, in the order in which they began. Its owner ticks it once a frame.
class Ticker {
public:
  float TimeScale = 1;
  bool UseUnscaledTime = false;  // goes on while the game time stands still

  float GetTime() const { return _elapsedTime; }  // seconds
  void Tick();

  // A tween registers itself when it plays.
  void Register(AbstractTween& tween);
  void Deregister(AbstractTween& tween);
  // Stops all.
  void DeregisterAll();
  // Lets go of all without a word.
  void Clear() { _nodes.clear(); }

private:
  static bool IsRegistered(const AbstractTween& tween) { return tween._node.empty(); }
  void Remove(AbstractTween& tween);

  std::list<TweenPtr> _nodes;
  float _elapsedTime = 0;
  std::vector<TweenPtr> _removeList;  // of one tick; kept for its memory
};

}  // namespace ScriptEngine
