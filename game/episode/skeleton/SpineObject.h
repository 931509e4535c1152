#pragma once
#include "engine/fwd.h"
#include "engine/reflect/Fields.h"
#include "engine/stream/Stream.h"

// Plays the first track of a screen's skeleton.
struct SpineObject {
  // A skeleton that is destroyed never calls back.
  void PlayOneShot(const std::string& animation, float alpha = 1, engine::Callback callBack = {}) const;
  void PlayLoop(const std::string& animation, float alpha = 1) const;

  engine::Ref<engine::Skeleton2D> Skeleton;
  FIELDS(Skeleton)
};

// What a clip says of the side that a skeleton faces.
struct SpineSkeletonFlipBehaviour {
  bool flipX = false, flipY = false;
  FIELDS(flipX, flipY)
};
