#pragma once
#include <cstdint>
#include <functional>
#include <memory>
#include <vector>

#include "engine/stream/Link.h"

namespace engine::detail {

enum class Beat { FixedStep, Update, Late, EndOfFrame };

// What is asked once in each frame: streams, timers and waits, in the order in which they came.
class Scheduler {
 public:
  static Scheduler& Get();

  // `step` runs from the next frame on, or at the next fixed step, until it returns false or the link is disposed.
  std::shared_ptr<Link> Add(Beat beat, std::function<bool()> step);
  void Run(Beat beat);
  void Clear();

 private:
  struct Task : Link {
    std::function<bool()> Step;
    int64_t FirstFrame = 0;
  };
  std::vector<std::shared_ptr<Task>> _tasks[4];
};

}  // namespace engine::detail
