/*
 * Creates a row of buttons from a template and ties each to a method call by name on the page's
 * root object. Make is also used on its own by the gallery for its tabs.
 */
#include "game/gallery/GalleryButtons.h"

#include "engine/text/RichText.h"
#include "engine/ui/Button.h"
#include "game/gallery/GalleryPage.h"

REGISTER(GalleryButtons);

engine::Ref<engine::Button> GalleryButtons::Make(const engine::Ref<engine::Button>& source,
                                                 const engine::Ref<engine::Transform>& parent, const std::string& name,
                                                 const std::string& text) {
  engine::Ref<engine::Button> button = engine::Clone(source, parent);
  button->SceneObject()->SetName(name);
  for (auto& label : button->SceneObject()->GetBelow<engine::RichText>(true)) label->SetText(text);
  return button;
}

void GalleryButtons::OnCreate() {
  for (const Entry& entry : _buttons) {
    // With the row's method "Cast" and an entry that has just the argument "fixed", a click calls
    // Cast("fixed").
    std::string method = entry.Method.empty() ? _method : entry.Method;
    // Captures copies of the method and the entry, because the loop's variables are gone when a
    // click comes. The page is looked up at the click.
    auto call = [=, this] {
      if (engine::CallByName(*SceneObject()->GetAbove<GalleryPage>()->SceneObject(), method, entry.Argument)) return;
      engine::Log::Error("the page has no method " + method);
    };
    Make(_buttonTemplate, Transform(), entry.Text, entry.Text)->OnClick().Subscribe(*this, call);
  }
}
