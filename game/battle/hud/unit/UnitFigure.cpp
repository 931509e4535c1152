/*
 * Estimates a unit's rectangle on the user interface from two projected points, its origin and its
 * gauge, and measures how far a place lies from it.
 */
#include "game/battle/hud/unit/UnitFigure.h"

#include "engine/math/Numbers.h"
#include "engine/render/Camera.h"
#include "engine/ui/PointerEvent.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/core/define/Name.h"
#include "game/framework/Common.h"
#include "game/stage/CameraManager.h"

std::optional<engine::Rect> FigureOf(const engine::Ref<BattlePuppet>& unit, const engine::RectTransform& part) {
  if (!unit || !unit->IsShown() || unit->Alpha() <= 0) return {};
  const engine::Camera& camera = *Common::Camera().GetCamera(Define::Name::Camera::Battle);
  std::optional<engine::Vec2> ends[2];
  for (int i = 0; i < 2; i++) {
    const engine::Vec3 end = unit->Transform()->ToWorld(i == 0 ? engine::Vec3{} : unit->GetVitalHudOffset());
    // A point behind the camera would be projected too, but to a misleading place.
    if (Dot(end - camera.Transform()->Position(), camera.Transform()->Forward()) <= 0) return {};
    ends[i] = engine::PointerIn(part, camera.WorldToScreen(end).XY());
    if (!ends[i]) return {};
  }
  // This goes by the order of the enum: kinds from SirenPuppet on count as creatures and get the
  // wider shape.
  const bool isCreature = unit->PuppetKind() >= Define::Puppet::PuppetKind::SirenPuppet;
  const float height = std::abs(ends[1]->y - ends[0]->y), width = height * (isCreature ? 0.6f : 0.4f);
  // At a height of 200 the width is 80, or 120 for a creature, centred between both points.
  return engine::Rect{(ends[0]->x + ends[1]->x - width) / 2, std::min(ends[0]->y, ends[1]->y), width, height};
}

float DistanceTo(const engine::Rect& figure, engine::Vec2 place) {
  return engine::Distance(place, {figure.Center().x, engine::Clamp(place.y, figure.Y, figure.Top())});
}
