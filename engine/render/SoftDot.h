#pragma once

namespace engine {

class Material;
template <class T>
class Ref;

namespace detail {

// What an effect without a picture of its own shows: a white dot that fades towards its edge, as the graphics library
// knows it. 0 when the material brings a picture.
unsigned SoftDotFor(const Ref<Material>& material);

}  // namespace detail
}  // namespace engine
