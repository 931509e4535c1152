#pragma once
#include "game/puppet/model/swing/SwingWorkDynamicBone.h"

struct SwingChain;

// The line between two joints of neighbouring strands. ParentBone and ChildBone are the segments that end in them.
class SwingWorkChainBone : public SwingWorkDynamicBone {
public:
  // Both joints hang on a swinging one.
  SwingWorkChainBone(const SwingWorkDynamicBone& from, const SwingWorkDynamicBone& to, const SwingChain& chain);
  void UpdateChain();
  void UpdateChainCollider() { PlaceCollider(ParentBone->Position, ChildBone->Position); }
  // Moves both tips by as much as the line has to give way.
  void UpdateChainCollision(const SwingColliderBase::SwingCollision& collision);
};
