/*
 * Gives typed access to shader values that a derived class stores. Each typed getter and setter is
 * reduced to one of four slots in a Value, and only Find and Edit know where that Value lives. A
 * derived class therefore needs just these two to get all the accessors.
 */
#pragma once
#include <vector>

#include "engine/math/Color.h"
#include "engine/render/Shader.h"
#include "engine/render/Texture.h"

namespace engine {

// Values of shader properties, by name or number. Reading one that is not there gives 0.
class PropertyValues {
public:
  // Setting one slot leaves the others alone. Floats, ints and colors share Vector, so after
  // SetFloat with 2 GetColor gives 2, 0, 0, 0.
  struct Value {
    Vec4 Vector;
    Vec2 Offset;
    Ref<engine::Texture> Texture;
    std::vector<float> Array;  // matrices too
  };

  virtual bool Has(Property property) const { return Find(property) != nullptr; }
  float GetFloat(Property property) const { return Read(property).Vector.x; }
  void SetFloat(Property property, float value) { SetVector(property, {value, 0, 0, 0}); }
  // Cuts towards zero: a stored 1.9 reads as 1.
  int GetInt(Property property) const { return static_cast<int>(GetFloat(property)); }
  // A float holds whole numbers exactly up to 16777216; larger ones may come back rounded.
  void SetInt(Property property, int value) { SetFloat(property, static_cast<float>(value)); }
  Vec4 GetVector(Property property) const { return Read(property).Vector; }
  void SetVector(Property property, Vec4 value);
  Color GetColor(Property property) const;
  void SetColor(Property property, Color color) { SetVector(property, {color.R, color.G, color.B, color.A}); }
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
  std::vector<Color> GetColorArray(Property property) const;
  void SetColorArray(Property property, const std::vector<Color>& values);
  std::vector<Mat4> GetMatrixArray(Property property) const;
  void SetMatrixArray(Property property, const std::vector<Mat4>& values);

  virtual const Value* Find(Property property) const = 0;

protected:
  // Neither public nor virtual, so that nothing can be deleted through a pointer to this base.
  ~PropertyValues() = default;
  // None when the property can't be set.
  virtual Value* Edit(Property property) = 0;

private:
  const Value& Read(Property property) const;
};

// What one renderer shows otherwise than its material says. It holds any property.
class PropertyBlock : public PropertyValues {
public:
  const Value* Find(Property property) const override;
  bool IsEmpty() const { return _values.empty(); }

protected:
  Value* Edit(Property property) override;

private:
  // Number of the property and its value, in the order of first setting. A number occurs once,
  // because Edit searches before it adds.
  std::vector<std::pair<int, Value>> _values;
};

}  // namespace engine
