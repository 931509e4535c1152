#pragma once
#include "engine/fwd.h"
#include "game/script/tween/TweenExtensions.h"

// What the messages of episodes and of guides have in common. Both tweens come stopped.
namespace ScriptEngine {

// Shows the text character by character, from none.
TweenPtr TypeOut(Tween& tweens, engine::NovelText& text, float secondsPerCharacter);
// The mark behind a message: dips from where it is, rests, and so on.
TweenPtr Bob(Tween& tweens, engine::RectTransform& mark);

}  // namespace ScriptEngine
