#include "engine/stream/Link.h"

#include <algorithm>

#include "engine/files/Log.h"
#include "engine/object/SceneObject.h"
#include "engine/stream/Stream.h"

namespace engine {

namespace detail {

void Link::Dispose() {
  if (_isDisposed) return;
  _isDisposed = true;
  for (auto cleanUp = std::exchange(_cleanUp, {}); auto& action : cleanUp) {
    try {
      action();
    } catch (...) {
      ReportException(nullptr);
    }
  }
}

void Link::OnDispose(Action cleanUp) {
  if (!cleanUp) return;
  if (_isDisposed) return cleanUp();
  _cleanUp.push_back(std::move(cleanUp));
}

void AnyObserver::Fail(std::exception_ptr error) {
  if (IsOver()) return;
  _isEnded = true;
  try {
    if (_fail) {
      _fail(error);
    } else {
      ReportStreamError(Owner, error);
    }
  } catch (...) {
    ReportException(Owner);
  }
  Dispose();
}

void AnyObserver::End() {
  if (IsOver()) return;
  _isEnded = true;
  try {
    if (_end) _end();
  } catch (...) {
    ReportException(Owner);
  }
  Dispose();
}

void AnyObserver::Thrown() {
  if (IsOperator) {
    Fail(std::current_exception());
  } else {
    ReportException(Owner);
  }
}

void JoinOperator(AnyObserver& observer, std::weak_ptr<Link> link, AnyObserver& down) {
  observer.IsOperator = true;
  observer.Owner = down.Owner;
  down.OnDispose([link] { Subscription(link).Dispose(); });
}

namespace {

std::string NameOf(const Component* owner) {
  if (!owner) return "";
  auto object = owner->SceneObject();
  return owner->ClassName() + (object ? " of " + object->Name() : "") + ": ";
}

}  // namespace

void ReportStreamError(const Component* owner, const std::exception_ptr& error) noexcept {
  Log::Error(NameOf(owner) + ErrorText(error), "exception");
}

void ReportException(const Component* owner) noexcept { ReportStreamError(owner, std::current_exception()); }

}  // namespace detail

std::string ErrorText(const std::exception_ptr& error) {
  try {
    if (error) std::rethrow_exception(error);
  } catch (const std::exception& e) {
    return e.what();
  } catch (...) {
    return "unknown error";
  }
  return "";
}

void Subscriptions::Add(Subscription subscription) {
  if (_isDisposed) return subscription.Dispose();
  if (_all.size() >= _limit) {
    std::erase_if(_all, [](auto& one) { return !one.IsActive(); });
    _limit = std::max<size_t>(16, _all.size() * 2);
  }
  _all.push_back(std::move(subscription));
}

void Subscriptions::Clear() {
  for (auto all = std::exchange(_all, {}); auto& subscription : all) subscription.Dispose();
}

void Subscriptions::Dispose() {
  _isDisposed = true;
  Clear();
}

}  // namespace engine
