/*
 * Defines creatures whose body is one mesh and whose eyes change by swapping a texture. The shared
 * class holds the tools and the motion controller and hands them to its base through GetTools and
 * GetMotion. The concrete kinds decide where a skin is looked up and which materials show the
 * eyes.
 */
#pragma once
#include "game/puppet/model/creature/OneSkinPuppetBase.h"
#include "game/puppet/model/motion/BodyMotionController.h"

namespace Corvane::Core3d {

// The creatures of the episodes. They do not fight, and show their mood by the picture of their eyes.
class MascotPuppet : public OneSkinPuppetBase {
public:
  OneSkinPuppetToolsBase Tools;
  UniqueMotionController Motion;

  OneSkinPuppetToolsBase& GetTools() final { return Tools; }
  // Does nothing, so clips offered to a mascot are dropped.
  void AddAnimationClip(const Ref<engine::Clip>&, const std::string&, AnimationWrapMode) final {}
  std::vector<Ref<engine::Texture>> Eyes() const;
  void ChangeEye(int index) final;

private:
  BodyMotionController& GetMotion() final { return Motion; }
  // Asked for each material of the palette; ChangeEye replaces the main texture only where this is
  // true.
  virtual bool ShowsEyes(const MaterialSource& source) const = 0;

  FIELDS_ON(OneSkinPuppetBase, Tools)
};

class OmnisPuppet : public MascotPuppet {
public:
  PuppetKind Kind() const override { return PuppetKind::Omnis; }

private:
  Skin PickUpSkin(const std::string& key) const override;
  bool ShowsEyes(const MaterialSource& source) const override {
    return source.BaseMaterial == MaterialSource::Slot::Default;
  }
  FIELDS_ON(MascotPuppet)
};

class AwabiPuppet : public MascotPuppet {
public:
  PuppetKind Kind() const override { return PuppetKind::Awabi; }

private:
  Skin PickUpSkin(const std::string& key) const override;
  bool ShowsEyes(const MaterialSource&) const override { return true; }
  FIELDS_ON(MascotPuppet)
};

}  // namespace Corvane::Core3d
