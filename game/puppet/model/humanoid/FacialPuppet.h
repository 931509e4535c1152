#pragma once
#include "game/puppet/model/humanoid/HumanoidPuppetBase.h"
#include "game/puppet/model/motion/BodyMotionController.h"

namespace Corvane::Core3d {

// The puppet outside of battle: a full face with expressions, and eyes that follow a target.
class FacialPuppet : public HumanoidPuppetBase {
public:
  FacialHeadParts Heads;
  FacialPuppetTools Tools;
  FacialMotionController Motion;

  PuppetKind Kind() const override { return PuppetKind::Facial; }
  float Speed() override { return 1; }
  HeadPartsBase& GetHeads() override { return Heads; }
  HumanoidPuppetToolsBase& GetTools() override { return Tools; }

  // The setting that looks at nothing for an empty name.
  void InitializationForLookAt(const std::string& dataName) override;
  bool IsFight() const override { return Heads.IsFight(); }
  void Fight(bool isFight) override { Heads.Fight(isFight); }
  Ref<FacialSet> GetFacialSet() const override { return Heads.Face; }
  Ref<FacialExpressionsController> GetFacialExpressionsController() const override;
  Ref<LookAtController> GetLookAt() const override { return _lookAt; }
  // Without a character or a face the callback never comes.
  void ChangeDefaultFacialExpressions(float duration, BlendShapeChangerBase::ChangeKind kind,
                                      engine::Callback callback) override;
  void Comic(int index) override;
  void Realistic() override;

private:
  BodyMotionController& GetMotion() override { return Motion; }
  engine::Rec<HeadData::Entity> PickUpHead(const std::string& name) const override;
  std::string PickUpHair(const std::string& hairStyle, const std::string& hairName) const override;
  void SetHead(const HumanoidPuppetToolsBase::ResourceHangar& hangar) override;
  void FinishBuild() override;

  Ref<LookAtController> _lookAt;
  FIELDS_ON(HumanoidPuppetBase, Tools)
};

}  // namespace Corvane::Core3d
