#pragma once
#include "engine/timeline/ClipBehaviour.h"

// A clip that stands for one moment.
struct FiringBehaviour : engine::ClipBehaviour {
  double EndTime = 0;
  bool IsPlayed = false;
};

// Fires each clip of its track once in a play: when it is the first that plays, or when a long step has passed its end.
class FiringMixer : public engine::ClipBehaviour {
public:
  void OnGraphStart(engine::FrameInfo& info) override;
  void OnGraphStop(engine::FrameInfo&) override { _hasStopped = true; }

protected:
  struct ClipInfo {
    size_t Input = 0;
    std::shared_ptr<FiringBehaviour> Behaviour;
  };

  // The time that the clips are sorted by.
  virtual double OrderOf(const FiringBehaviour& clip) const = 0;
  virtual void Notify(FiringBehaviour& clip) = 0;

  const std::vector<ClipInfo>& Clips() const { return _clips; }
  // The first in that order; null when none plays.
  FiringBehaviour* Playing(const engine::FrameInfo& info) const;
  void Fire(FiringBehaviour* clip);
  // In their order: all that have ended, and that one.
  void FireDue(const engine::FrameInfo& info, const FiringBehaviour* playing);

private:
  std::vector<ClipInfo> _clips;
  bool _hasStopped = false;  // a callback may end the play while others are still due
};
