#include "game/script/tween/Tween.h"

namespace ScriptEngine {

Tween::Tween() {
  static const bool hasUpdaters = (RegisterStandardUpdaters(), true);
  (void)hasUpdaters;
}

// The clock and the tweens that play on it hold each other.
Tween::~Tween() { _ticker->Clear(); }

}  // namespace ScriptEngine
