#pragma once
#include <utility>

namespace CallbackExtension {

// Calls it when there is one. engine::Callback needs no such help.
template <class F, class... A>
void Call(const F& callback, A&&... arguments) {
  if (callback) callback(std::forward<A>(arguments)...);
}

}  // namespace CallbackExtension
