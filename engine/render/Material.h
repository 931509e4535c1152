#pragma once
#include <vector>

#include "engine/math/Color.h"
#include "engine/render/Shader.h"
#include "engine/render/Texture.h"

namespace engine {

// A shader with values for its properties. Setting a property that the shader lacks does nothing, reading it gives 0.
class Material : public Asset {
public:
  static Ref<Material> New(const Ref<engine::Shader>& shader);
  static Ref<Material> Copy(const Ref<Material>& source);

  const Ref<engine::Shader>& Shader() const { return _shader; }
  // Properties that both shaders have keep their values.
  void SetShader(const Ref<engine::Shader>& shader);

  bool Has(Property property) const { return _shader && _shader->IndexOf(property) >= 0; }
  float GetFloat(Property property) const { return Read(property).Vector.x; }
  void SetFloat(Property property, float value) { SetVector(property, {value, 0, 0, 0}); }
  int GetInt(Property property) const { return static_cast<int>(GetFloat(property)); }
  void SetInt(Property property, int value) { SetFloat(property, static_cast<float>(value)); }
  Vec4 GetVector(Property property) const { return Read(property).Vector; }
  void SetVector(Property property, Vec4 value);
  engine::Color GetColor(Property property) const;
  void SetColor(Property property, engine::Color color) { SetVector(property, {color.R, color.G, color.B, color.A}); }
  Mat4 GetMatrix(Property property) const;
  void SetMatrix(Property property, const Mat4& matrix);
  Ref<Texture> GetTexture(Property property) const { return Read(property).Texture; }
  void SetTexture(Property property, const Ref<Texture>& texture);
  Vec2 GetTextureOffset(Property property) const { return Read(property).Offset; }
  void SetTextureOffset(Property property, Vec2 offset);
  const std::vector<float>& GetFloatArray(Property property) const { return Read(property).Array; }
  void SetFloatArray(Property property, std::vector<float> values);
  std::vector<Vec4> GetVectorArray(Property property) const;
  void SetVectorArray(Property property, const std::vector<Vec4>& values);

  // "_Color" and "_MainTex".
  engine::Color Color() const { return GetColor("_Color"); }
  void SetColor(engine::Color color) { SetColor("_Color", color); }
  Ref<Texture> MainTexture() const { return GetTexture("_MainTex"); }
  void SetMainTexture(const Ref<Texture>& texture) { SetTexture("_MainTex", texture); }

  // For drawing code; in the order of the shader's properties.
  struct Value {
    Vec4 Vector;
    Vec2 Offset;
    Ref<engine::Texture> Texture;
    std::vector<float> Array;  // matrices too
  };
  const std::vector<Value>& Values() const { return _values; }

private:
  Material() = default;
  const Value& Read(Property property) const;
  Value* Find(Property property);

  Ref<engine::Shader> _shader;
  std::vector<Value> _values;
};

}  // namespace engine
