/*
 * Joins the shared building of a one-skin creature with tools that know its kind and a controller
 * for its motions. The base reaches both through GetTools and GetMotion.
 */
#pragma once
#include "game/puppet/model/creature/OneSkinPuppetBase.h"
#include "game/puppet/model/motion/SimpleMotionController.h"

namespace Corvane::Core3d {

// A siren, an arachne, a drake or a bit: the creatures that fight.
class UniquePuppet : public OneSkinPuppetBase {
public:
  UniquePuppetTools Tools;
  SimpleMotionController Motion;

  PuppetKind Kind() const override;
  OneSkinPuppetToolsBase& GetTools() override { return Tools; }

  using OneSkinPuppetBase::Build;
  void Build(const std::string& attributeColorKey, bool whiteIn) override;
  // Recolours the materials of the present palette, so it has an effect only after Build has
  // filled it, and the next Build undoes it.
  void ChangeColor(const ColorSet& parameter) override { Tools.Recolor(MaterialSources(), parameter); }
  // The colours of that element.
  void ChangeColor(const std::string& key) override;

  void InitializationForMotion() override;
  void InitializationForMotion(int id) override;
  void InitializationForMotion(const std::string& key) override;

private:
  BodyMotionController& GetMotion() override { return Motion; }
  Skin PickUpSkin(const std::string& key) const override { return Tools.PickUpSkin(key); }
  // The common end of the lookups by id and by key.
  void StartMotions(const engine::Rec<MotionGroupHolder>& group);

  FIELDS_ON(OneSkinPuppetBase, Tools)
};

}  // namespace Corvane::Core3d
