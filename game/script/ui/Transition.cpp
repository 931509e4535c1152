#include "game/script/ui/Transition.h"

namespace ScriptEngine {

REGISTER_AS(Transition, "ScriptEngine.Transition");

void Transition::OnActivate() {
  if (!_shader.empty()) _material = engine::Material::New(engine::FindShader(_shader));
  if (!_graphic) _graphic = SceneObject()->Get<engine::Graphic>();
  SetMaterialDirty();
}

void Transition::OnDeactivate() {
  _material = nullptr;
  SetMaterialDirty();
}

void Transition::SetMaterialDirty() {
  if (!_graphic) return;
  _graphic->SetEnabled(_ratio > 0);
  _graphic->SetMaterialDirty();
}

engine::Ref<engine::Material> Transition::GetModifiedMaterial(const engine::Ref<engine::Material>& baseMaterial) {
  if (!_material) return baseMaterial;
  _material->SetTexture("_RuleTex", _ruleTexture);
  // Without a rule all is of the lightest level, and with an edge as wide as all levels the wipe is a plain fade.
  engine::Vec4 wipe{_isReversed ? -1.0f : 1.0f, _strength, _ratio - _strength * (1 - _ratio), 0}, fade{1, 1, _ratio, 0};
  _material->SetVector("_Coefficient", _ruleTexture ? wipe : fade);
  return _material;
}

}  // namespace ScriptEngine
