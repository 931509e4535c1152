#pragma once
#include <deque>

#include "engine/stream/Subject.h"

// Spreads a set-up over frames: its actions run one after another, for as long as the task itself lives.
//   _task.Initialization().SetMode(TaskMode::Optional).AddTaskList({…}).Start().Finish().Subscribe(…);
class BattleLazyTask {
public:
  enum class TaskMode {
    EveryUpdate,  // one action a frame
    Optional      // each action calls NextTask when its work is done
  };
  enum class FrameCountType { Update, FixedUpdate, EndOfFrame };

  BattleLazyTask() = default;
  BattleLazyTask(const BattleLazyTask&) = delete;
  BattleLazyTask& operator=(const BattleLazyTask&) = delete;
  ~BattleLazyTask();

  // First of all, and to use a finished one again. Nothing while it runs.
  BattleLazyTask& Initialization();
  TaskMode Mode() const { return _mode; }
  // That many frames lie between NextTask and the next action.
  BattleLazyTask& SetMode(TaskMode mode, int frameCount = 1,
                          FrameCountType frameCountType = FrameCountType::EndOfFrame);
  BattleLazyTask& AddTask(engine::Callback action);
  BattleLazyTask& AddTaskList(const std::vector<engine::Callback>& actions);
  BattleLazyTask& Start();
  BattleLazyTask& NextTask();
  // True once a step has found nothing left to do. Ask for it right after the start.
  engine::Stream<bool> Finish();

private:
  engine::Stream<> Timer() const;
  void Step();

  TaskMode _mode = TaskMode::EveryUpdate;
  std::deque<engine::Callback> _taskQueue;
  engine::BehaviourSubject<bool> _finishSubject{false};
  bool _isStarted = false;
  int _timerFrameCount = 1;
  FrameCountType _frameCountType = FrameCountType::EndOfFrame;
  engine::Subscriptions _subTasks;
  engine::SubscriptionSlot _finish;
};
