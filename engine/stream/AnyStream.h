#pragma once
#include <cstdint>

#include "engine/stream/AnyFunction.h"
#include "engine/stream/Link.h"

// The workings of streams, compiled once for all types: a value is a pointer, null in a stream without values.
// Stream.h and Subject.h put the types on them.
namespace engine {

enum class Clock { Game, Unscaled };
using ErrorHandler = std::function<void(std::exception_ptr)>;

namespace detail {

class AnyObserver;

// What a source speaks to. It keeps the observer alive.
class Outlet {
public:
  // `next` gets the value. Without `fail` an error is logged.
  static Outlet Listening(AnyFunction next, ErrorHandler fail, Action end);

  void Send(const void* value) const;
  void Fail(std::exception_ptr error) const;
  void End() const;
  void Dispose() const;
  bool IsDisposed() const;
  void OnDispose(Action cleanUp) const;
  // The link is disposed with the observer.
  void EndWith(const std::shared_ptr<Link>& link) const;
  Subscription Handle() const;

  // An observer before this one, disposed with it. `next` gets the value and this outlet, and what it throws becomes an
  // error of the stream. What has no function is passed on.
  Outlet Before(AnyFunction next, ErrorHandler fail = {}, Action end = {}) const;

  std::shared_ptr<AnyObserver> Observer;
};

class Source {
public:
  virtual ~Source() = default;
  virtual void Connect(const Outlet& outlet) = 0;
};

class AnyStream {
public:
  AnyStream() = default;
  explicit AnyStream(std::shared_ptr<Source> source);
  // `connect` gets the outlet of each subscriber.
  explicit AnyStream(AnyFunction connect);

  Subscription Listen(Component& owner, AnyFunction next, ErrorHandler fail, Action end) const;
  void Connect(const Outlet& outlet) const;
  explicit operator bool() const { return _source != nullptr; }

  // Each subscriber has a copy of `step`, which gets the value and the outlet.
  AnyStream Through(AnyFunction step) const;
  AnyStream Take(int count) const;
  AnyStream Skip(int count) const;
  AnyStream ThrottleFirst(int milliseconds) const;
  AnyStream Finally(Action cleanUp) const;

private:
  std::shared_ptr<Source> _source;
};

// Delivers to a snapshot of its subscribers: who comes during a delivery gets no part of it, who goes is not called
// any more.
class Hub : public Source, public std::enable_shared_from_this<Hub> {
public:
  Hub();
  ~Hub() override;
  static std::shared_ptr<Hub> Own(Hub* hub);
  AnyStream AsStream();

  void Connect(const Outlet& outlet) override;
  void Send(const void* value);
  void Fail(std::exception_ptr error);
  void End();
  // Lets go of everybody without a word.
  void Drop();
  bool HasObservers() const;
  bool IsFinished() const { return _isFinished; }

protected:
  template <class F>
  void Deliver(F deliver);

private:
  void Remove(const AnyObserver* observer);

  std::vector<Outlet> _outlets;
  std::exception_ptr _error;
  int _depth = 0;
  bool _hasGaps = false;
  bool _isFinished = false;
};

// A hub that has a value for those who come.
class ReplayingHub : public Hub {
public:
  void Connect(const Outlet& outlet) override;
  // Who was given a newer value by a set inside a handler is not given the older one after it.
  void Publish(const void* value);
  // Sends the value and ends.
  void Conclude(const void* value);
  // Without the present value.
  AnyStream Changes();

private:
  // Sends a copy, since the handler may replace the value; nothing when there is none to tell.
  virtual void Replay(const Outlet& outlet) const = 0;

  int64_t _version = 0;
};

// Copies share the hub, which is made at first use: most subjects are never listened to.
class AnySubject {
public:
  AnySubject() = default;
  AnySubject(const AnySubject& other);
  AnySubject(AnySubject&&) = default;
  AnySubject& operator=(const AnySubject& other);
  AnySubject& operator=(AnySubject&&) = default;

  void Send(const void* value) const;
  bool HasObservers() const;
  Hub& Shared() const;

private:
  mutable std::shared_ptr<Hub> _hub;
};

void BindTo(Component& owner, const std::shared_ptr<Link>& link);

double UnscaledNow();
// Runs the action once: in the first frame whose clock has reached the time, at the earliest in the next frame.
// Cancelled by disposing the link.
std::shared_ptr<Link> After(double seconds, Clock clock, Action action);
std::shared_ptr<Link> AfterFrameCount(int frames, Action action);

}  // namespace detail
}  // namespace engine
