#pragma once
#include <optional>
#include <string>
#include <vector>

#include "engine/object/SceneObject.h"
#include "engine/testing/PaintedScreen.h"

namespace engine {
class TextGraphic;
}

// What a person could find on the screen. Places are pixels from the bottom left.
namespace engine::detail {

// Without markup, and as far as it is typed out.
std::string ShownText(const TextGraphic& graphic);

struct VisibleText {
  Ref<SceneObject> Object;
  std::string Text;
};
// From top to bottom.
std::vector<VisibleText> VisibleTexts(const std::vector<PaintedGraphic>& painted = PaintedGraphics());

// What a road means by a name (see README.md), the likeliest first: the active objects, and those that can be seen.
std::vector<Ref<SceneObject>> ObjectsCalled(const std::string& name);
std::vector<Ref<SceneObject>> VisibleObjectsCalled(const std::string& name);
// The shortest name that tells a person which object is meant: its text, its field or its own name.
std::string NameFor(const SceneObject& object);
// For messages: "info_popup/_confirmButton/RichText".
std::string PathFor(const SceneObject& object);

// Objects made from layout files that are outermost or have a canvas of their own.
std::vector<Ref<SceneObject>> OpenWindows();

// Where a touch reaches the object; none when something covers it or it is out of sight.
std::optional<Vec2> FreePlace(SceneObject& object);
// A text under nothing but what cannot be seen, such as the area that takes the taps of a talk.
bool IsOpenText(const SceneObject& object);
// False while the game has switched all controls off.
bool AreTouchesOn();
// The nearest component from this object up that takes presses, none without one.
Ref<Component> ButtonOf(const SceneObject& object);
// Also by the groups above it.
bool IsEnabled(const Component& control);

struct Control {
  enum class Use { Tap, Drag, Type };
  Ref<engine::Component> Component;
  Use Kind;
  Vec2 Place;  // where a touch reaches it
};
// All that can be touched just now, disabled buttons too.
std::vector<Control> ReachableControls(std::vector<PaintedGraphic> painted = PaintedGraphics());

}  // namespace engine::detail
