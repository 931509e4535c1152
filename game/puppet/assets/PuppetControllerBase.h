#pragma once
#include "engine/app/App.h"
#include "game/framework/component/ControllerBase.h"

// For a controller whose puppets go by the ids of their objects. By itself it has none.
class PuppetControllerBase : public ControllerBase {
public:
  static bool IsRuntime() { return engine::App::IsPlaying(); }

  virtual PuppetControllerBase& ShowPuppet(int /*instanceId*/, bool /*visibleShadow*/) { return *this; }
  virtual PuppetControllerBase& HidePuppet(int /*instanceId*/, bool /*visibleShadow*/) { return *this; }
  virtual PuppetControllerBase& DisposePuppet(int /*instanceId*/) { return *this; }
  virtual PuppetControllerBase& SetLayer(int /*instanceId*/, int /*layer*/) { return *this; }
  FIELDS_ON(ControllerBase)
};
