#pragma once
#include "engine/stream/Routine.h"

namespace engine {

// What was waited for will not come, and whoever had to be told has been. A stream that fails with it logs nothing. A
// routine that waits for such a stream ends there without a word, and so do those that wait for that routine.
struct Abandoned {};

// For the Await of a type whose co_await gives the first value of a stream itself; without one the routine is
// abandoned.
template <class T>
auto AwaitValue(const Stream<T>& stream) {
  struct SuspendForSureValue : detail::SuspendForValue<T> {
    T await_resume() const {
      std::optional<T> value = detail::SuspendForValue<T>::await_resume();
      if (!value) throw Abandoned();
      return *value;
    }
  };
  return SuspendForSureValue{Await(stream)};
}

}  // namespace engine
