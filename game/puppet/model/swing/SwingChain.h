#pragma once
#include "engine/engine.h"

class SwingDynamicBone;

// Links a joint to one of a neighbouring strand, so that the cloth between the two collides as well.
struct SwingChain {
  std::string Name() const;
  engine::Ref<engine::Transform> Transform() const;
  engine::Vec3 Position() const;
  int GetInstanceId() const { return engine::IdOf(Bone); }

  engine::Ref<SwingDynamicBone> Bone;
  int Radius = 10;  // thousandths; 0 makes no link
  bool IgnoreBack = false;
  FIELDS(Bone, Radius, IgnoreBack)
};
