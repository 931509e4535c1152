/*
 * Runs queued actions one by one on the engine's frame streams. In EveryUpdate one subscription
 * calls Step each frame, in Optional NextTask arms a timer for the next Step. A Step that finds
 * the queue empty publishes the finish, which drops the subscriptions and makes the task ready for
 * another Initialization. That call comes before SetMode and the tasks, as it resets the mode and
 * empties the queue.
 */
#include "game/battle/flow/BattleLazyTask.h"

#include "engine/app/App.h"
#include "engine/stream/Sources.h"
#include "game/core/LogUtility.h"

BattleLazyTask::~BattleLazyTask() {
  _subTasks.Dispose();
  _finish.Clear();
}

BattleLazyTask& BattleLazyTask::Initialization() {
  if (_isStarted) return *this;
  _taskQueue.clear();
  _subTasks.Clear();
  // Finish publishes false here, as nothing has started; else the true kept from an earlier run
  // would end this one at once.
  _finish.Subscribe(Finish(), engine::App::Owner(), [this] {
    _subTasks.Clear();
    _isStarted = false;
  });
  _mode = TaskMode::EveryUpdate;
  _timerFrameCount = 1;
  _frameCountType = FrameCountType::EndOfFrame;
  return *this;
}

BattleLazyTask& BattleLazyTask::SetMode(TaskMode mode, int frameCount, FrameCountType frameCountType) {
  _mode = mode;
  if (mode != TaskMode::Optional) return *this;
  // At least 1, so that Timer does not skip a negative number of steps.
  _timerFrameCount = std::max(frameCount, 1);
  _frameCountType = frameCountType;
  return *this;
}

BattleLazyTask& BattleLazyTask::AddTask(engine::Callback action) {
  _taskQueue.push_back(std::move(action));
  return *this;
}

BattleLazyTask& BattleLazyTask::AddTaskList(const std::vector<engine::Callback>& actions) {
  _taskQueue.insert(_taskQueue.end(), actions.begin(), actions.end());
  return *this;
}

BattleLazyTask& BattleLazyTask::Start() {
  if (std::exchange(_isStarted, true)) return *this;
  if (_mode == TaskMode::Optional) return NextTask();
  _subTasks.Add(engine::EveryFrame().Subscribe(engine::App::Owner(), [this] { Step(); }));
  return *this;
}

BattleLazyTask& BattleLazyTask::NextTask() {
  if (_mode == TaskMode::Optional) {
    _subTasks.Add(Timer().Subscribe(engine::App::Owner(), [this] { Step(); }));
  } else {
    LogUtility::LogWarning("Optionalモードのみが実行できます.");
  }
  return *this;
}

engine::Stream<bool> BattleLazyTask::Finish() {
  _finishSubject.Next(_taskQueue.empty() && _isStarted);
  return _finishSubject.Where([](bool isFinished) { return isFinished; });
}

engine::Stream<> BattleLazyTask::Timer() const {
  if (_frameCountType == FrameCountType::Update) return engine::AfterFrames(_timerFrameCount);
  if (_frameCountType == FrameCountType::EndOfFrame) return engine::EndOfFrame(_timerFrameCount);
  // A count of 3 skips two fixed steps and fires on the third.
  return engine::EveryFixedStep().Skip(_timerFrameCount - 1).First();
}

void BattleLazyTask::Step() {
  if (_taskQueue.empty()) return _finishSubject.Next(true);
  // Out of the queue before it runs, so the action may itself add tasks or call NextTask.
  engine::Callback action = std::move(_taskQueue.front());
  _taskQueue.pop_front();
  action();
}
