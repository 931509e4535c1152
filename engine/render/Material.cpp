/*
 * Holds a shader together with one value for each of its properties, at the same index in both
 * lists. Changes raise a version, which AddTo reports along with the texture versions, so that a
 * changed look can be told from the former.
 */
#include "engine/render/Material.h"

#include "engine/app/Time.h"
#include "engine/render/DrawList.h"

namespace engine {

Ref<Material> Material::New(const Ref<engine::Shader>& shader) {
  Ref<Material> material(new Material());
  material->SetShader(shader);
  return material;
}

Ref<Material> Material::Copy(const Ref<Material>& source) {
  Ref<Material> copy(new Material());
  copy->_name = source->_name;
  copy->_shader = source->_shader;
  copy->_values = source->_values;
  return copy;
}

void Material::SetShader(const Ref<engine::Shader>& shader) {
  std::vector<Value> values(shader ? shader->Properties().size() : 0);
  for (size_t i = 0; i < values.size(); i++) {
    const detail::ShaderProperty& property = shader->Properties()[i];
    values[i].Vector = property.Default;
    // Find still searches the old shader and values, so both are replaced only after this loop.
    // Properties of the same name keep their value.
    if (const Value* known = Find(property.Name)) values[i] = *known;
  }
  _shader = shader;
  _values = std::move(values);
  _version++;
}

const Material::Value* Material::Find(Property property) const {
  int index = _shader ? _shader->IndexOf(property) : -1;
  return index >= 0 ? &_values[index] : nullptr;
}

// Null if the shader lacks the property; the version rises all the same.
Material::Value* Material::Edit(Property property) {
  _version++;
  return const_cast<Value*>(Find(property));
}

void Material::AddTo(detail::Look& look) const {
  look.Add(InstanceId());
  look.Add(_version);
  if (_shader && _shader->Source().FollowsClock) look.Add(Time::Now());
  for (const Value& value : _values) {
    if (value.Texture) look.Add(value.Texture->Version());
  }
}

}  // namespace engine
