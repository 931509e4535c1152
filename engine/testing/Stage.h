#pragma once
#include <string>

#include "engine/files/Resources.h"
#include "engine/object/Clone.h"

namespace engine {

// For tests and pictures: the app off-screen on a manual clock with the built content, and an empty canvas on which a
// popup, a panel or a single control is opened alone. Ends with the app.
class Stage {
public:
  Stage();
  ~Stage();
  Stage(const Stage&) = delete;
  Stage& operator=(const Stage&) = delete;

  // T = the component class of the layout's root, or SceneObject.
  template <class T>
  Ref<T> Open(const std::string& path) {
    Ref<T> source = Resources::Load<T>(path);
    if (!source) throw std::runtime_error("there is no layout " + path + " of that class");
    Ref<T> copy = Clone(source, _canvas);
    Settle();
    return copy;
  }

private:
  static void Settle();
  Ref<Transform> _canvas;
};

}  // namespace engine
