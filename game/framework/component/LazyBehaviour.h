#pragma once
#include <deque>

#include "game/framework/component/CorvaneBehaviour.h"

// Spreads its set-up over frames: a lazy one runs one task a frame from its initialisation on, others run them at once.
class LazyBehaviour : public CorvaneBehaviour {
public:
  bool IsLazy = false;

  void Initialization() override;
  virtual void AddTask(engine::Callback task, engine::Callback callback = {});
  // The callback comes when nothing waits any more: for a lazy one that includes tasks which others add meanwhile.
  virtual void AddTaskList(std::vector<engine::Callback> taskList, engine::Callback callback = {});
  // True once nothing waits and the component is initialised, then each time the tasks run out.
  engine::Stream<bool> Finish();

private:
  void DoTask();

  std::deque<engine::Callback> _taskQueue;
  engine::BehaviourSubject<bool> _finish{false};
  FIELDS_ON(CorvaneBehaviour, IsLazy)
};
