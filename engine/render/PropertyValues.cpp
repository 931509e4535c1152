/*
 * Keeps the values of shader properties behind two virtual methods: Find looks a value up, and
 * Edit gives the place to write one. Getters go through Read, so they also work for a property
 * that is absent; setters go through Edit and do nothing when it returns null. Arrays of vectors,
 * colors and matrices are stored as one row of floats, flattened on writing and grouped again on
 * reading. PropertyBlock supplies both methods with a search through a list of pairs.
 */
#include "engine/render/PropertyValues.h"

#include <algorithm>
#include <array>
#include <bit>

namespace engine {

namespace {

// As many floats as fill a T. The bit_cast below compiles only if both have the same size and can
// be copied byte by byte.
template <class T>
using FloatsOf = std::array<float, sizeof(T) / sizeof(float)>;

template <class T>
std::vector<float> Flattened(const std::vector<T>& values) {
  std::vector<float> floats;
  for (const T& value : values) std::ranges::copy(std::bit_cast<FloatsOf<T>>(value), std::back_inserter(floats));
  return floats;
}

// A rest too short for a whole T is dropped: 8 floats give two Vec4 but no Mat4.
template <class T>
std::vector<T> Grouped(const std::vector<float>& floats) {
  std::vector<T> values;
  FloatsOf<T> group;
  for (size_t i = 0; i + group.size() <= floats.size(); i += group.size()) {
    std::copy_n(&floats[i], group.size(), group.begin());
    values.push_back(std::bit_cast<T>(group));
  }
  return values;
}

}  // namespace

// The shared empty value lets GetFloatArray return a reference even when the property is absent.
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
  // Numbers that are not there become 0, so an absent property gives a matrix of zeros, not the
  // identity.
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
  return Grouped<Vec4>(GetFloatArray(property));
}

void PropertyValues::SetVectorArray(Property property, const std::vector<Vec4>& values) {
  SetFloatArray(property, Flattened(values));
}

std::vector<Color> PropertyValues::GetColorArray(Property property) const {
  return Grouped<Color>(GetFloatArray(property));
}

void PropertyValues::SetColorArray(Property property, const std::vector<Color>& values) {
  SetFloatArray(property, Flattened(values));
}

std::vector<Mat4> PropertyValues::GetMatrixArray(Property property) const {
  return Grouped<Mat4>(GetFloatArray(property));
}

void PropertyValues::SetMatrixArray(Property property, const std::vector<Mat4>& values) {
  SetFloatArray(property, Flattened(values));
}

const PropertyBlock::Value* PropertyBlock::Find(Property property) const {
  auto found = std::find_if(_values.begin(), _values.end(), [&](auto& entry) { return entry.first == property.Id; });
  return found == _values.end() ? nullptr : &found->second;
}

PropertyBlock::Value* PropertyBlock::Edit(Property property) {
  // The entries belong to this block, which is not const here, so the const that Find adds may be
  // taken off.
  if (const Value* known = Find(property)) return const_cast<Value*>(known);
  // The list may move when it grows, so pointers from Find and references from GetFloatArray must
  // not be kept across a setter.
  return &_values.emplace_back(property.Id, Value()).second;
}

}  // namespace engine
