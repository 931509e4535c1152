#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/math/Vectors.h"
#include "engine/object/Object.h"

namespace engine {

// The number of a shader property's name; the same for the life of the process.
int PropertyId(std::string_view name);

// A property by its name or its number.
struct Property {
  Property(int id) : Id(id) {}
  Property(const char* name) : Id(PropertyId(name)) {}
  Property(const std::string& name) : Id(PropertyId(name)) {}
  int Id;
};

class Material;
class PropertyBlock;

namespace detail {

class ShaderProgram;

enum class ShaderValue { Float, Int, Vector, Color, Matrix, Floats, Vectors, Texture };
enum class Blend { Alpha, Add, Multiply, None };

struct ShaderProperty {
  const char* Name;
  ShaderValue Kind;
  Vec4 Default{};  // for arrays their length
};

// Software drivers run both sides of every `if` for every pixel. So what is seldom wanted stands behind `#ifdef Name`,
// which holds for a mesh as soon as one of these properties has not its default.
struct ShaderSwitch {
  const char* Name;
  std::vector<const char*> Properties;
};

// How pixels are coloured. `Paint` is the body of a function that gives the colour multiplied by its alpha. It reads
// the listed properties by name, _MainTex and these: `Uv` the place in _MainTex, `Place` that in the drawn rectangle
// (0…1 from the bottom left), `Color` of the vertex, multiplied by its alpha.
struct ShaderSource {
  std::string Name;
  std::vector<ShaderProperty> Properties;
  std::string Paint;
  detail::Blend Blend = detail::Blend::Alpha;
  std::vector<std::string> Globals{};  // what SetGlobalFloat sets
  std::vector<ShaderSwitch> Switches{};
  bool FollowsClock = false;  // reads `Clock`, the scaled seconds, so that what it paints is drawn in each frame
};

// A static one in a source file makes a shader known; it is compiled when something is first drawn with it.
struct ShaderEntry {
  explicit ShaderEntry(ShaderSource source);
};

}  // namespace detail

class Shader : public Asset {
public:
  const std::vector<detail::ShaderProperty>& Properties() const { return _source->Properties; }
  // -1 when the shader lacks it.
  int IndexOf(Property property) const;
  const detail::ShaderSource& Source() const { return *_source; }
  // For that many shaped masks; none when it can't be compiled.
  detail::ShaderProgram* Program(size_t masks) const;
  // For meshes or their outlines, with the switches that these values turn on. The material has the same properties.
  detail::ShaderProgram* MeshProgram(const Material& material, const PropertyBlock* block, bool forLines) const;

private:
  friend Ref<Shader> FindShader(std::string_view name);
  explicit Shader(const detail::ShaderSource& source);
  ~Shader() override;

  const detail::ShaderSource* _source;
  std::vector<int> _ids;
  std::vector<std::pair<int, unsigned>> _switches;  // a property's index and the bit that it sets
  mutable std::vector<std::unique_ptr<detail::ShaderProgram>> _programs, _meshPrograms;
};

// None when unknown.
Ref<Shader> FindShader(std::string_view name);

// For all materials whose shader reads it: "_GameTime".
void SetGlobalFloat(Property property, float value);

}  // namespace engine
