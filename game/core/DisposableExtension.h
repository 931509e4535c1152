#pragma once

namespace DisposableExtension {

// For what a pointer or an optional holds. Subscriptions themselves may be disposed at any time.
template <class P>
void NullSafeDispose(const P& disposable) {
  if (disposable) disposable->Dispose();
}

}  // namespace DisposableExtension
