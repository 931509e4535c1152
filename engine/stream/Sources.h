#pragma once
#include <deque>
#include <variant>
#include <vector>

#include "engine/stream/Subject.h"

namespace engine {

class Routine;

// Speaks once. Awaited by a routine, it goes on with the routines or, for EndOfFrame, after the drawing.
class FrameStream : public Stream<> {
public:
  FrameStream(Stream<> stream, int frames, bool isAtEnd)
      : Stream<>(std::move(stream)), Frames(frames), IsAtEnd(isAtEnd) {}
  int Frames;
  bool IsAtEnd;
};
FrameStream NextFrame();
// The end of the n-th frame from now; like every wait at the earliest in the next one.
FrameStream EndOfFrame(int frames = 0);

// All of these first speak in the frame after the one that subscribed. They run while their owner is inactive too.
Stream<> EveryFrame();
Stream<> EveryLateFrame();
Stream<> EveryFixedStep();
Stream<> AfterFrames(int count);
// Each frame, only while the component is live.
Stream<> UpdateOf(Component& component);

// The first frame whose clock has reached the time; 0 s = the next frame. The value counts the ticks from 0.
Stream<int64_t> Timer(float seconds, Clock clock = Clock::Game);
// At most one tick a frame; missed ones are dropped.
Stream<int64_t> Timer(float first, float every, Clock clock = Clock::Game);
Stream<int64_t> Interval(float seconds, Clock clock = Clock::Game);

// Starts on subscription; one value when it ends; disposing stops it.
Stream<> FromRoutine(Component& owner, std::function<Routine()> make);

namespace detail {
// Calls `step` with each frame's updates until it returns false; disposed through the link.
std::shared_ptr<Link> EachFrame(std::function<bool()> step);
void OnPoolThread(Action work, Action arrived);
}  // namespace detail

// Polls each frame; reports the present value first.
template <class F>
auto WhenChanged(F getter) {
  using T = std::remove_cvref_t<std::invoke_result_t<F&>>;
  return Stream<T>([getter](const detail::ObserverPtr<T>& down) {
    auto link = detail::EachFrame([down, getter, last = std::optional<T>()]() mutable {
      T now = getter();
      if (!last || !detail::IsSameValue(*last, now)) {
        last = now;
        down->Next(now);
      }
      return !down->IsDisposed();
    });
    down->EndWith(link);
  });
}

// Runs at once on a pool thread; the value or error comes with the arrivals. The function touches no engine object.
template <class F>
auto RunOnWorker(F work) {
  using R = std::invoke_result_t<F&>;
  using Value = std::conditional_t<std::is_void_v<R>, bool, R>;
  struct Job {
    std::optional<F> Work;
    std::optional<Value> Result;
    std::exception_ptr Error;
    ResultSubject<Value> Done;
  };
  auto job = std::make_shared<Job>();
  job->Work.emplace(std::move(work));
  Stream<Value> done = job->Done;
  detail::OnPoolThread(
      [raw = job.get()] {
        try {
          if constexpr (std::is_void_v<R>) {
            (*raw->Work)();
            raw->Result = true;
          } else {
            raw->Result.emplace((*raw->Work)());
          }
        } catch (...) {
          raw->Error = std::current_exception();
        }
      },
      [job] {
        job->Work.reset();
        if (job->Error) {
          job->Done.Fail(job->Error);
        } else {
          job->Done.Set(std::move(*job->Result));
        }
      });
  return done;
}

template <class... T>
auto Just(T... value) {
  return Stream<T...>([=](const detail::ObserverPtr<T...>& down) {
    down->Next(value...);
    down->End();
  });
}
// f(observer) runs for each subscriber; observer->Next, ->Fail, ->End speak, ->OnDispose cleans up.
template <class... T, class F>
Stream<T...> Create(F f) {
  return Stream<T...>(std::move(f));
}

template <class... T>
Stream<T...> Merge(const std::vector<Stream<T...>>& streams) {
  return Stream<T...>([streams](const detail::ObserverPtr<T...>& down) {
    auto running = std::make_shared<size_t>(streams.size());
    if (streams.empty()) down->End();
    for (auto& stream : streams) {
      stream.Connect(down->Relay([running, down] {
        if (--*running == 0) down->End();
      }));
    }
  });
}
template <class... T, class... Others>
Stream<T...> Merge(const Stream<T...>& first, const Others&... others) {
  return Merge(std::vector<Stream<T...>>{first, others...});
}

// The first to speak wins; the others are disposed.
template <class... T>
Stream<T...> Race(const std::vector<Stream<T...>>& streams) {
  return Stream<T...>([streams](const detail::ObserverPtr<T...>& down) {
    auto winner = std::make_shared<int>(-1);
    auto links = std::make_shared<std::vector<Subscription>>();
    auto wins = [=](int i) {
      if (*winner < 0) {
        *winner = i;
        for (int k = 0; k < static_cast<int>(links->size()); k++) {
          if (k != i) (*links)[k].Dispose();
        }
      }
      return *winner == i;
    };
    for (int i = 0; i < static_cast<int>(streams.size()) && *winner < 0; i++) {
      auto observer = detail::Operator<T...>(
          down,
          [=](const T&... value) {
            if (wins(i)) down->Next(value...);
          },
          [=](std::exception_ptr error) {
            if (wins(i)) down->Fail(error);
          },
          [=] {
            if (wins(i)) down->End();
          });
      links->push_back(observer.Handle());
      streams[i].Connect(observer);
    }
  });
}
template <class... T, class... Others>
Stream<T...> Race(const Stream<T...>& first, const Others&... others) {
  return Race(std::vector<Stream<T...>>{first, others...});
}

namespace detail {

template <class S>
struct JoinedValue;
template <>
struct JoinedValue<Stream<>> {
  using Type = std::monostate;
};
template <class T>
struct JoinedValue<Stream<T>> {
  using Type = T;
};

// Connects the i-th stream of a tuple and hands each value to take(i, value).
template <class Down, class Take, class End, class... S, size_t... I>
void ConnectAll(const Down& down, const std::tuple<S...>& streams, std::index_sequence<I...>, Take take, End end) {
  auto connect = [&]<size_t N, class... T>(std::integral_constant<size_t, N> place, const Stream<T...>& stream) {
    stream.Connect(Operator<T...>(
        down,
        [=](const T&... value) {
          if constexpr (sizeof...(T) == 0) {
            take(place, std::monostate{});
          } else {
            take(place, value...);
          }
        },
        {}, [=] { end(N); }));
  };
  (connect(std::integral_constant<size_t, I>(), std::get<I>(streams)), ...);
}

}  // namespace detail

// Queues each side; the n-th values pair up as a tuple.
template <class... S>
auto Zip(const S&... streams) {
  using Values = std::tuple<typename detail::JoinedValue<S>::Type...>;
  return Stream<Values>([all = std::tuple(streams...)](const detail::ObserverPtr<Values>& down) {
    struct State {
      std::tuple<std::deque<typename detail::JoinedValue<S>::Type>...> Queues;
      std::vector<bool> Ended = std::vector<bool>(sizeof...(S));
    };
    auto state = std::make_shared<State>();
    // A side that has ended with nothing left in its queue can complete no further pair.
    auto endIfDone = [=] {
      size_t i = 0;
      bool isDone =
          std::apply([&](auto&... queue) { return ((queue.empty() && state->Ended[i++]) || ...); }, state->Queues);
      if (isDone) down->End();
    };
    auto take = [=](auto place, const auto& value) {
      std::get<decltype(place)::value>(state->Queues).push_back(value);
      bool isFull = std::apply([](auto&... queue) { return (!queue.empty() && ...); }, state->Queues);
      if (!isFull) return;
      Values values = std::apply([](auto&... queue) { return Values(queue.front()...); }, state->Queues);
      std::apply([](auto&... queue) { (queue.pop_front(), ...); }, state->Queues);
      down->Next(values);
      endIfDone();
    };
    detail::ConnectAll(down, all, std::index_sequence_for<S...>(), take, [=](size_t i) {
      state->Ended[i] = true;
      endIfDone();
    });
  });
}

// The latest value of each as a tuple, once all have spoken, then at each change.
template <class... S>
auto CombineLatest(const S&... streams) {
  using Values = std::tuple<typename detail::JoinedValue<S>::Type...>;
  return Stream<Values>([all = std::tuple(streams...)](const detail::ObserverPtr<Values>& down) {
    auto latest = std::make_shared<std::tuple<std::optional<typename detail::JoinedValue<S>::Type>...>>();
    auto running = std::make_shared<size_t>(sizeof...(S));
    auto take = [=](auto place, const auto& value) {
      std::get<decltype(place)::value>(*latest) = value;
      bool isFull = std::apply([](auto&... one) { return (one.has_value() && ...); }, *latest);
      if (isFull) down->Next(std::apply([](auto&... one) { return Values(*one...); }, *latest));
    };
    detail::ConnectAll(down, all, std::index_sequence_for<S...>(), take, [=](size_t) {
      if (--*running == 0) down->End();
    });
  });
}

// The first value of each, once all have spoken or ended; an empty list at once.
template <class T>
Stream<std::vector<T>> WhenAll(const std::vector<Stream<T>>& streams) {
  return Stream<std::vector<T>>([streams](const detail::ObserverPtr<std::vector<T>>& down) {
    auto values = std::make_shared<std::vector<std::optional<T>>>(streams.size());
    auto waiting = std::make_shared<size_t>(streams.size());
    auto finish = [=] {
      std::vector<T> result;
      for (auto& value : *values) {
        if (value) result.push_back(*value);
      }
      down->Next(result);
      down->End();
    };
    if (streams.empty()) return finish();
    for (size_t i = 0; i < streams.size(); i++) {
      streams[i].First().Connect(detail::Operator<T>(
          down, [=](const T& value) { (*values)[i] = value; }, {},
          [=] {
            if (--*waiting == 0) finish();
          }));
    }
  });
}
Stream<> WhenAll(const std::vector<Stream<>>& streams);

}  // namespace engine
