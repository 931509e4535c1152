#pragma once
#include "engine/object/SceneObject.h"
#include "game/puppet/assets/RackTypes.h"

namespace Corvane::Core3d {

// The way to what all puppets share. Each is made at first use and lasts as long as the game runs.
class Reference {
public:
  // None when the resources lack it.
  struct Templates {
    using Template = engine::Ref<engine::SceneObject>;
    static Template SimplePuppet() { return Load("simple"); }
    static Template BurstPuppet() { return Load("burst"); }
    static Template FacialPuppet() { return Load("facial"); }
    static Template SirenPuppet() { return Load("siren"); }
    static Template ArachnePuppet() { return Load("arachne"); }
    static Template DrakePuppet() { return Load("drake"); }
    static Template BitPuppet() { return Load("bit"); }
    static Template OmnisPuppet() { return Load("omnis"); }
    static Template AwabiPuppet() { return Load("awabi"); }

  private:
    static Template Load(const std::string& kind);
  };

  Reference() = delete;

  static Core3d::Dresser& Dresser();
  // The object that carries the dresser.
  static engine::Ref<engine::SceneObject> RackContainer();
  static DelvoObserver& Delvo();
};

}  // namespace Corvane::Core3d
