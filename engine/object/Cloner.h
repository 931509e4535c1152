#pragma once
#include <utility>
#include <vector>

#include "engine/object/SceneObject.h"

namespace engine::detail {

// Copies one or several trees whose references into each other are to point into the copies.
class Cloner {
 public:
  SceneObject& Add(SceneObject& source, Transform* parent, bool isTemplate);
  // Fills the fields. The copies enter the world afterwards.
  void Finish();

 private:
  void Pair(const Object& source, Object& copy);
  std::vector<std::pair<Component*, Component*>> _components;
  std::vector<Handle*> _paired;
};

}  // namespace engine::detail
