#include "engine/render/PropertyValues.h"

#include <algorithm>

namespace engine {

const PropertyValues::Value& PropertyValues::Read(Property property) const {
  static const Value none;
  const Value* value = Find(property);
  return value ? *value : none;
}

void PropertyValues::SetVector(Property property, Vec4 vector) {
  if (Value* value = Edit(property)) value->Vector = vector;
}

Color PropertyValues::GetColor(Property property) const {
  Vec4 vector = GetVector(property);
  return {vector.x, vector.y, vector.z, vector.w};
}

Mat4 PropertyValues::GetMatrix(Property property) const {
  Mat4 matrix;
  const std::vector<float>& values = GetFloatArray(property);
  for (size_t i = 0; i < 16; i++) matrix.M[i] = i < values.size() ? values[i] : 0;
  return matrix;
}

void PropertyValues::SetMatrix(Property property, const Mat4& matrix) {
  SetFloatArray(property, std::vector<float>(matrix.M, matrix.M + 16));
}

void PropertyValues::SetTexture(Property property, const Ref<Texture>& texture) {
  if (Value* value = Edit(property)) value->Texture = texture;
}

void PropertyValues::SetTextureOffset(Property property, Vec2 offset) {
  if (Value* value = Edit(property)) value->Offset = offset;
}

void PropertyValues::SetFloatArray(Property property, std::vector<float> values) {
  if (Value* value = Edit(property)) value->Array = std::move(values);
}

std::vector<Vec4> PropertyValues::GetVectorArray(Property property) const {
  const std::vector<float>& values = GetFloatArray(property);
  std::vector<Vec4> vectors;
  for (size_t i = 0; i + 4 <= values.size(); i += 4) {
    vectors.emplace_back(values[i], values[i + 1], values[i + 2], values[i + 3]);
  }
  return vectors;
}

void PropertyValues::SetVectorArray(Property property, const std::vector<Vec4>& vectors) {
  std::vector<float> values;
  for (Vec4 vector : vectors) values.insert(values.end(), {vector.x, vector.y, vector.z, vector.w});
  SetFloatArray(property, std::move(values));
}

const PropertyBlock::Value* PropertyBlock::Find(Property property) const {
  auto found = std::find_if(_values.begin(), _values.end(), [&](auto& entry) { return entry.first == property.Id; });
  return found == _values.end() ? nullptr : &found->second;
}

PropertyBlock::Value* PropertyBlock::Edit(Property property) {
  if (const Value* known = Find(property)) return const_cast<Value*>(known);
  return &_values.emplace_back(property.Id, Value()).second;
}

}  // namespace engine
