#pragma once
#include "engine/render/PropertyValues.h"

namespace engine {

namespace detail {
class Look;
}

// A shader with values for its properties. Setting a property that the shader lacks does nothing.
class Material : public Asset, public PropertyValues {
public:
  static Ref<Material> New(const Ref<engine::Shader>& shader);
  static Ref<Material> Copy(const Ref<Material>& source);

  const Ref<engine::Shader>& Shader() const { return _shader; }
  // Properties that both shaders have keep their values.
  void SetShader(const Ref<engine::Shader>& shader);

  // "_Color" and "_MainTex".
  engine::Color Color() const { return GetColor("_Color"); }
  using PropertyValues::SetColor;
  void SetColor(engine::Color color) { SetColor("_Color", color); }
  Ref<Texture> MainTexture() const { return GetTexture("_MainTex"); }
  void SetMainTexture(const Ref<Texture>& texture) { SetTexture("_MainTex", texture); }

  const Value* Find(Property property) const override;
  // Adds all that decides how it is drawn.
  void AddTo(detail::Look& look) const;
  // For drawing code; in the order of the shader's properties.
  const std::vector<Value>& Values() const { return _values; }

protected:
  Value* Edit(Property property) override;

private:
  Material() = default;

  Ref<engine::Shader> _shader;
  std::vector<Value> _values;
  int _version = 0;
};

namespace detail {
// <Material Shader="Ui/DissolveTransition" _Color="#000000" _MaskTex="transition/clouds"/>. Each fault becomes a line
// with the path. A wrong value is left out; none when the text is cut off or names no known shader.
Ref<Material> ReadMaterial(const std::string& path, const std::string& text);
}  // namespace detail

}  // namespace engine
