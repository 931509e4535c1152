#pragma once
#include <chrono>
#include <concepts>
#include <optional>
#include <tuple>
#include <utility>

#include "engine/stream/Link.h"

namespace engine {

template <class... T>
requires(sizeof...(T) <= 1) class Stream;

enum class Clock { Game, Unscaled };

// A handler of a stream's values; one without argument does as well.
template <class... T>
class Handler : public std::function<void(const T&...)> {
  using Function = std::function<void(const T&...)>;

public:
  Handler() = default;
  Handler(std::nullptr_t) {}
  template <class F>
  requires(!std::same_as<std::remove_cvref_t<F>, Handler> && std::invocable<std::decay_t<F>&, const T&...>)
      Handler(F&& f)
      : Function(std::forward<F>(f)) {}
  template <class F>
  requires(sizeof...(T) > 0 && !std::same_as<std::remove_cvref_t<F>, Handler> &&
           !std::invocable<std::decay_t<F>&, const T&...> && std::invocable<std::decay_t<F>&>) Handler(F&& f)
      : Function([f = std::forward<F>(f)](const T&...) mutable { f(); }) {}
};
using ErrorHandler = std::function<void(std::exception_ptr)>;

namespace detail {

// The part of an observer that does not depend on its values.
class AnyObserver : public Link {
public:
  AnyObserver(ErrorHandler fail, Action end) : _fail(std::move(fail)), _end(std::move(end)) {}
  void Fail(std::exception_ptr error);
  void End();

  const Component* Owner = nullptr;  // whose handler stands at the end of the chain
  bool IsOperator = false;           // what its function throws becomes an error of the stream

protected:
  bool IsOver() const { return _isEnded || IsDisposed(); }
  void Thrown();

private:
  ErrorHandler _fail;
  Action _end;
  bool _isEnded = false;
};

template <class... T>
class Observer : public AnyObserver, public std::enable_shared_from_this<Observer<T...>> {
public:
  Observer(Handler<T...> next, ErrorHandler fail, Action end)
      : AnyObserver(std::move(fail), std::move(end)), _next(std::move(next)) {}

  void Next(const T&... value) {
    if (IsOver()) return;
    try {
      if (_next) _next(value...);
    } catch (...) {
      Thrown();
    }
  }
  // An observer that passes everything on to this one.
  std::shared_ptr<Observer> Relay(Action end = {});

private:
  Handler<T...> _next;
};

template <class... T>
using ObserverPtr = std::shared_ptr<Observer<T...>>;

template <class... T>
class Source {
public:
  virtual ~Source() = default;
  virtual void Connect(const ObserverPtr<T...>& observer) = 0;
};

template <class... T>
class FunctionSource : public Source<T...> {
public:
  explicit FunctionSource(std::function<void(const ObserverPtr<T...>&)> connect) : _connect(std::move(connect)) {}
  void Connect(const ObserverPtr<T...>& observer) override { _connect(observer); }

private:
  std::function<void(const ObserverPtr<T...>&)> _connect;
};

void JoinOperator(AnyObserver& observer, std::weak_ptr<Link> link, AnyObserver& down);
// An observer that passes errors and the end on to `down`; disposing `down` disposes it.
template <class... T>
ObserverPtr<T...> Operator(const std::shared_ptr<AnyObserver>& down, std::type_identity_t<Handler<T...>> next,
                           ErrorHandler fail = {}, Action end = {}) {
  if (!fail) fail = [down](std::exception_ptr error) { down->Fail(error); };
  if (!end) end = [down] { down->End(); };
  auto observer = std::make_shared<Observer<T...>>(std::move(next), std::move(fail), std::move(end));
  JoinOperator(*observer, observer, *down);
  return observer;
}

template <class... T>
std::shared_ptr<Observer<T...>> Observer<T...>::Relay(Action end) {
  auto down = this->shared_from_this();
  return Operator<T...>(
      down, [down](const T&... value) { down->Next(value...); }, {}, std::move(end));
}

void BindTo(Component& owner, const std::shared_ptr<Link>& link);

template <class R>
struct StreamFor {
  using Type = Stream<std::remove_cvref_t<R>>;
};
template <>
struct StreamFor<void> {
  using Type = Stream<>;
};

double UnscaledNow();
// Runs the action once: in the first frame whose clock has reached the time, at the earliest in the next frame.
// Cancelled by disposing the link.
std::shared_ptr<Link> After(double seconds, Clock clock, Action action);
std::shared_ptr<Link> AfterFrameCount(int frames, Action action);

}  // namespace detail

// Values over time, delivered synchronously in subscription order. Streams are cold except where the work runs without
// a subscriber.
template <class... T>
requires(sizeof...(T) <= 1) class Stream {
public:
  using Observer = detail::ObserverPtr<T...>;
  using ValueHandler = Handler<T...>;

  Stream() = default;
  explicit Stream(std::shared_ptr<detail::Source<T...>> source) : _source(std::move(source)) {}
  explicit Stream(std::function<void(const Observer&)> connect)
      : _source(std::make_shared<detail::FunctionSource<T...>>(std::move(connect))) {}

  // The subscription ends with the removal of its owner, not with its deactivation. Without an error handler an error
  // is logged once.
  Subscription Subscribe(Component& owner, Handler<T...> onValue, ErrorHandler onError = {}, Action onEnd = {}) const {
    auto observer = std::make_shared<detail::Observer<T...>>(std::move(onValue), std::move(onError), std::move(onEnd));
    observer->Owner = &owner;
    detail::BindTo(owner, observer);
    Subscription subscription{std::weak_ptr<detail::Link>(observer)};
    Connect(observer);
    return subscription;
  }

  void Connect(const Observer& observer) const {
    if (_source && !observer->IsDisposed()) _source->Connect(observer);
  }
  explicit operator bool() const { return _source != nullptr; }

  template <class P>
  Stream Where(P predicate) const {
    return Pass([predicate](const Observer& down) {
      return [down, predicate](const T&... value) mutable {
        if (predicate(value...)) down->Next(value...);
      };
    });
  }

  template <class F>
  auto Select(F f) const {
    using R = std::invoke_result_t<F&, const T&...>;
    using Result = typename detail::StreamFor<R>::Type;
    return Result([source = *this, f](const typename Result::Observer& down) {
      source.Connect(detail::Operator<T...>(down, [down, f](const T&... value) mutable {
        if constexpr (std::is_void_v<R>) {
          f(value...);
          down->Next();
        } else {
          down->Next(f(value...));
        }
      }));
    });
  }

  // One value, then the end; at once when a replaying source has it already.
  Stream First() const { return Take(1); }
  Stream Take(int count) const {
    return Pass([count](const Observer& down) {
      return [down, left = count](const T&... value) mutable {
        if (left-- <= 0) return;
        bool isLast = left == 0;
        down->Next(value...);
        if (isLast) down->End();
      };
    });
  }
  Stream Skip(int count) const {
    return Pass([count](const Observer& down) {
      return [down, left = count](const T&... value) mutable {
        if (left-- <= 0) down->Next(value...);
      };
    });
  }
  template <class P>
  Stream TakeWhile(P predicate) const {
    return Pass([predicate](const Observer& down) {
      return [down, predicate](const T&... value) mutable {
        if (predicate(value...)) {
          down->Next(value...);
        } else {
          down->End();
        }
      };
    });
  }
  // Drops a repeat of the last value.
  Stream Distinct() const {
    return Pass([](const Observer& down) {
      return [down, last = std::optional<std::tuple<T...>>()](const T&... value) mutable {
        std::tuple<T...> now(value...);
        if (last && *last == now) return;
        last = now;
        down->Next(value...);
      };
    });
  }
  // The first passes, later ones inside the window drop. Unscaled time; each call has its own window.
  Stream ThrottleFirst(int milliseconds) const {
    return Pass([milliseconds](const Observer& down) {
      return [down, milliseconds, open = -1.0](const T&... value) mutable {
        double now = detail::UnscaledNow();
        if (now < open) return;
        open = now + milliseconds / 1000.0;
        down->Next(value...);
      };
    });
  }
  // The last value of a quiet period; 0 still waits a frame.
  Stream Debounce(int milliseconds) const {
    return Stream([source = *this, milliseconds](const Observer& down) {
      auto waiting = std::make_shared<std::shared_ptr<detail::Link>>();
      auto last = std::make_shared<Action>();
      source.Connect(detail::Operator<T...>(
          down,
          [=](const T&... value) {
            if (*waiting) (*waiting)->Dispose();
            *last = [=] { down->Next(value...); };
            *waiting = detail::After(milliseconds / 1000.0, Clock::Unscaled, [last] { std::exchange(*last, {})(); });
          },
          {},
          [=] {
            if (*waiting) (*waiting)->Dispose();
            if (Action pending = std::exchange(*last, {})) pending();
            down->End();
          }));
    });
  }
  Stream Delay(float seconds) const {
    return Later([seconds](Action action) { detail::After(seconds, Clock::Game, std::move(action)); });
  }
  Stream DelayFrames(int count) const {
    return Later([count](Action action) { detail::AfterFrameCount(count, std::move(action)); });
  }
  // f returns a stream for each value; their values come in order of arrival. Ends when all have ended.
  template <class F>
  auto Then(F f) const {
    using Result = std::invoke_result_t<F&, const T&...>;
    return Result([source = *this, f](const typename Result::Observer& down) {
      auto running = std::make_shared<int>(1);
      auto end = [running, down] {
        if (--*running == 0) down->End();
      };
      auto start = [=](const T&... value) mutable {
        ++*running;
        f(value...).Connect(down->Relay(end));
      };
      source.Connect(detail::Operator<T...>(down, start, {}, end));
    });
  }
  // Goes on with the stream that f makes of an error of type E.
  template <class E, class F>
  Stream Catch(F f) const {
    return Stream([source = *this, f](const Observer& down) {
      source.Connect(detail::Operator<T...>(
          down, [down](const T&... value) { down->Next(value...); },
          [down, f](std::exception_ptr error) mutable {
            std::unique_ptr<E> caught = ErrorAs<E>(error);
            if (!caught) return down->Fail(error);
            f(*caught).Connect(down->Relay());
          }));
    });
  }
  // Exactly once: at the end, an error, a disposal or the owner's removal.
  Stream Finally(Action f) const {
    return Stream([source = *this, f](const Observer& down) {
      down->OnDispose(f);
      source.Connect(down->Relay());
    });
  }

private:
  template <class S>
  Stream Later(S schedule) const {
    return Stream([source = *this, schedule](const Observer& down) {
      source.Connect(detail::Operator<T...>(
          down, [=](const T&... value) { schedule([=] { down->Next(value...); }); }, {},
          [=] { schedule([=] { down->End(); }); }));
    });
  }
  // A stream of the same type whose values go through the handler that `make` builds for each subscriber.
  template <class M>
  Stream Pass(M make) const {
    return Stream(
        [source = *this, make](const Observer& down) { source.Connect(detail::Operator<T...>(down, make(down))); });
  }

  std::shared_ptr<detail::Source<T...>> _source;
};

// The subscription of one thing that is replaced: the old one ends before the new one begins.
class SubscriptionSlot {
public:
  template <class S>
  void Subscribe(const S& stream, Component& owner, typename S::ValueHandler onValue, ErrorHandler onError = {},
                 Action onEnd = {}) {
    Clear();
    int turn = _turn;
    Subscription next = stream.Subscribe(owner, std::move(onValue), std::move(onError), std::move(onEnd));
    // A handler that ran inside the call may have filled or cleared the slot: the newer wish stays.
    if (turn == _turn) {
      _current = next;
    } else {
      next.Dispose();
    }
  }
  void Clear() {
    _turn++;
    std::exchange(_current, {}).Dispose();
  }
  bool IsActive() const { return _current.IsActive(); }

private:
  Subscription _current;
  int _turn = 0;
};

// A callback that is kept and called after the call that took it has returned: nothing, a captureless function, or
// {*this, [this] { … }}, which does nothing once the owner is removed.
template <class... A>
class CallbackOf {
public:
  CallbackOf() = default;
  CallbackOf(std::nullptr_t) {}
  template <class F>
  requires std::convertible_to<F, void (*)(A...)> CallbackOf(F f) : _call(static_cast<void (*)(A...)>(f)) {}
  template <class F>
  requires std::invocable<F&, A...> CallbackOf(Component& owner, F f) : _call(std::move(f)), _guard(GuardOf(owner)) {}

  void operator()(A... arguments) const {
    if (!_call || (_guard && !_guard())) return;
    std::function<void(A...)> call = _call;  // the callee may replace this very callback
    call(std::forward<A>(arguments)...);
  }
  explicit operator bool() const { return _call != nullptr; }

private:
  static std::function<bool()> GuardOf(Component& owner);
  std::function<void(A...)> _call;
  std::function<bool()> _guard;
};
using Callback = CallbackOf<>;

namespace detail {
std::function<bool()> AliveTest(Component& owner);
}
template <class... A>
std::function<bool()> CallbackOf<A...>::GuardOf(Component& owner) {
  return detail::AliveTest(owner);
}

}  // namespace engine
