#pragma once
#include <exception>
#include <functional>
#include <memory>
#include <string>
#include <vector>

namespace engine {

class Component;

using Action = std::function<void()>;

namespace detail {

// What joins a source with one who listens. The source holds it; subscriptions and owners only know of it, so what the
// handlers captured goes as soon as the source lets go of them.
class Link {
public:
  Link() = default;
  Link(const Link&) = delete;
  Link& operator=(const Link&) = delete;
  virtual ~Link() { Dispose(); }

  bool IsDisposed() const { return _isDisposed; }
  // Idempotent; runs the clean-up.
  void Dispose();
  // Runs once: at the disposal, or now when that has been.
  void OnDispose(Action cleanUp);

private:
  std::vector<Action> _cleanUp;
  bool _isDisposed = false;
};

// Logs the exception in flight with the owner's name.
void ReportException(const Component* owner) noexcept;
void ReportStreamError(const Component* owner, const std::exception_ptr& error) noexcept;

}  // namespace detail

// A copyable handle on a running subscription. Dropping it ends nothing.
class Subscription {
public:
  Subscription() = default;
  explicit Subscription(std::weak_ptr<detail::Link> link) : _link(std::move(link)) {}
  void Dispose() {
    if (auto link = _link.lock()) link->Dispose();
    _link.reset();
  }
  bool IsActive() const {
    auto link = _link.lock();
    return link && !link->IsDisposed();
  }

private:
  std::weak_ptr<detail::Link> _link;
};

// Several subscriptions that end together.
class Subscriptions {
public:
  void Add(Subscription subscription);
  // Disposes all; what comes later is kept again.
  void Clear();
  // Final: what is added later is disposed at once.
  void Dispose();

private:
  std::vector<Subscription> _all;
  size_t _limit = 16;
  bool _isDisposed = false;
};

std::string ErrorText(const std::exception_ptr& error);

// The error as an E, none when it is another kind.
template <class E>
std::unique_ptr<E> ErrorAs(const std::exception_ptr& error) {
  try {
    if (error) std::rethrow_exception(error);
  } catch (const E& found) {
    return std::make_unique<E>(found);
  } catch (...) {
  }
  return nullptr;
}

}  // namespace engine
