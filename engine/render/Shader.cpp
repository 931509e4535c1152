/*
 * Turns registered shader sources into Shader objects and compiles their programs when they are
 * first needed. FindShader makes one Shader for each name; Program and MeshProgram pick a variant
 * by number and share Compiled, which keeps each in its slot. Property names become numbers that
 * hold throughout the program, and a shader finds its own slot for one by IndexOf.
 */
#include "engine/render/Shader.h"

#include <algorithm>
#include <deque>
#include <unordered_map>

#include "engine/render/ShaderProgram.h"

namespace engine {

namespace {

// Static objects fill it before main; the sources stay where they are.
std::deque<detail::ShaderSource>& Sources() {
  static std::deque<detail::ShaderSource> sources;
  return sources;
}

std::unordered_map<std::string, int>& Ids() {
  // Never destroyed, so static objects can still ask for numbers while the program ends.
  static auto* ids = new std::unordered_map<std::string, int>();
  return *ids;
}

detail::ShaderProgram* Compiled(std::vector<std::unique_ptr<detail::ShaderProgram>>& programs, size_t place,
                                const detail::ShaderSource& source, detail::ProgramKind kind) {
  if (programs.size() <= place) programs.resize(place + 1);
  auto& program = programs[place];
  // One that failed stays in its slot, so it is not compiled again at every draw of the same
  // session.
  if (!program || !program->IsOfThisSession()) program = std::make_unique<detail::ShaderProgram>(source, kind);
  return program->IsUsable() ? program.get() : nullptr;
}

}  // namespace

int PropertyId(std::string_view name) {
  auto& ids = Ids();
  // Numbers start at 1, and a known name keeps its own: the first two names get 1 and 2, and
  // asking for the first again gives 1.
  return ids.try_emplace(std::string(name), static_cast<int>(ids.size()) + 1).first->second;
}

detail::ShaderEntry::ShaderEntry(ShaderSource source) { Sources().push_back(std::move(source)); }

Shader::Shader(const detail::ShaderSource& source) : _source(&source) {
  _name = source.Name;
  for (auto& property : source.Properties) _ids.push_back(PropertyId(property.Name));
  for (size_t i = 0; i < source.Switches.size(); i++) {
    for (const char* name : source.Switches[i].Properties) {
      // Switch i owns bit i, so the properties of the third all carry 4. Names the shader lacks
      // are passed over.
      if (int index = IndexOf(name); index >= 0) _switches.emplace_back(index, 1u << i);
    }
  }
}

Shader::~Shader() = default;

int Shader::IndexOf(Property property) const {
  auto found = std::find(_ids.begin(), _ids.end(), property.Id);
  return found == _ids.end() ? -1 : static_cast<int>(found - _ids.begin());
}

detail::ShaderProgram* Shader::Program(size_t masks) const {
  return Compiled(_programs, masks, *_source, {.Masks = static_cast<int>(masks)});
}

detail::ShaderProgram* Shader::MeshProgram(const Material& material, const PropertyBlock* block, bool forLines) const {
  unsigned switches = 0;
  for (auto [index, bit] : _switches) {
    const Material::Value* own = block ? block->Find(_ids[index]) : nullptr;
    // The renderer's own value goes before the material's, so it can choose another variant too.
    const Material::Value& value = own ? *own : material.Values()[index];
    // A switch is on as soon as one of its properties has a texture or differs from its default.
    if (value.Texture || value.Vector != Properties()[index].Default) switches |= bit;
  }
  // Meshes take the even places and lines the odd: switches 5 gives 10 or 11.
  return Compiled(_meshPrograms, switches * 2 + forLines, *_source,
                  {.Shape = forLines ? detail::DrawnShape::Lines : detail::DrawnShape::Mesh, .Switches = switches});
}

Ref<Shader> FindShader(std::string_view name) {
  static auto* known = new std::unordered_map<std::string, Ref<Shader>>();
  auto source = std::find_if(Sources().begin(), Sources().end(), [&](auto& s) { return s.Name == name; });
  if (source == Sources().end()) return {};
  // A reference into the map, so the shader made below is kept for the next call.
  Ref<Shader>& shader = (*known)[source->Name];
  if (!shader) shader = new Shader(*source);
  return shader;
}

void SetGlobalFloat(Property property, float value) { detail::SetGlobal(property.Id, value); }

}  // namespace engine
