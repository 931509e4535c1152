#pragma once
#include "game/stage/events/StageEventParams.h"

// Receivers that change materials.
namespace Corvane::BackgroundCore3d {

// Scales "_Brightness" of the renderers' own materials, always from the value that they came with.
class ChangeBrightnessReceiver : public StageEventReceiver {
public:
  void OnCreate() override;
  void OnRemove() override { _materials.clear(); }

private:
  struct Dimmed {
    engine::Ref<engine::Material> Material;
    float BaseValue = 1;
  };

  std::vector<engine::Ref<engine::Renderer>> _targets;
  std::vector<Dimmed> _materials;
  FIELDS_ON(StageEventReceiver, _targets)
};

// Shifts a texture of the renderers' own materials as a battle goes on.
class ChangeGvgDegreeOfProgressReceiver : public StageEventReceiver {
public:
  void OnCreate() override;
  void OnRemove() override;

private:
  std::string _property;
  engine::Vec2 _maxOffset;
  std::vector<engine::Ref<engine::Renderer>> _targets;
  std::vector<engine::Ref<engine::Material>> _materials;
  FIELDS_ON(StageEventReceiver, _property, _maxOffset, _targets)
};

// Offers properties of shared materials to the shader events. All who use such a material see the change, except
// renderers that the two receivers above have given their own.
class ShaderPropertyReceiver : public StageEventReceiver {
public:
  void OnCreate() override;

private:
  struct Target {
    std::string _property;
    std::vector<engine::Ref<engine::Material>> _targetMaterial;
    int Id = 0;
    FIELDS(_property, _targetMaterial)
  };

  template <class Param, class Setter>
  void BindSetter(Setter set);

  std::vector<Target> _targetList;
  FIELDS_ON(StageEventReceiver, _targetList)
};

}  // namespace Corvane::BackgroundCore3d
