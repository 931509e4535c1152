/*
 * Answers stage events by writing to materials. Each receiver prepares in OnCreate what its
 * handlers need, materials or property ids, and then binds them, so that an event only walks a
 * ready list. Two receivers take their materials from renderers, while the third uses those listed
 * in its fields.
 */
#include "game/stage/events/MaterialReceivers.h"

#include "engine/render/Renderer.h"

namespace Corvane::BackgroundCore3d {

REGISTER(ChangeBrightnessReceiver);
REGISTER(ChangeGvgDegreeOfProgressReceiver);
REGISTER(ShaderPropertyReceiver);

namespace {

std::vector<engine::Ref<engine::Material>> OwnMaterialsOf(const std::vector<engine::Ref<engine::Renderer>>& renderers) {
  std::vector<engine::Ref<engine::Material>> materials;
  for (const auto& renderer : renderers) std::ranges::copy(renderer->Materials(), std::back_inserter(materials));
  // Empty material slots are dropped here, so callers can use each entry without a test.
  std::erase(materials, nullptr);
  return materials;
}

}  // namespace

void ChangeBrightnessReceiver::OnCreate() {
  const engine::Property brightness = "_Brightness";
  FillFromBelow(_targets);
  for (const auto& material : OwnMaterialsOf(_targets)) {
    // The value is read once, before any event has changed it. Materials without the property are
    // left out.
    if (material->Has(brightness)) _materials.push_back({material, material->GetFloat(brightness)});
  }
  BindReceive<BrightnessParam>([this, brightness](BrightnessParam& param) {
    for (const auto& [material, baseValue] : _materials) {
      // A base of 0.8 and an event of 0.5 give 0.4, and a later 1 gives 0.8 again. Scaling the
      // current value instead would add up from event to event.
      if (material) material->SetFloat(brightness, baseValue * param.Value);
    }
  });
}

void ChangeGvgDegreeOfProgressReceiver::OnCreate() {
  FillFromBelow(_targets);
  _materials = OwnMaterialsOf(_targets);
  BindReceive<ChangeDegreeOfProgressParam>(
      [this, id = engine::PropertyId(_property)](ChangeDegreeOfProgressParam& param) {
        // Worked out from the maximum each time, so it does not depend on earlier events: a
        // maximum of 0.5 at progress 0.5 gives 0.25.
        for (const auto& material : _materials) material->SetTextureOffset(id, _maxOffset * param.Progress);
      });
}

void ChangeGvgDegreeOfProgressReceiver::OnRemove() {
  // The list is emptied before its materials are destroyed, so a second call finds nothing to
  // destroy.
  for (const auto& material : std::exchange(_materials, {})) engine::Destroy(material);
}

// Binds one handler for one type of event. `set` is the member function that writes this type of
// value, called on each material of the matching targets.
template <class Param, class Setter>
void ShaderPropertyReceiver::BindSetter(Setter set) {
  BindReceive<Param>([this, set](Param& param) {
    for (const Target& target : _targetList) {
      // The search does not stop at a match, so several targets with the same property all get the
      // value.
      if (target.Id != param.Id) continue;
      for (const auto& material : target._targetMaterial) {
        if (material) std::invoke(set, *material, param.Id, param.Value);
      }
    }
  });
}

void ShaderPropertyReceiver::OnCreate() {
  using Values = engine::PropertyValues;
  using engine::Color, engine::Mat4, engine::Vec4, std::vector;
  // The handlers compare against these ids, so they are filled in before anything is bound.
  for (Target& target : _targetList) target.Id = engine::PropertyId(target._property);
  BindSetter<ChangeShaderValueParam<int>>(&Values::SetInt);
  BindSetter<ChangeShaderValueParam<float>>(&Values::SetFloat);
  BindSetter<ChangeShaderValueParam<Color>>(&Values::SetColor);
  BindSetter<ChangeShaderValueParam<Vec4>>(&Values::SetVector);
  BindSetter<ChangeShaderValueParam<Mat4>>(&Values::SetMatrix);
  BindSetter<ChangeShaderReferenceParam<vector<float>>>(&Values::SetFloatArray);
  BindSetter<ChangeShaderReferenceParam<vector<Color>>>(&Values::SetColorArray);
  BindSetter<ChangeShaderReferenceParam<vector<Vec4>>>(&Values::SetVectorArray);
  BindSetter<ChangeShaderReferenceParam<vector<Mat4>>>(&Values::SetMatrixArray);
  BindSetter<ChangeShaderReferenceParam<engine::Ref<engine::Texture>>>(&Values::SetTexture);
}

}  // namespace Corvane::BackgroundCore3d
