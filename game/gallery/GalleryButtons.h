#pragma once
#include "engine/engine.h"

// A row of buttons, each of which calls a METHOD of a component on the root of its page.
class GalleryButtons : public engine::Component {
public:
  struct Entry {
    std::string Text;
    std::string Method;  // empty: the row's
    std::string Argument;
    FIELDS(Text, Method, Argument)
  };

  // A copy of the template whose texts all read that.
  static engine::Ref<engine::Button> Make(const engine::Ref<engine::Button>& source,
                                          const engine::Ref<engine::Transform>& parent, const std::string& name,
                                          const std::string& text);

  void OnCreate() override;

private:
  engine::Ref<engine::Button> _buttonTemplate;
  std::string _method;
  std::vector<Entry> _buttons;
  FIELDS(_buttonTemplate, _method, _buttons)
};
