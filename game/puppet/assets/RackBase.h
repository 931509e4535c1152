#pragma once
#include "game/puppet/assets/Dresser.h"

namespace Corvane::Core3d {

// A store of what puppets are built from.
class IRack {
public:
  virtual ~IRack() = default;
  virtual void Clear() {}
  static Core3d::Dresser& Dresser() { return Reference::Dresser(); }
};

// One that the dresser makes and owns.
class RackBase : public IRack {
public:
  RackBase() = default;
  RackBase(const RackBase&) = delete;
  RackBase& operator=(const RackBase&) = delete;
};

// One that is a component of a template, and is loaded as a whole.
class StaticRackBase : public engine::Component, public IRack {
public:
  void OnRemove() override { Clear(); }
  FIELDS()
};

}  // namespace Corvane::Core3d
