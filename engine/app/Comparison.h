#pragma once
#include <benchmark/benchmark.h>

#include <algorithm>
#include <chrono>
#include <functional>
#include <optional>
#include <vector>

// For benchmarks that hold our code against a limit.
namespace engine {

inline double Seconds(const std::function<void()>& work) {
  auto start = std::chrono::steady_clock::now();
  work();
  return std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
}

inline double Median(std::vector<double>& values) {
  std::nth_element(values.begin(), values.begin() + values.size() / 2, values.end());
  return values[values.size() / 2];
}

// Both take turns, so that they see the same noise. "ratio" is our time to that of the limit, "goal" the most that it
// should be.
inline void Compare(benchmark::State& state, const std::function<void()>& ours, const std::function<void()>& limit,
                    std::optional<double> goal = {}) {
  std::vector<double> times, limits;
  for (auto _ : state) {
    limits.push_back(Seconds(limit));
    times.push_back(Seconds(ours));
    state.SetIterationTime(times.back());
  }
  state.counters["limit_ms"] = Median(limits) * 1000;
  state.counters["ratio"] = Median(times) / Median(limits);
  if (goal) state.counters["goal"] = *goal;
}

}  // namespace engine
