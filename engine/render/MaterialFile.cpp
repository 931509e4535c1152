/*
 * Builds a Material from XML text and registers a loader so that resources ending in .xml can give
 * one. The shader is found first, because its property list decides how the text of each attribute
 * is read. Each attribute then goes through SetFromText, and a fault there is reported while the
 * rest are still read.
 */
#include <algorithm>
#include <cmath>
#include <pugixml.hpp>

#include "engine/files/Files.h"
#include "engine/layout/LayoutFile.h"
#include "engine/layout/ValueText.h"
#include "engine/render/Material.h"

namespace engine::detail {

namespace {

// False when the text is no value of that kind.
bool SetFromText(Material& material, const ShaderProperty& property, const std::string& text) {
  if (property.Kind == ShaderValue::Texture) {
    Ref<Texture> texture = Resources::Load<Texture>(text);
    material.SetTexture(property.Name, texture);
    return texture != nullptr;
  }
  // A Color property whose text is no colour is not refused yet: it may still be given as plain
  // numbers below.
  if (std::optional<Color> color = ParseColor(text); color && property.Kind == ShaderValue::Color) {
    material.SetColor(property.Name, *color);
    return true;
  }
  if (property.Kind == ShaderValue::Int && (text == "true" || text == "false")) {
    material.SetInt(property.Name, text == "true");
    return true;
  }
  std::vector<float> numbers = ParseNumbers(text);
  // The test for an empty list is needed, as all_of is true for one.
  if (numbers.empty() || !std::ranges::all_of(numbers, [](float number) { return std::isfinite(number); }))
    return false;
  // Missing numbers become 0, so "0.5" gives 0.5, 0, 0, 0. Numbers after the fourth are dropped.
  numbers.resize(4);
  material.SetVector(property.Name, {numbers[0], numbers[1], numbers[2], numbers[3]});
  return true;
}

Ref<Asset> LoadMaterial(const std::string& path, const std::string& file) {
  return RootTag(file) == "Material" ? ReadMaterial(path, ReadText(file).value_or("")) : Ref<Material>();
}

const LoaderEntry materials = RegisterLoader<Material>(".xml", LoadMaterial);

}  // namespace

Ref<Material> ReadMaterial(const std::string& path, const std::string& text) {
  pugi::xml_document document;
  pugi::xml_parse_result result = document.load_buffer(text.data(), text.size());
  pugi::xml_node root = document.child("Material");
  auto report = [&](const std::string& problem) {
    ReportProblem(path, text, result ? root.offset_debug() : result.offset, problem);
  };
  std::string name = root.attribute("Shader").value();
  Ref<Shader> shader = FindShader(name);
  if (!result || !shader) {
    report(result ? "unknown shader \"" + name + "\"" : result.description());
    return {};
  }
  // Otherwise the loop below would look it up as a property.
  root.remove_attribute("Shader");
  Ref<Material> material = Material::New(shader);
  // "ui/fade" gives "fade". Without a slash, npos + 1 is 0 and the whole path stays.
  material->SetName(path.substr(path.rfind('/') + 1));
  for (pugi::xml_attribute attribute : root.attributes()) {
    std::string property = attribute.name();
    int index = shader->IndexOf(property);
    if (index < 0) {
      report("the shader has no property \"" + property + "\"");
    } else if (!SetFromText(*material, shader->Properties()[index], attribute.value())) {
      report(property + " takes no \"" + attribute.value() + "\"");
    }
  }
  return material;
}

}  // namespace engine::detail
