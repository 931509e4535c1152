#pragma once
#include "engine/stream/Routine.h"

namespace Corvane::Core3d {

// One routine at a time: a new one stops the one that runs.
class RoutineSlot {
public:
  // It counts as running before its first stretch, whose callbacks may stop or replace it.
  void Start(engine::Component& owner, engine::Routine routine) {
    Stop();
    _run = engine::Run(routine.Body());
    engine::Start(owner, std::move(routine));
  }
  void Stop() { Release().Stop(); }
  // For a routine that is about to report its end: the slot is free for what the callback starts.
  engine::Run Release() {
    _turn++;
    return std::exchange(_run, {});
  }
  bool IsRunning() const { return _run.IsRunning(); }
  // A stopped routine runs on to its next wait. It tells by another turn that a callback has stopped it.
  int Turn() const { return _turn; }

private:
  engine::Run _run;
  int _turn = 0;
};

}  // namespace Corvane::Core3d
