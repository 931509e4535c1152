/*
 * Reports each floating text that stands clearly nearer to another unit's figure than to its own.
 * Places and figures are all taken relative to the controller's rectangle. The rule at the end
 * hands the function to the screen checks, and an empty list means that no text is out of place.
 */
#include "engine/testing/ScreenCheck.h"
#include "engine/text/RichText.h"
#include "engine/ui/Canvas.h"
#include "game/battle/flow/data/BattleQuery.h"
#include "game/battle/hud/numbers/BattleHudComponent.h"
#include "game/battle/hud/numbers/BattleHudController.h"
#include "game/battle/hud/unit/BattleUnitHudComponent.h"
#include "game/battle/hud/unit/UnitFigure.h"

namespace {

// A floating text stands nearer to its own unit than to any other.
std::vector<std::string> TextsOfOthers() {
  constexpr float slack = 12;  // units, since texts and cameras move
  std::vector<std::string> faults;
  engine::Ref<BattleHudController> numbers = engine::FindFirst<BattleHudController>();
  if (!numbers) return faults;
  const engine::RectTransform& screen = *numbers->RectTransform();
  for (const auto& piece : engine::FindAll<BattleHudComponent>()) {
    auto hud = piece->SceneObject()->GetAbove<BattleUnitHudComponent>();
    // Texts outside a unit's hud, inactive ones and those more than half faded are not judged.
    if (!hud || !piece->SceneObject()->IsActive() || piece->CanvasGroup()->Alpha() < 0.5f) continue;
    const BattlePawn owner = numbers->Query()->GetPawnData(hud->UnitId);
    const std::optional<engine::Rect> own = owner ? FigureOf(owner->Puppet, screen) : std::nullopt;
    if (!own) continue;
    // Who strikes stands before her target, and nothing can be nearer to one of them.
    auto isBeside = [&](const engine::Rect& figure) {
      // With an own figure 100 wide, one whose centre is within 50 sideways is left out. That also
      // leaves out the owner itself, at 0.
      return std::abs(figure.Center().x - own->Center().x) > own->Width / 2;
    };
    const engine::Vec2 place = screen.ToLocal(piece->Transform()->Position()).XY();
    if (!screen.Rect().Contains(place)) continue;
    for (const BattlePawn& other : numbers->Query()->GetAllPawns()) {
      const std::optional<engine::Rect> figure = FigureOf(other->Puppet, screen);
      // At 40 units from its own figure and 20 from another the text is a fault, as 20 + 12 is
      // below 40; at 30 it is not.
      if (!figure || !isBeside(*figure) || DistanceTo(*figure, place) + slack > DistanceTo(*own, place)) continue;
      faults.push_back("\"" + piece->TextLabel()->Text() + "\" of " + owner->UnitName + " stands at " +
                       other->UnitName);
      // One fault for a text is enough.
      break;
    }
  }
  return faults;
}

const engine::ScreenRule textsAtTheirUnits(TextsOfOthers);

}  // namespace
