/*
 * Ends subscriptions once and turns failures into log lines. A link marks itself disposed and then
 * runs its clean-ups, while a list of subscriptions reaches its links through weak handles and
 * disposes those that still exist. What a clean-up throws is logged here, so the remaining ones
 * still run.
 */
#include "engine/stream/Link.h"

#include <algorithm>
#include <utility>

#include "engine/files/Log.h"
#include "engine/object/SceneObject.h"
#include "engine/stream/Abandoned.h"

namespace engine {

namespace detail {

void Link::Dispose() {
  if (_isDisposed) return;
  _isDisposed = true;
  // The list is moved out first, so an action may come back to this link: a second Dispose
  // returns, a new clean-up runs at once.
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

namespace {

std::string NameOf(const Component* owner) {
  if (!owner) return "";
  auto object = owner->SceneObject();
  return owner->ClassName() + (object ? " of " + object->Name() : "") + ": ";
}

}  // namespace

void ReportStreamError(const Component* owner, const std::exception_ptr& error) noexcept {
  if (!ErrorAs<Abandoned>(error)) Log::Error(NameOf(owner) + ErrorText(error), "exception");
}

void ReportException(const Component* owner) noexcept { ReportStreamError(owner, std::current_exception()); }

}  // namespace detail

std::string ErrorText(const std::exception_ptr& error) {
  try {
    if (error) std::rethrow_exception(error);
  } catch (const std::exception& e) {
    return e.what();
  } catch (const Abandoned&) {
    return "abandoned";
  } catch (...) {
    return "unknown error";
  }
  return "";
}

void Subscriptions::Add(Subscription subscription) {
  if (_isDisposed) return subscription.Dispose();
  // Ended subscriptions are swept out only at the limit, which keeps adding cheap. If 20 of 32 are
  // still active, the next sweep comes at 40; if 5 are, at 16.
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
