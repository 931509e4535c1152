#pragma once
#include <coroutine>
#include <memory>
#include <optional>
#include <type_traits>

#include "engine/object/Component.h"
#include "engine/stream/Sources.h"

namespace engine {

template <class T>
class Load;

namespace detail {

// One coroutine with what it waits for. Routines that await each other form a chain.
class RoutineBody : public Link, public std::enable_shared_from_this<RoutineBody> {
public:
  RoutineBody(std::coroutine_handle<> handle, Component& owner);
  ~RoutineBody() override;

  // Goes on as far as this moment of the frame allows.
  void Step(bool isEndOfFrame);
  // Destroys the coroutine with its locals: now, or at its next wait when it is running.
  void Stop();
  bool HasEnded() const { return _hasEnded; }

  void SetWait(std::function<bool()> isReady, Action cleanUp);
  void SetWait(int frames, bool isAtEnd);
  void SetWait(std::shared_ptr<RoutineBody> awaited);

  std::exception_ptr Error;
  const Component* Owner() const { return _owner.get(); }

private:
  bool IsWaitOver(bool isEndOfFrame);
  void Resume();
  void Destroy();
  void EndWait();

  std::coroutine_handle<> _handle;
  std::shared_ptr<Component> _owner;  // pins the memory of the component whose member the coroutine is
  std::shared_ptr<RoutineBody> _awaited;
  std::function<bool()> _isReady;
  Action _cleanUp;
  int64_t _firstFrame = 0;
  bool _waitsForEnd = false;
  int _depth = 0;  // above 0 while it or what it awaits is on the stack
  bool _isStopping = false;
  bool _hasEnded = false;
};

// Keeps a component's memory beyond its removal.
std::shared_ptr<Component> Pin(Component& component);
// The routine that runs now.
RoutineBody& CurrentRoutine();
void WaitUntil(std::function<bool()> isReady, Action cleanUp = {});

}  // namespace detail

// A coroutine that has not been started. It is a member of a component, or a static function whose first parameter is
// the component; lambdas do not compile, since their captures would be gone after the first wait. All other parameters
// by value. One that is neither started nor awaited never runs.
class [[nodiscard]] Routine {
public:
  struct promise_type {
    // Pins the component's memory while the coroutine lives.
    template <class C, class... A>
    requires std::is_base_of_v<Component, std::remove_cvref_t<C>> promise_type(C& component, A&...)
        : Owner(const_cast<std::remove_cvref_t<C>*>(&component)) {}

    Routine get_return_object();
    std::suspend_always initial_suspend() noexcept { return {}; }
    std::suspend_always final_suspend() noexcept { return {}; }
    void return_void() {}
    void unhandled_exception();
    template <class T>
    auto await_transform(const T& wait) {
      return Await(wait);  // found beside the type of what is waited for
    }

    Component* Owner;
    detail::RoutineBody* Body = nullptr;
  };

  // Empty: waits one frame when awaited.
  Routine() = default;
  explicit Routine(std::shared_ptr<detail::RoutineBody> body) : _body(std::move(body)) {}
  const std::shared_ptr<detail::RoutineBody>& Body() const { return _body; }

private:
  std::shared_ptr<detail::RoutineBody> _body;
};

// The handle on a started routine.
class Run {
public:
  Run() = default;
  explicit Run(std::weak_ptr<detail::RoutineBody> body) : _body(std::move(body)) {}
  // Idempotent, also from inside; runs the destructors of its locals. What would have come after does not run.
  void Stop();
  bool IsRunning() const;
  const std::weak_ptr<detail::RoutineBody>& Body() const { return _body; }

private:
  std::weak_ptr<detail::RoutineBody> _body;
};

// Runs the first stretch inside the call, then one step a frame, until it ends, is stopped or the component is removed.
Run Start(Component& component, Routine routine);

// What a routine can wait for.
struct Seconds {
  explicit Seconds(float seconds, Clock clock = Clock::Game) : Duration(seconds), Kind(clock) {}
  float Duration;
  Clock Kind;
};
struct UnscaledSeconds : Seconds {
  explicit UnscaledSeconds(float seconds) : Seconds(seconds, Clock::Unscaled) {}
};

namespace detail {

struct Condition {
  Condition(std::function<bool()> isMet, Action cleanUp) : IsMet(std::move(isMet)), CleanUp(std::move(cleanUp)) {}
  std::function<bool()> IsMet;
  Action CleanUp;
};

struct Suspend {
  bool await_ready() const noexcept { return false; }
  void await_suspend(std::coroutine_handle<>) const noexcept {}
  void await_resume() const noexcept {}
};
struct SuspendForRoutine {
  std::shared_ptr<RoutineBody> Awaited;
  explicit SuspendForRoutine(std::shared_ptr<RoutineBody> awaited) : Awaited(std::move(awaited)) {}
  bool await_ready() const noexcept { return Awaited && Awaited->HasEnded(); }
  void await_suspend(std::coroutine_handle<>) const noexcept {}
  void await_resume() const {
    if (Awaited && Awaited->Error) std::rethrow_exception(Awaited->Error);
  }
};
template <class... T>
struct SuspendForValue {
  using Value = std::conditional_t<sizeof...(T) == 0, std::monostate, std::tuple_element_t<0, std::tuple<T..., int>>>;
  struct State {
    std::optional<Value> First;
    std::exception_ptr Error;
    bool IsOver = false;
  };
  std::shared_ptr<State> Result;
  explicit SuspendForValue(std::shared_ptr<State> result) : Result(std::move(result)) {}
  bool await_ready() const noexcept { return false; }
  void await_suspend(std::coroutine_handle<>) const noexcept {}
  std::optional<Value> await_resume() const {
    if (Result->Error) std::rethrow_exception(Result->Error);
    return Result->First;
  }
};

}  // namespace detail

// Tested each frame from the next one on; cleanUp runs once, at the end or on Stop.
template <class F, class C = std::nullptr_t>
detail::Condition Until(F&& isMet, C&& cleanUp = nullptr) {
  Action end;
  if constexpr (!std::is_same_v<std::remove_cvref_t<C>, std::nullptr_t>) end = cleanUp;
  return detail::Condition(isMet, std::move(end));
}
template <class F, class C = std::nullptr_t>
detail::Condition While(F&& isMet, C&& cleanUp = nullptr) {
  std::function<bool()> test = isMet;
  Action end;
  if constexpr (!std::is_same_v<std::remove_cvref_t<C>, std::nullptr_t>) end = cleanUp;
  return detail::Condition([test] { return !test(); }, std::move(end));
}

namespace detail {
Suspend Await(const Condition& condition);
}
detail::Suspend Await(const FrameStream& frames);
detail::Suspend Await(const Seconds& seconds);
detail::SuspendForRoutine Await(const Routine& routine);
detail::Suspend Await(const Run& run);
template <class T>
detail::Suspend Await(const Load<T>& load) {
  detail::WaitUntil([load] { return load.IsDone(); });
  return {};
}
// The first value of the stream, none when it ends without.
template <class... T>
detail::SuspendForValue<T...> Await(const Stream<T...>& stream) {
  using State = typename detail::SuspendForValue<T...>::State;
  auto state = std::make_shared<State>();
  detail::Outlet observer = detail::Outlet::Listening(
      Handler<T...>([state](const T&... value) {
        if (!state->First) state->First.emplace(value...);
        state->IsOver = true;
      }),
      [state](std::exception_ptr error) {
        state->Error = error;
        state->IsOver = true;
      },
      [state] { state->IsOver = true; });
  auto stop = [subscription = observer.Handle()]() mutable { subscription.Dispose(); };
  detail::WaitUntil([state] { return state->IsOver; }, stop);
  stream.Connect(detail::ObserverPtr<T...>(observer));
  return detail::SuspendForValue<T...>(state);
}

}  // namespace engine
