#pragma once
#include <vector>

#include "engine/stream/Stream.h"

namespace engine {

namespace detail {

template <class E>
std::exception_ptr ErrorPointer(E error) {
  if constexpr (std::is_same_v<E, std::exception_ptr>) {
    return error;
  } else {
    return std::make_exception_ptr(std::move(error));
  }
}

}  // namespace detail

// What a source of its own has in common with a plain stream.
template <class Self, class... T>
class StreamMembers {
public:
  using ValueHandler = Handler<T...>;

  operator Stream<T...>() const { return Whole(); }
  Subscription Subscribe(Component& owner, Handler<T...> onValue, ErrorHandler onError = {}, Action onEnd = {}) const {
    return Whole().Subscribe(owner, std::move(onValue), std::move(onError), std::move(onEnd));
  }
  template <class P>
  Stream<T...> Where(P predicate) const {
    return Whole().Where(std::move(predicate));
  }
  template <class F>
  auto Select(F f) const {
    return Whole().Select(std::move(f));
  }
  Stream<T...> First() const { return Whole().First(); }

private:
  Stream<T...> Whole() const { return static_cast<const Self*>(this)->AsStream(); }
};

// Copies share the subscribers. Late subscribers get nothing but the end.
template <class... T>
class Subject : public StreamMembers<Subject<T...>, T...> {
public:
  void Next(const T&... value) { _subject.Send(detail::AddressOf(value...)); }
  template <class E>
  void Fail(E error) {
    _subject.Shared().Fail(detail::ErrorPointer(std::move(error)));
  }
  void End() { _subject.Shared().End(); }
  void Dispose() { _subject.Shared().Drop(); }
  bool HasSubscribers() const { return _subject.HasObservers(); }

  Stream<T...> AsStream() const { return Stream<T...>(_subject.Shared().AsStream()); }

private:
  detail::AnySubject _subject;
};

namespace detail {

// Replays its value until the end.
template <class T>
class ValueHub final : public ReplayingHub {
public:
  explicit ValueHub(T value) : Value(std::move(value)) {}
  T Value;

private:
  void Replay(const Outlet& outlet) const override {
    if (!IsFinished()) outlet.Send(AddressOf(T(Value)));
  }
};

// Replays its value also after the end.
template <class T>
class ResultHub final : public ReplayingHub {
public:
  std::optional<T> Value;

private:
  void Replay(const Outlet& outlet) const override {
    if (Value) outlet.Send(AddressOf(*Value));
  }
};

// Shares a hub of that class.
template <class H>
class HubPtr {
public:
  explicit HubPtr(H* hub) : _hub(Hub::Own(hub)) {}
  H* operator->() const { return static_cast<H*>(_hub.get()); }

private:
  std::shared_ptr<Hub> _hub;
};

template <class T>
constexpr bool IsSameValue(const T& a, const T& b) {
  if constexpr (std::is_arithmetic_v<T> || std::is_enum_v<T> || std::is_same_v<T, std::string>) {
    return a == b;
  } else if constexpr (requires { a.Identity() == b.Identity(); }) {
    return a.Identity() == b.Identity();
  } else if constexpr (requires { a.Raw().Link == b.Raw().Link; }) {
    return a.Raw().Link == b.Raw().Link;
  } else if constexpr (std::is_trivially_copyable_v<T> && std::equality_comparable<T>) {
    return a == b;  // sizes, colours and the like
  } else {
    return false;  // lists and plain records always count as changed
  }
}

}  // namespace detail

// Replays its last value, then every Next, equal ones too.
template <class T>
class BehaviourSubject : public StreamMembers<BehaviourSubject<T>, T> {
public:
  explicit BehaviourSubject(T value = {}) : _hub(new detail::ValueHub<T>(std::move(value))) {}

  const T& Value() const { return _hub->Value; }
  void Next(T value) {
    if (_hub->IsFinished()) return;
    _hub->Value = value;
    _hub->Send(detail::AddressOf(value));
  }
  template <class E>
  void Fail(E error) {
    _hub->Fail(detail::ErrorPointer(std::move(error)));
  }
  void End() { _hub->End(); }
  void Dispose() { _hub->Drop(); }
  bool HasSubscribers() const { return _hub->HasObservers(); }

  Stream<T> AsStream() const { return Stream<T>(_hub->AsStream()); }

private:
  detail::HubPtr<detail::ValueHub<T>> _hub;
};

// One value, delivered with the end to those who listen now and to all who come later.
template <class T>
class ResultSubject : public StreamMembers<ResultSubject<T>, T> {
public:
  ResultSubject() : _hub(new detail::ResultHub<T>) {}

  void Set(T value) {
    if (_hub->IsFinished() || _hub->Value) return;
    _hub->Value = std::move(value);
    _hub->Conclude(detail::AddressOf(*_hub->Value));  // which stays as it is; a copy may be a whole picture
  }
  template <class E>
  void Fail(E error) {
    _hub->Fail(detail::ErrorPointer(std::move(error)));
  }
  bool HasValue() const { return _hub->Value.has_value(); }

  Stream<T> AsStream() const { return Stream<T>(_hub->AsStream()); }

private:
  detail::HubPtr<detail::ResultHub<T>> _hub;
};

// A value that tells: the present one inside Subscribe, then changes only. A copy takes the value and no subscribers.
template <class T>
class Rx : public StreamMembers<Rx<T>, T> {
public:
  Rx() : Rx(T{}) {}
  explicit Rx(T value) : _hub(new detail::ValueHub<T>(std::move(value))) {}
  Rx(const Rx& other) : Rx(other.Value()) {}
  // Takes the value and tells the subscribers of this one.
  Rx& operator=(const Rx& other) {
    Set(other.Value());
    return *this;
  }

  const T& Value() const { return _hub->Value; }
  // Silent for an equal value: numbers, enumerators, texts, sizes and colours compare by value, Rec and Ref by
  // identity; lists and larger records are never equal.
  void Set(T value) {
    if (!detail::IsSameValue(_hub->Value, value)) SetForced(std::move(value));
  }
  void SetForced(T value) {
    auto hub = _hub;  // the old value may own this very object
    hub->Value = value;
    hub->Publish(detail::AddressOf(value));
  }
  // Changes in place, silently.
  T& Edit() { return _hub->Value; }

  Stream<T> AsStream() const { return Stream<T>(_hub->AsStream()); }
  // Without the present value.
  Stream<T> Changes() const { return Stream<T>(_hub->Changes()); }

private:
  detail::HubPtr<detail::ValueHub<T>> _hub;
};

}  // namespace engine
