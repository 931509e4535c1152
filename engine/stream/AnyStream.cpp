/*
 * Carries untyped values, errors and ends from sources to handlers through chains of observers.
 * Subscribing builds a chain from its end upward: Listen makes the last observer, operators put
 * others before it with Before, and the source gets the uppermost. Values then run down through
 * Next, while disposal runs up, since an outlet disposes the observer put before it. Hub is a
 * source with many subscribers, and ReplayingHub first replays to newcomers.
 */
#include "engine/stream/AnyStream.h"

namespace engine::detail {

// One link of a chain. It is an operator once Down is set; otherwise it is the last one, where
// errors without a handler are reported.
class AnyObserver : public Link {
public:
  AnyObserver(AnyFunction next, ErrorHandler fail, Action end)
      : _next(std::move(next)), _fail(std::move(fail)), _end(std::move(end)) {}

  void Next(const void* value) {
    if (IsOver()) return;
    try {
      if (_next) {
        _next.Call(value, &Down);
      } else if (IsOperator()) {
        Down.Send(value);
      }
    } catch (...) {
      // A throwing operator fails the stream, whereas a throwing last handler is reported and goes
      // on receiving.
      if (IsOperator()) return Fail(std::current_exception());
      ReportException(Owner);
    }
  }

  void Fail(const std::exception_ptr& error) {
    Finish([&] {
      if (_fail) return _fail(error);
      if (IsOperator()) return Down.Fail(error);
      ReportStreamError(Owner, error);
    });
  }

  void End() {
    Finish([&] {
      if (_end) return _end();
      if (IsOperator()) Down.End();
    });
  }

  const Component* Owner = nullptr;  // whose handler stands at the end of the chain
  Outlet Down;                       // the next of the chain

private:
  bool IsOperator() const { return Down.Observer != nullptr; }
  bool IsOver() const { return _isEnded || IsDisposed(); }

  template <class F>
  void Finish(F tell) {
    if (IsOver()) return;
    // Set before telling, so that whatever arrives during the handler is ignored. Dispose follows
    // even if the handler throws.
    _isEnded = true;
    try {
      tell();
    } catch (...) {
      ReportException(Owner);
    }
    Dispose();
  }

  AnyFunction _next;
  ErrorHandler _fail;
  Action _end;
  bool _isEnded = false;
};

namespace {

class FunctionSource : public Source {
public:
  explicit FunctionSource(AnyFunction connect) : _connect(std::move(connect)) {}
  void Connect(const Outlet& outlet) override { _connect.Call(&outlet); }

private:
  AnyFunction _connect;
};

// A stream whose subscribers go to connect(outlet).
template <class F>
AnyStream Connecting(F connect) {
  auto call = [](void* f, const void* down, const void*) { (*static_cast<F*>(f))(*static_cast<const Outlet*>(down)); };
  return AnyStream(AnyFunction(call, std::move(connect)));
}

// step(value, outlet) as the function of an operator.
template <class F>
AnyFunction Stepping(F step) {
  auto call = [](void* f, const void* value, const void* down) {
    (*static_cast<F*>(f))(value, *static_cast<const Outlet*>(down));
  };
  return {call, std::move(step)};
}

}  // namespace

Outlet Outlet::Listening(AnyFunction next, ErrorHandler fail, Action end) {
  return {std::make_shared<AnyObserver>(std::move(next), std::move(fail), std::move(end))};
}

void Outlet::Send(const void* value) const { Observer->Next(value); }
void Outlet::Fail(std::exception_ptr error) const { Observer->Fail(error); }
void Outlet::End() const { Observer->End(); }
void Outlet::Dispose() const { Observer->Dispose(); }
bool Outlet::IsDisposed() const { return Observer->IsDisposed(); }
void Outlet::OnDispose(Action cleanUp) const { Observer->OnDispose(std::move(cleanUp)); }
Subscription Outlet::Handle() const { return Subscription(Observer); }

void Outlet::EndWith(const std::shared_ptr<Link>& link) const {
  OnDispose([subscription = Subscription(link)]() mutable { subscription.Dispose(); });
}

Outlet Outlet::Before(AnyFunction next, ErrorHandler fail, Action end) const {
  Outlet before = Listening(std::move(next), std::move(fail), std::move(end));
  before.Observer->Owner = Observer->Owner;
  before.Observer->Down = *this;
  EndWith(before.Observer);
  return before;
}

AnyStream::AnyStream(std::shared_ptr<Source> source) : _source(std::move(source)) {}
AnyStream::AnyStream(AnyFunction connect) : _source(std::make_shared<FunctionSource>(std::move(connect))) {}

Subscription AnyStream::Listen(Component& owner, AnyFunction next, ErrorHandler fail, Action end) const {
  Outlet outlet = Outlet::Listening(std::move(next), std::move(fail), std::move(end));
  // Owner and binding precede Connect, in which Before copies the owner and a replaying hub may
  // already send.
  outlet.Observer->Owner = &owner;
  BindTo(owner, outlet.Observer);
  Connect(outlet);
  return outlet.Handle();
}

void AnyStream::Connect(const Outlet& outlet) const {
  if (_source && !outlet.IsDisposed()) _source->Connect(outlet);
}

AnyStream AnyStream::Through(AnyFunction step) const {
  // Each subscription gets its own copy of step, so a counter such as that of Take starts afresh.
  return Connecting(
      [source = *this, step = std::move(step)](const Outlet& down) { source.Connect(down.Before(step)); });
}

AnyStream AnyStream::Take(int count) const {
  return Through(Stepping([left = count](const void* value, const Outlet& down) mutable {
    if (left-- <= 0) return;
    // Noted before Send, during which another value may arrive and change the counter. With count
    // 2 the second value brings left to 0 and ends the stream.
    bool isLast = left == 0;
    down.Send(value);
    if (isLast) down.End();
  }));
}

AnyStream AnyStream::Skip(int count) const {
  return Through(Stepping([left = count](const void* value, const Outlet& down) mutable {
    if (left-- <= 0) down.Send(value);
  }));
}

AnyStream AnyStream::ThrottleFirst(int milliseconds) const {
  return Through(Stepping([milliseconds, open = -1.0](const void* value, const Outlet& down) mutable {
    double now = UnscaledNow();
    if (now < open) return;
    // With 200 milliseconds, a value at 5.0 passes, one at 5.1 is dropped and one at 5.3 passes
    // again.
    open = now + milliseconds / 1000.0;
    down.Send(value);
  }));
}

AnyStream AnyStream::Finally(Action cleanUp) const {
  return Connecting([source = *this, cleanUp = std::move(cleanUp)](const Outlet& down) {
    // In place before Connect, which may already end the stream.
    down.OnDispose(cleanUp);
    source.Connect(down.Before({}));
  });
}

Hub::Hub() = default;
Hub::~Hub() = default;

// Takes ownership, so it may be called only once for a hub; shared_from_this needs the hub to be
// owned.
std::shared_ptr<Hub> Hub::Own(Hub* hub) { return std::shared_ptr<Hub>(hub); }

AnyStream Hub::AsStream() { return AnyStream(shared_from_this()); }

template <class F>
void Hub::Deliver(F deliver) {
  if (_outlets.empty()) return;
  auto keep = shared_from_this();
  // Those who join during delivery wait for the next message. The list may grow but does not
  // shrink until the outermost delivery ends, so indices stay valid, and the copied pointer keeps
  // an observer alive during its call.
  size_t count = _outlets.size();
  _depth++;
  for (size_t i = 0; i < count; i++) {
    if (auto observer = _outlets[i].Observer) deliver(*observer);
  }
  if (--_depth == 0 && _hasGaps) {
    std::erase_if(_outlets, [](const Outlet& outlet) { return !outlet.Observer; });
    _hasGaps = false;
  }
}

void Hub::Connect(const Outlet& outlet) {
  if (_isFinished) return _error ? outlet.Fail(_error) : outlet.End();
  _outlets.push_back(outlet);
  // The weak pointer keeps subscribers from holding the hub, and raw serves only for comparison.
  outlet.OnDispose([weak = weak_from_this(), raw = outlet.Observer.get()] {
    if (auto hub = weak.lock()) hub->Remove(raw);
  });
}

void Hub::Send(const void* value) {
  if (!_isFinished) Deliver([&](AnyObserver& observer) { observer.Next(value); });
}

void Hub::Fail(std::exception_ptr error) {
  if (std::exchange(_isFinished, true)) return;
  _error = error;
  Deliver([&](AnyObserver& observer) { observer.Fail(error); });
}

void Hub::End() {
  if (!std::exchange(_isFinished, true)) Deliver([](AnyObserver& observer) { observer.End(); });
}

// Observers hear of neither an end nor an error, but later subscribers get an end from Connect.
void Hub::Drop() {
  if (!std::exchange(_isFinished, true)) Deliver([](AnyObserver& observer) { observer.Dispose(); });
}

bool Hub::HasObservers() const {
  for (const Outlet& outlet : _outlets) {
    if (outlet.Observer) return true;
  }
  return false;
}

void Hub::Remove(const AnyObserver* observer) {
  for (size_t i = 0; i < _outlets.size(); i++) {
    if (_outlets[i].Observer.get() != observer) continue;
    Outlet last = std::move(_outlets[i]);  // dies when the list is in order again
    if (_depth > 0) {
      // Erasing here would shift the entries under a running Deliver.
      _hasGaps = true;
    } else {
      _outlets.erase(_outlets.begin() + i);
    }
    return;
  }
}

void ReplayingHub::Connect(const Outlet& outlet) {
  auto keep = shared_from_this();
  int64_t replayed;
  do {
    replayed = _version;
    // The outlet is not in the list yet and would miss a value that its own handler publishes, so
    // it is replayed to until the version stays the same.
    Replay(outlet);
  } while (replayed != _version && !outlet.IsDisposed());  // the handler set a new value
  if (!outlet.IsDisposed()) Hub::Connect(outlet);
}

void ReplayingHub::Publish(const void* value) {
  int64_t version = ++_version;
  Deliver([&](AnyObserver& observer) {
    // If a handler publishes 8 while 7 is being delivered, the remaining observers have already
    // got 8, and 7 must not follow it.
    if (version == _version) observer.Next(value);
  });
}

void ReplayingHub::Conclude(const void* value) {
  // A handler may release the last other reference during Send, before End is called.
  auto keep = shared_from_this();
  Send(value);
  End();
}

AnyStream ReplayingHub::Changes() {
  // The qualified call skips the replay.
  return Connecting([hub = shared_from_this()](const Outlet& outlet) { hub->Hub::Connect(outlet); });
}

// Shared makes a missing hub in the other subject, so that both end up with the same one.
AnySubject::AnySubject(const AnySubject& other) : _hub(other.Shared().shared_from_this()) {}

AnySubject& AnySubject::operator=(const AnySubject& other) {
  _hub = other.Shared().shared_from_this();
  return *this;
}

void AnySubject::Send(const void* value) const {
  // A missing hub means that there are no observers, so none is made just to send.
  if (_hub) _hub->Send(value);
}

bool AnySubject::HasObservers() const { return _hub && _hub->HasObservers(); }

Hub& AnySubject::Shared() const {
  if (!_hub) _hub = std::make_shared<Hub>();
  return *_hub;
}

}  // namespace engine::detail
