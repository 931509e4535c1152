#include "engine/render/Material.h"

#include <pugixml.hpp>

#include "engine/files/Log.h"
#include "engine/files/Resources.h"
#include "engine/layout/ValueText.h"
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

Material::Value* Material::Edit(Property property) {
  _version++;
  return const_cast<Value*>(Find(property));
}

void Material::AddTo(detail::Look& look) const {
  look.Add(InstanceId());
  look.Add(_version);
  for (const Value& value : _values) {
    if (value.Texture) look.Add(value.Texture->Version());
  }
}

namespace detail {

namespace {

void SetFromText(Material& material, const ShaderProperty& property, const std::string& text) {
  std::vector<float> numbers = ParseNumbers(text);
  auto number = [&](size_t i) { return i < numbers.size() ? numbers[i] : 0; };
  if (property.Kind == ShaderValue::Texture) {
    material.SetTexture(property.Name, Resources::Load<Texture>(text));
  } else if (std::optional<Color> color = ParseColor(text); color && property.Kind == ShaderValue::Color) {
    material.SetColor(property.Name, *color);
  } else if (property.Kind == ShaderValue::Int && (text == "true" || text == "false")) {
    material.SetInt(property.Name, text == "true");
  } else {
    material.SetVector(property.Name, {number(0), number(1), number(2), number(3)});
  }
}

// <Material Shader="Ui/Dissolve" _Color="#000000" _MaskTex="transition/clouds"/>
Ref<Asset> LoadMaterial(const std::string& path, const std::string& file) {
  pugi::xml_document document;
  document.load_file(file.c_str());
  pugi::xml_node root = document.child("Material");
  if (!root) return {};
  std::string name = root.attribute("Shader").value();
  Ref<Shader> shader = FindShader(name);
  if (!shader) {
    Log::Error(file + ": unknown shader \"" + name + "\"");
    return {};
  }
  Ref<Material> material = Material::New(shader);
  material->SetName(path.substr(path.rfind('/') + 1));
  for (pugi::xml_attribute attribute : root.attributes()) {
    int index = shader->IndexOf(attribute.name());
    if (index >= 0) {
      SetFromText(*material, shader->Properties()[index], attribute.value());
    } else if (std::string_view(attribute.name()) != "Shader") {
      Log::Error(file + ": the shader has no property \"" + attribute.name() + "\"");
    }
  }
  return material;
}

const LoaderEntry materials = RegisterLoader<Material>(".xml", LoadMaterial);

}  // namespace
}  // namespace detail
}  // namespace engine
