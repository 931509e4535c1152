#pragma once
#include <chrono>
#include <concepts>
#include <optional>
#include <tuple>
#include <utility>

#include "engine/stream/AnyStream.h"

namespace engine {

template <class... T>
requires(sizeof...(T) <= 1) class Stream;

namespace detail {
constexpr const void* AddressOf() { return nullptr; }
template <class T>
const void* AddressOf(const T& value) {
  return __builtin_addressof(value);
}
}  // namespace detail

// A handler of a stream's values; one without argument does as well.
template <class... T>
class Handler : public detail::AnyFunction {
public:
  Handler() = default;
  Handler(std::nullptr_t) {}
  template <class F>
  requires(!std::is_same_v<std::remove_cvref_t<F>, Handler> &&
           (
               requires(std::decay_t<F> & f, const T&... value) { f(value...); } ||
               requires(std::decay_t<F> & f) { f(); })) Handler(F&& f)
      : AnyFunction(&CallAs<std::decay_t<F>>, static_cast<F&&>(f)) {}

  void operator()(const T&... value) const { Call(detail::AddressOf(value...)); }

private:
  template <class F>
  static void CallAs(void* function, [[maybe_unused]] const void* argument, const void*) {
    F& f = *static_cast<F*>(function);
    if constexpr (requires { f.operator bool(); }) {
      if (!f) return;
    }
    if constexpr (requires(const T&... value) { f(value...); }) {
      f(*static_cast<const T*>(argument)...);
    } else {
      f();
    }
  }
};

namespace detail {

// What a source of values of that type speaks to: ->Next, ->Fail, ->End.
template <class... T>
class ObserverPtr : public Outlet {
public:
  ObserverPtr() = default;
  explicit ObserverPtr(const Outlet& outlet) : Outlet(outlet) {}

  const ObserverPtr* operator->() const { return this; }
  void Next(const T&... value) const { Send(AddressOf(value...)); }
  // An observer that passes everything on to this one.
  ObserverPtr Relay(Action end = {}) const { return ObserverPtr(Before({}, {}, std::move(end))); }
};

// An observer that passes errors and the end on to `down`; disposing `down` disposes it.
template <class... T>
ObserverPtr<T...> Operator(const Outlet& down, std::type_identity_t<Handler<T...>> next, ErrorHandler fail = {},
                           Action end = {}) {
  return ObserverPtr<T...>(down.Before(std::move(next), std::move(fail), std::move(end)));
}

template <class R>
struct StreamFor {
  using Type = Stream<std::remove_cvref_t<R>>;
};
template <>
struct StreamFor<void> {
  using Type = Stream<>;
};

}  // namespace detail

// Values over time, delivered synchronously in subscription order. Streams are cold except where the work runs without
// a subscriber.
template <class... T>
requires(sizeof...(T) <= 1) class Stream {
public:
  using Observer = detail::ObserverPtr<T...>;
  using ValueHandler = Handler<T...>;

  Stream() = default;
  explicit Stream(detail::AnyStream source) : _source(std::move(source)) {}
  // connect(observer) runs for each subscriber.
  template <class F>
  requires requires(F& connect, const Observer& observer) { connect(observer); }
  explicit Stream(F connect) : _source(detail::AnyFunction(&ConnectAs<F>, std::move(connect))) {}

  // The subscription ends with the removal of its owner, not with its deactivation. Without an error handler an error
  // is logged once.
  Subscription Subscribe(Component& owner, Handler<T...> onValue, ErrorHandler onError = {}, Action onEnd = {}) const {
    return _source.Listen(owner, std::move(onValue), std::move(onError), std::move(onEnd));
  }

  void Connect(const Observer& observer) const { _source.Connect(observer); }
  explicit operator bool() const { return static_cast<bool>(_source); }

  template <class P>
  Stream Where(P predicate) const {
    return Stream(Through([predicate](const detail::Outlet& down, const T&... value) mutable {
      if (predicate(value...)) down.Send(detail::AddressOf(value...));
    }));
  }

  template <class F>
  auto Select(F f) const {
    using R = decltype(f(std::declval<const T&>()...));
    return typename detail::StreamFor<R>::Type(Through([f](const detail::Outlet& down, const T&... value) mutable {
      if constexpr (std::is_void_v<R>) {
        f(value...);
        down.Send(nullptr);
      } else {
        down.Send(detail::AddressOf(f(value...)));
      }
    }));
  }

  // One value, then the end; at once when a replaying source has it already.
  Stream First() const { return Take(1); }
  Stream Take(int count) const { return Stream(_source.Take(count)); }
  Stream Skip(int count) const { return Stream(_source.Skip(count)); }
  template <class P>
  Stream TakeWhile(P predicate) const {
    return Stream(Through([predicate](const detail::Outlet& down, const T&... value) mutable {
      if (predicate(value...)) {
        down.Send(detail::AddressOf(value...));
      } else {
        down.End();
      }
    }));
  }
  // Drops a repeat of the last value.
  Stream Distinct() const {
    return Stream(
        Through([last = std::optional<std::tuple<T...>>()](const detail::Outlet& down, const T&... value) mutable {
          std::tuple<T...> now(value...);
          if (last && *last == now) return;
          last = now;
          down.Send(detail::AddressOf(value...));
        }));
  }
  // The first passes, later ones inside the window drop. Unscaled time; each call has its own window.
  Stream ThrottleFirst(int milliseconds) const { return Stream(_source.ThrottleFirst(milliseconds)); }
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
      source.Connect(detail::Operator<T...>(down, {}, [down, f](std::exception_ptr error) mutable {
        std::unique_ptr<E> caught = ErrorAs<E>(error);
        if (!caught) return down->Fail(error);
        f(*caught).Connect(down->Relay());
      }));
    });
  }
  // Exactly once: at the end, an error, a disposal or the owner's removal.
  Stream Finally(Action f) const { return Stream(_source.Finally(std::move(f))); }

private:
  template <class S>
  Stream Later(S schedule) const {
    return Stream([source = *this, schedule](const Observer& down) {
      source.Connect(detail::Operator<T...>(
          down, [=](const T&... value) { schedule([=] { down->Next(value...); }); }, {},
          [=] { schedule([=] { down->End(); }); }));
    });
  }
  template <class F>
  static void ConnectAs(void* connect, const void* outlet, const void*) {
    (*static_cast<F*>(connect))(Observer(*static_cast<const detail::Outlet*>(outlet)));
  }
  template <class F>
  static void StepAs(void* step, [[maybe_unused]] const void* value, const void* down) {
    (*static_cast<F*>(step))(*static_cast<const detail::Outlet*>(down), *static_cast<const T*>(value)...);
  }
  // Each value goes to the subscriber's own copy of step(down, value).
  template <class F>
  detail::AnyStream Through(F step) const {
    return _source.Through({&StepAs<F>, std::move(step)});
  }

  detail::AnyStream _source;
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

namespace detail {
std::function<bool()> AliveTest(Component& owner);
}

// A callback that is kept and called after the call that took it has returned: nothing, a captureless function, or
// {*this, [this] { … }}, which does nothing once the owner is removed.
template <class... A>
class CallbackOf {
public:
  CallbackOf() = default;
  CallbackOf(std::nullptr_t) {}
  template <class F>
  requires std::is_convertible_v<F, void (*)(A...)> CallbackOf(F f) {
    if (void (*plain)(A...) = f) _call = {&CallAs<void (*)(A...)>, plain};
  }
  template <class F>
  requires requires(F& f, A... arguments) { f(static_cast<A&&>(arguments)...); }
  CallbackOf(Component& owner, F f) : _guard(detail::AliveTest(owner)) {
    if constexpr (requires { f.operator bool(); }) {
      if (!f) return;
    }
    _call = {&CallAs<F>, std::move(f)};
  }

  void operator()(A... arguments) const {
    if (!_call || (_guard && !_guard())) return;
    detail::AnyFunction call = _call;  // the callee may replace this very callback
    const void* addresses[] = {detail::AddressOf(arguments)..., nullptr};
    call.Call(addresses);
  }
  explicit operator bool() const { return static_cast<bool>(_call); }

private:
  template <class F>
  static void CallAs(void* function, const void* addresses, const void*) {
    Unpack(*static_cast<F*>(function), static_cast<void* const*>(addresses), std::index_sequence_for<A...>());
  }
  template <class F, size_t... I>
  static void Unpack(F& f, [[maybe_unused]] void* const* addresses, std::index_sequence<I...>) {
    f(static_cast<A&&>(*static_cast<std::remove_reference_t<A>*>(addresses[I]))...);
  }

  detail::AnyFunction _call;
  std::function<bool()> _guard;
};
using Callback = CallbackOf<>;

}  // namespace engine
