/*
 * Builds two tweens over objects that they hold by reference, one that reveals a text and one that
 * chains relative moves.
 */
#include "game/script/ui/MessageAnimations.h"

#include "engine/math/Numbers.h"
#include "engine/text/NovelText.h"
#include "engine/text/Utf16.h"
#include "game/script/tween/Tween.h"

namespace ScriptEngine {

TweenPtr TypeOut(Tween& tweens, engine::NovelText& text, float secondsPerCharacter) {
  text.SetVisibleLength(0);
  float length = static_cast<float>(engine::Utf16Length(text.Text()));
  auto show = [length, &text](float progress) {
    constexpr float rounding = 0.001f;  // of a character: it must not bring the next one early
    // With 10 characters, a product of 3.0000002 would show 4; less the margin, it rounds up to 3.
    text.SetVisibleLength(engine::ToInt(std::ceil(length * progress - rounding)));
  };
  return tweens.Tick(length * secondsPerCharacter, {text, show});
}

TweenPtr Bob(Tween& tweens, engine::RectTransform& mark) {
  constexpr float height = 8, moveTime = 0.24f, restTime = 0.3f;  // units, seconds
  auto move = [&mark](const engine::Vec2& place) { mark.SetAnchoredPosition(place); };
  // The two moves cancel out, so each round of 0.78 seconds starts from the same place.
  return tweens.Chain<engine::Vec2>(mark.AnchoredPosition(), {mark, move})
      ->By({0, -height}, moveTime)
      ->By({0, height}, moveTime)
      ->Delay(restTime)
      ->Loop();
}

}  // namespace ScriptEngine
