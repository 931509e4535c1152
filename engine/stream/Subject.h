#pragma once
#include <vector>

#include "engine/stream/Stream.h"

namespace engine {

namespace detail {

// Delivers to a snapshot of its subscribers: who comes during a delivery gets no part of it, who goes is not called
// any more.
template <class... T>
class Hub : public Source<T...>, public std::enable_shared_from_this<Hub<T...>> {
public:
  void Connect(const ObserverPtr<T...>& observer) override {
    if (IsFinished()) {
      if (_error) return observer->Fail(_error);
      return observer->End();
    }
    _observers.push_back(observer);
    observer->OnDispose([weak = this->weak_from_this(), raw = observer.get()] {
      if (auto hub = weak.lock()) hub->Remove(raw);
    });
  }

  void Next(const T&... value) {
    Deliver([&](Observer<T...>& observer) { observer.Next(value...); });
  }
  void Fail(std::exception_ptr error) {
    if (IsFinished()) return;
    _error = error;
    Finish([&](Observer<T...>& observer) { observer.Fail(error); });
  }
  void End() {
    if (!IsFinished()) Finish([](Observer<T...>& observer) { observer.End(); });
  }
  // Lets go of everybody without a word.
  void Drop() {
    if (!IsFinished()) Finish([](Observer<T...>& observer) { observer.Dispose(); });
  }
  bool HasObservers() const {
    for (auto& observer : _observers) {
      if (observer) return true;
    }
    return false;
  }
  bool IsFinished() const { return _isFinished; }

protected:
  template <class F>
  void Deliver(F deliver) {
    if (_observers.empty()) return;
    auto keep = this->shared_from_this();
    size_t count = _observers.size();
    _depth++;
    for (size_t i = 0; i < count; i++) {
      if (auto observer = _observers[i]) deliver(*observer);
    }
    if (--_depth == 0 && _hasGaps) {
      std::erase(_observers, nullptr);
      _hasGaps = false;
    }
  }

private:
  template <class F>
  void Finish(F finish) {
    _isFinished = true;
    Deliver(finish);
  }
  void Remove(Observer<T...>* raw) {
    for (size_t i = 0; i < _observers.size(); i++) {
      if (_observers[i].get() != raw) continue;
      ObserverPtr<T...> last = std::move(_observers[i]);  // dies when the list is in order again
      if (_depth > 0) {
        _observers[i] = nullptr;
        _hasGaps = true;
      } else {
        _observers.erase(_observers.begin() + i);
      }
      return;
    }
  }

  std::vector<ObserverPtr<T...>> _observers;
  std::exception_ptr _error;
  int _depth = 0;
  bool _hasGaps = false;
  bool _isFinished = false;
};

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
  Subject() = default;
  Subject(const Subject& other) : _hub(other.Shared()) {}
  Subject(Subject&&) = default;
  Subject& operator=(const Subject& other) {
    _hub = other.Shared();
    return *this;
  }
  Subject& operator=(Subject&&) = default;

  void Next(const T&... value) {
    if (_hub && !_hub->IsFinished()) Keep()->Next(value...);
  }
  template <class E>
  void Fail(E error) {
    Shared()->Fail(detail::ErrorPointer(std::move(error)));
  }
  void End() { Shared()->End(); }
  void Dispose() { Shared()->Drop(); }
  bool HasSubscribers() const { return _hub && _hub->HasObservers(); }

  Stream<T...> AsStream() const { return Stream<T...>(Shared()); }

private:
  std::shared_ptr<detail::Hub<T...>> Keep() const { return _hub; }
  // Made at first use: most subjects are never listened to.
  const std::shared_ptr<detail::Hub<T...>>& Shared() const {
    if (!_hub) _hub = std::make_shared<detail::Hub<T...>>();
    return _hub;
  }
  mutable std::shared_ptr<detail::Hub<T...>> _hub;
};

namespace detail {

template <class T>
class ValueHub : public Hub<T> {
public:
  explicit ValueHub(T value) : Value(std::move(value)) {}
  void Connect(const ObserverPtr<T>& observer) override {
    if (!this->IsFinished()) {
      T now = Value;
      observer->Next(now);
    }
    if (!observer->IsDisposed()) Hub<T>::Connect(observer);
  }
  T Value;
};

template <class T>
class ResultHub : public Hub<T> {
public:
  void Connect(const ObserverPtr<T>& observer) override {
    if (Value) observer->Next(*Value);
    if (!observer->IsDisposed()) Hub<T>::Connect(observer);
  }
  std::optional<T> Value;
};

// Who was given a newer value by a set inside a handler is not given the older one after it.
template <class T>
class ReactiveHub : public Hub<T> {
public:
  explicit ReactiveHub(T value) : Value(std::move(value)) {}
  void Connect(const ObserverPtr<T>& observer) override;
  void Publish();
  T Value;
  int64_t Version = 0;
};

template <class T>
class ChangesSource : public Source<T> {
public:
  explicit ChangesSource(std::shared_ptr<ReactiveHub<T>> hub) : _hub(std::move(hub)) {}
  void Connect(const ObserverPtr<T>& observer) override { _hub->Hub<T>::Connect(observer); }

private:
  std::shared_ptr<ReactiveHub<T>> _hub;
};

template <class T>
void ReactiveHub<T>::Connect(const ObserverPtr<T>& observer) {
  int64_t version = Version;
  T now = Value;
  observer->Next(now);
  while (!observer->IsDisposed() && version != Version) {  // the handler set a new value
    version = Version;
    now = Value;
    observer->Next(now);
  }
  if (!observer->IsDisposed()) Hub<T>::Connect(observer);
}

template <class T>
void ReactiveHub<T>::Publish() {
  int64_t version = ++Version;
  T now = Value;
  this->Deliver([&](Observer<T>& observer) {
    if (version == Version) observer.Next(now);
  });
}

template <class T>
constexpr bool IsSameValue(const T& a, const T& b) {
  if constexpr (std::is_arithmetic_v<T> || std::is_enum_v<T> || std::is_same_v<T, std::string>) {
    return a == b;
  } else if constexpr (requires { a.Identity() == b.Identity(); }) {
    return a.Identity() == b.Identity();
  } else if constexpr (requires { a.Raw().Link == b.Raw().Link; }) {
    return a.Raw().Link == b.Raw().Link;
  } else {
    return false;  // lists and plain records always count as changed
  }
}

}  // namespace detail

// Replays its last value, then every Next, equal ones too.
template <class T>
class BehaviourSubject : public StreamMembers<BehaviourSubject<T>, T> {
public:
  explicit BehaviourSubject(T value = {}) : _hub(std::make_shared<detail::ValueHub<T>>(std::move(value))) {}

  const T& Value() const { return _hub->Value; }
  void Next(T value) {
    if (_hub->IsFinished()) return;
    auto hub = _hub;
    hub->Value = value;
    hub->Next(value);
  }
  template <class E>
  void Fail(E error) {
    _hub->Fail(detail::ErrorPointer(std::move(error)));
  }
  void End() { _hub->End(); }
  void Dispose() { _hub->Drop(); }
  bool HasSubscribers() const { return _hub->HasObservers(); }

  Stream<T> AsStream() const { return Stream<T>(_hub); }

private:
  std::shared_ptr<detail::ValueHub<T>> _hub;
};

// One value, delivered with the end to those who listen now and to all who come later.
template <class T>
class ResultSubject : public StreamMembers<ResultSubject<T>, T> {
public:
  ResultSubject() : _hub(std::make_shared<detail::ResultHub<T>>()) {}

  void Set(T value) {
    if (_hub->IsFinished() || _hub->Value) return;
    auto hub = _hub;
    hub->Value = value;
    hub->Next(value);
    hub->End();
  }
  template <class E>
  void Fail(E error) {
    _hub->Fail(detail::ErrorPointer(std::move(error)));
  }
  bool HasValue() const { return _hub->Value.has_value(); }

  Stream<T> AsStream() const { return Stream<T>(_hub); }

private:
  std::shared_ptr<detail::ResultHub<T>> _hub;
};

// A value that tells: the present one inside Subscribe, then changes only. A copy takes the value and no subscribers.
template <class T>
class Rx : public StreamMembers<Rx<T>, T> {
public:
  Rx() : Rx(T{}) {}
  explicit Rx(T value) : _hub(std::make_shared<detail::ReactiveHub<T>>(std::move(value))) {}
  Rx(const Rx& other) : Rx(other.Value()) {}
  // Takes the value and tells the subscribers of this one.
  Rx& operator=(const Rx& other) {
    Set(other.Value());
    return *this;
  }

  const T& Value() const { return _hub->Value; }
  // Silent for an equal value: numbers, enumerators and texts compare by value, Rec and Ref by identity, lists and
  // plain records are never equal.
  void Set(T value) {
    if (!detail::IsSameValue(_hub->Value, value)) SetForced(std::move(value));
  }
  void SetForced(T value) {
    auto hub = _hub;
    hub->Value = std::move(value);
    hub->Publish();
  }
  // Changes in place, silently.
  T& Edit() { return _hub->Value; }

  Stream<T> AsStream() const { return Stream<T>(_hub); }
  // Without the present value.
  Stream<T> Changes() const { return Stream<T>(std::make_shared<detail::ChangesSource<T>>(_hub)); }

private:
  std::shared_ptr<detail::ReactiveHub<T>> _hub;
};

}  // namespace engine
