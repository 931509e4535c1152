#pragma once
#include <epoxy/gl.h>

#include "engine/app/App.h"
#include "engine/app/Comparison.h"
#include "engine/render/Scenery.h"
#include "engine/ui/ListView.h"

// For benchmarks of screens with long lists.
namespace ListBench {

// One frame, up to its finished picture.
inline void Draw() {
  engine::App::Step();
  engine::detail::DrawFrame();
  glFinish();
}

// The time of a frame while the list moves to and fro.
inline double Scroll(engine::ListView& view) {
  constexpr size_t frames = 200;
  std::vector<double> times;
  for (float step = 8; times.size() < frames;) {
    if (view.ScrollPosition() + step < 0 || view.ScrollPosition() + step > view.ScrollSize()) step = -step;
    view.SetScrollPosition(view.ScrollPosition() + step);
    times.push_back(engine::Seconds(Draw));
  }
  return engine::Median(times);
}

// As engine::Compare reports, for times that were taken otherwise.
inline void Report(benchmark::State& state, double time, double limit) {
  state.SetIterationTime(time);
  state.counters["limit_ms"] = limit * 1000;
  state.counters["ratio"] = time / limit;
}

}  // namespace ListBench
