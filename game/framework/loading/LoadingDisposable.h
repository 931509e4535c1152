#pragma once
#include "engine/stream/Stream.h"

// Runs its callback once: when it is disposed of or goes out of scope.
class [[nodiscard]] LoadingDisposable {
public:
  explicit LoadingDisposable(engine::Callback callback) : _callback(std::move(callback)) {}
  LoadingDisposable(LoadingDisposable&& other) noexcept : _callback(std::exchange(other._callback, {})) {}
  LoadingDisposable& operator=(LoadingDisposable&&) = delete;
  ~LoadingDisposable() { Dispose(); }

  void Dispose() { std::exchange(_callback, {})(); }

private:
  engine::Callback _callback;
};
