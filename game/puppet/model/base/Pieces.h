#pragma once
#include "engine/object/Clone.h"
#include "engine/object/SceneObject.h"
#include "game/puppet/model/fwd.h"

namespace Corvane::Core3d {

// Puts a piece on the layer of what carries it, so that the camera that sees the puppet sees the piece too.
void TakeParentLayer(const Ref<engine::SceneObject>& piece);

// A copy below the parent with the name and the local placement of the template; none for none.
template <class T>
Ref<T> CopyPiece(const Ref<T>& source, const Ref<engine::Transform>& parent) {
  if (!source) return {};
  Ref<T> copy = engine::Clone(source, parent);
  copy->SceneObject()->SetName(source->SceneObject()->Name());
  TakeParentLayer(copy->SceneObject());
  return copy;
}

// With its object and at once, so that no search finds it beside its successor.
void RemovePiece(const Ref<engine::Component>& piece);

template <class T>
void RemovePieces(std::vector<Ref<T>>& pieces) {
  for (const Ref<T>& piece : std::exchange(pieces, {})) RemovePiece(piece);
}

// Without those that were destroyed from outside.
template <class T>
std::vector<Ref<T>> Living(std::vector<Ref<T>> pieces) {
  std::erase(pieces, nullptr);
  return pieces;
}

inline Ref<engine::Transform> TransformOf(const Ref<engine::SceneObject>& object) {
  return object ? object->Transform() : nullptr;
}

// The root and all below it, inactive ones too; none without that name.
Ref<engine::Transform> FindNode(const Ref<engine::Transform>& root, std::string_view name);

// The rate 0…1 of a change that takes one step in every frame. The last step is that which passes the duration.
class FrameRamp {
public:
  explicit FrameRamp(float duration) : _duration(duration) {}
  // False when it is over.
  bool Step();
  float Rate() const { return _duration > 0 ? std::min(_elapsed / _duration, 1.0f) : 1; }

private:
  float _duration;
  float _elapsed = 0;
};

}  // namespace Corvane::Core3d
