#pragma once
#include "engine/object/SceneObject.h"
#include "engine/ui/PointerEvent.h"

// The one rule for taps that follow each other quickly. Those at one place with less than a moment between them are a
// series, such as a double tap. Of a series
// - what the first tap has met takes all, such as a plus or the lines of a story;
// - a switch takes only the first, since the second would take back what that has done: PointerTarget::IsSwitch. So
//   does what uses something up without a question: OneTap;
// - nothing else takes any, so that it answers no question that has come meanwhile, however long one goes on. Only
//   what leads on and decides nothing takes each tap: EachTap;
// - that began where no button was, one that comes there takes none: who taps on while the server thinks presses
//   nothing of the next screen.
// And no question, notice or page takes a press in its first moment, whoever is tapping where. After that a series that
// began on it is heard, but none that began before anybody could have seen it.
//
// Where taps turn pages one after another, as slowly as a hand likes, the last page may ask what to do next. The hand
// goes on for a while: EndsTaps.
namespace engine {

namespace QuickTaps {

// Seconds from one tap to the next. Desktops wait as long for the second click of a double one.
inline constexpr float Moment = 0.4f;

// The object and all below it show something new, also if they have shown something else before.
void HasCome(const Ref<SceneObject>& object);
// It has, and taps have led to it. Those that go on at their place meet nothing on it until the hand has paused or
// moved, or has had time to see it. A hand that has rested since the given Time::UnscaledNow is none of them.
void EndsTaps(const Ref<SceneObject>& object, double since = 0);
// The same for what nobody could take back: only a pause or a movement counts, however long it has been there.
void WaitsForPause(const Ref<SceneObject>& object);

}  // namespace QuickTaps

// Buttons on or below it decide nothing and take each tap, whatever its series began with: the next page. Disabled, it
// changes nothing.
class EachTap : public Component {
  FIELDS()
};

// Buttons below it stand in for each other, such as those of the next speed: to a series they are one.
class OneButton : public Component {
  FIELDS()
};

// Beside a button that takes only the first tap of a series, though its class is no switch: one that lets two things
// change places, or that uses an item up.
class OneTap : public Component, public PointerTarget {
public:
  bool IsSwitch() const override { return true; }
  FIELDS()
};

namespace detail {

// A press of the primary button with all that it has met. Only one that counts is to be told.
bool CountsAsTap(Vec2 pixels, const Ref<SceneObject>& hit, const std::vector<Ref<Component>>& targets);
// The same before the press.
bool WouldCountAsTap(Vec2 pixels, const Ref<SceneObject>& hit, const std::vector<Ref<Component>>& targets);
// A press while nothing takes any. What comes into reach during its series takes none of that.
void MissTap(Vec2 pixels);
// The finger has left. A drag was no tap.
void EndTap(bool wasDrag);
// Whether a tap at that place would be told just now.
bool WouldTakeTap(Vec2 pixels);
bool HasButton(Vec2 pixels);

}  // namespace detail
}  // namespace engine
