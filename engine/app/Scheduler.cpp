/*
 * Keeps one list of step functions per beat and calls each until it returns false, throws or is
 * disposed.
 */
#include "engine/app/Scheduler.h"

#include "engine/app/Time.h"
#include "engine/stream/Stream.h"

namespace engine::detail {

Scheduler& Scheduler::Get() {
  static Scheduler* scheduler = new Scheduler();
  return *scheduler;
}

std::shared_ptr<Link> Scheduler::Add(Beat beat, std::function<bool()> step) {
  auto task = std::make_shared<Task>();
  task->Step = std::move(step);
  task->FirstFrame = beat == Beat::FixedStep ? 0 : Time::FrameCount() + 1;
  // What the step captured goes at once, unless it is what runs now.
  task->OnDispose([raw = task.get()] { std::exchange(raw->Step, {}); });
  _tasks[static_cast<int>(beat)].push_back(task);
  return task;
}

void Scheduler::Run(Beat beat) {
  auto& tasks = _tasks[static_cast<int>(beat)];
  bool hasGaps = false;
  // The count is taken once, so steps added during the run wait for the next. They may also move
  // the vector's memory, hence the index and the copied pointer.
  for (size_t i = 0, count = tasks.size(); i < count; i++) {
    std::shared_ptr<Task> task = tasks[i];
    if (task->IsDisposed()) {
      hasGaps = true;
      continue;
    }
    if (task->FirstFrame > Time::FrameCount()) continue;
    // Moved out so that a step which disposes its own link does not destroy its captures while it
    // runs.
    std::function<bool()> step = std::move(task->Step);
    bool goesOn = false;
    try {
      goesOn = step();
    } catch (...) {
      ReportException(nullptr);
    }
    if (!goesOn) task->Dispose();
    if (task->IsDisposed()) {
      hasGaps = true;
    } else {
      task->Step = std::move(step);
    }
  }
  if (hasGaps) {
    std::erase_if(tasks, [](auto& task) { return task->IsDisposed(); });
  }
}

void Scheduler::Clear() {
  for (auto& tasks : _tasks) {
    // The list is emptied first, so whatever disposing sets off does not change the one being
    // walked.
    for (auto all = std::exchange(tasks, {}); auto& task : all) task->Dispose();
  }
}

}  // namespace engine::detail
