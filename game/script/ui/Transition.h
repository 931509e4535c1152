#pragma once
#include "engine/render/Material.h"
#include "engine/ui/Graphic.h"

namespace ScriptEngine {

// Wipes the graphic on its object in, in the order of the levels of a grey picture.
class Transition : public engine::Component, public engine::MaterialModifier {
public:
  const engine::Ref<engine::Texture>& RuleTexture() const { return _ruleTexture; }
  void SetRuleTexture(const engine::Ref<engine::Texture>& texture) { Change(_ruleTexture, texture); }
  bool IsReversed() const { return _isReversed; }
  void SetIsReversed(bool isReversed) { Change(_isReversed, isReversed); }
  // The softness of the edge.
  float Strength() const { return _strength; }
  void SetStrength(float strength) { Change(_strength, std::max(strength, 0.0f)); }
  // At 0 the graphic is disabled, at 1 it is whole.
  float Ratio() const { return _ratio; }
  void SetRatio(float ratio) { Change(_ratio, std::clamp(ratio, 0.0f, 1.0f)); }
  void SetMaterialDirty();

  engine::Ref<engine::Material> GetModifiedMaterial(const engine::Ref<engine::Material>& baseMaterial) override;
  void OnActivate() override;
  void OnDeactivate() override;

private:
  template <class T>
  void Change(T& member, const T& value) {
    member = value;
    SetMaterialDirty();
  }

  std::string _shader;  // "Ui/RuleWipe"
  engine::Ref<engine::Texture> _ruleTexture;
  bool _isReversed = false;
  float _strength = 0;
  float _ratio = 0;
  engine::Ref<engine::Material> _material;
  engine::Ref<engine::Graphic> _graphic;
  FIELDS(_shader, _ruleTexture, _isReversed, _strength, _ratio, _graphic)
};

}  // namespace ScriptEngine
