#pragma once
#include <functional>

#include "engine/reflect/ClassInfo.h"
#include "game/core/LogUtility.h"
#include "game/script/fwd.h"

namespace ScriptEngine {

// How values of one type are interpolated and moved, the same for the whole process. The first factory of tweens
// registers the types of numbers, vectors and colours.
template <class T>
struct ValueUpdater {
  // The position may lie outside 0…1.
  std::function<T(const T& from, const T& to, float position)> Update;
  std::function<T(const T& from, const T& offset)> Offset;

  // An incomplete one changes nothing and says so in the log.
  static void Register(ValueUpdater updater) {
    if (updater.Update && updater.Offset) {
      Registered() = std::move(updater);
    } else {
      LogUtility::LogError("Invalid Updater: " + engine::SimpleName<T>());
    }
  }
  // For a type without one: jumps at the end, and has no offsets.
  static ValueUpdater GetUpdater() {
    if (Registered().Update) return Registered();
    LogUtility::LogError("ValueUpdater is not registered: " + engine::SimpleName<T>());
    return {[](const T& from, const T& to, float position) { return position == 1 ? to : from; },
            [](const T& from, const T&) { return from; }};
  }

private:
  static ValueUpdater& Registered() {
    static ValueUpdater updater;
    return updater;
  }
};

void RegisterStandardUpdaters();

}  // namespace ScriptEngine
