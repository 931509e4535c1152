#pragma once
#include "game/script/ui/UIElement.h"

namespace ScriptEngine {

// Holds one copy of a template.
class UIContainer : public UIElement {
public:
  void OnCreate() override { Initialize(); }
  // None without a template of that class.
  template <class T>
  engine::Ref<T> GetContent() {
    Initialize();
    return engine::As<T>(_content);
  }

private:
  void Initialize();

  engine::Ref<UIElement> _template, _content;
  FIELDS_ON(UIElement, _template, _content)
};

}  // namespace ScriptEngine
