/*
 * A lazy component queues its tasks, and a frame subscription made in Initialization takes them
 * off one at a time. IsLazy must therefore be set before Initialization, or queued tasks find
 * nobody to run them.
 */
#include "game/framework/component/LazyBehaviour.h"

#include "engine/stream/Sources.h"

namespace {

// One that throws spoils no other, and who waits for the end must not wait for ever.
void Run(const engine::Callback& task, const LazyBehaviour& owner) {
  try {
    task();
  } catch (...) {
    engine::detail::ReportException(&owner);
  }
}

}  // namespace

void LazyBehaviour::Initialization() {
  if (Initialized) return;
  if (IsLazy) engine::EveryFrame().Subscribe(*this, [this] { DoTask(); });
  CorvaneBehaviour::Initialization();
}

void LazyBehaviour::AddTask(engine::Callback task, engine::Callback callback) {
  AddTaskList({std::move(task)}, std::move(callback));
}

void LazyBehaviour::AddTaskList(std::vector<engine::Callback> taskList, engine::Callback callback) {
  if (!IsLazy) {
    for (auto& task : taskList) Run(task, *this);
    return callback();
  }
  _taskQueue.insert(_taskQueue.end(), taskList.begin(), taskList.end());
  // Finish first publishes false while tasks wait, so a true left from an earlier batch cannot set
  // off this callback.
  if (callback) Finish().First().Subscribe(*this, [callback] { callback(); });
}

engine::Stream<bool> LazyBehaviour::Finish() {
  _finish.Next(_taskQueue.empty() && Initialized);
  return _finish.Where([](bool isFinished) { return isFinished; });
}

void LazyBehaviour::DoTask() {
  if (_taskQueue.empty()) return;
  engine::Callback task = std::move(_taskQueue.front());
  // Taken off before it runs: a task that adds another leaves one waiting, and the end is not
  // announced yet.
  _taskQueue.pop_front();
  Run(task, *this);
  if (_taskQueue.empty()) _finish.Next(true);
}
