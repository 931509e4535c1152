/*
 * Registers a screen rule that looks for live buttons whose touchable parts slip from under the
 * pointer as they grow to UpScale. TouchAreas gathers these parts in the button's own space, and
 * RestlessButtons tries sample points in each and returns one line for each button that fails.
 */
#include "engine/testing/ScreenCheck.h"
#include "engine/testing/ScreenSearch.h"
#include "engine/ui/Graphic.h"
#include "game/widgets/button/ScalableButton.h"

namespace {

using Corvane::Framework::ScalableButton;

// What takes the button's touches, in its own units. Its pivot lies at 0.
std::vector<engine::Rect> TouchAreas(const ScalableButton& button) {
  std::vector<engine::Rect> areas;
  for (const auto& graphic : button.SceneObject()->GetBelow<engine::Graphic>()) {
    // Graphics that belong to another button nested below this one are left out.
    if (!graphic->TakesTouches() || engine::detail::ButtonOf(*graphic->SceneObject()) != &button) continue;
    const engine::RectTransform& place = *graphic->RectTransform();
    // Going through world space takes in whatever offset or scale lies between graphic and button.
    auto corner = [&](engine::Vec2 at) { return button.Transform()->ToLocal(place.ToWorld(engine::Vec3(at))).XY(); };
    const engine::Vec2 min = corner(place.Rect().Min()), size = corner(place.Rect().Max()) - min;
    areas.push_back({min.x, min.y, size.x, size.y});
  }
  return areas;
}

// Where a part of a button grows away from the mouse that rests on it, the button rises and sinks without end.
std::vector<std::string> RestlessButtons() {
  constexpr int steps = 16;
  std::vector<std::string> faults;
  for (const auto& button : engine::FindAll<ScalableButton>()) {
    if (!button->IsLive() || button->UpScale.x <= 1) continue;
    const std::vector<engine::Rect> areas = TouchAreas(*button);
    auto staysIn = [&](engine::Vec2 place) {
      // Growth moves points away from the pivot, so the pointer then meets the local point divided
      // by the scale. With an area from x 10 to 20 and a scale of 1.25, a pointer at 12 meets 9.6,
      // which is outside.
      const engine::Vec2 grown = place / button->UpScale.x;
      return std::ranges::any_of(areas, [&](const engine::Rect& area) { return area.Contains(grown); });
    };
    auto isRestless = [&](const engine::Rect& area) {
      for (int i = 0; i < steps * steps; i++) {
        // Takes the middle of each cell in a 16 by 16 grid: i = 17 gives 1.5 / 16 on both axes.
        const engine::Vec2 share{(i % steps + 0.5f) / steps, (i / steps + 0.5f) / steps};
        if (!staysIn(area.Min() + engine::Scale(area.Size(), share))) return true;
      }
      return false;
    };
    if (std::ranges::any_of(areas, isRestless)) {
      faults.push_back(engine::detail::PathFor(*button->SceneObject()) + " grows away from the mouse");
    }
  }
  return faults;
}

const engine::ScreenRule buttonsRest(RestlessButtons);

}  // namespace
