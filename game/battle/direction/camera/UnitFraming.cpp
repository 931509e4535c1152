#include "game/battle/direction/camera/UnitFraming.h"

#include "engine/camera/VirtualCamera.h"
#include "game/battle/direction/camera/CameraFraming.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/core/CorvaneTransformUtility.h"

namespace {

// Feet and sides, and the point on which the HUD stands: a gauge with its element and its icons above.
void AddSubjects(const BattlePuppet& puppet, engine::Quat view, std::vector<CameraFraming::Subject>& subjects) {
  constexpr float gaugeWidth = 62, gaugeHeight = 64, circle = 12;  // units of the canvas
  // At their side, the diagram reaches lower than the other bars, and the face of who chooses higher.
  constexpr float diagram = 28, face = 50;
  const bool isAlly = puppet.PlayerKind() == Define::Battle::PlayerKind::Ally;
  const bool isCreature = puppet.PuppetKind() >= Define::Puppet::PuppetKind::SirenPuppet;
  const float breadth = isCreature ? 0.55f : 0.4f;  // to each side, for its height
  engine::Vec3 feet = puppet.Transform()->Position(), top = puppet.Transform()->ToWorld(puppet.GetVitalHudOffset());
  engine::Vec3 side = view * engine::Vec3{breadth * (top.y - feet.y), 0, 0};
  subjects.push_back({feet, circle, circle, 0, isAlly ? circle : face});
  subjects.push_back({top, gaugeWidth, gaugeWidth, gaugeHeight + (isAlly ? diagram : 0), 0});
  subjects.push_back({feet - side});
  subjects.push_back({feet + side});
}

}  // namespace

void FrameUnits(engine::VirtualCamera& shot, const std::vector<engine::Ref<BattlePuppet>>& units, engine::Vec4 bars) {
  namespace Shape = CorvaneTransformUtility;
  const float tallness = Shape::ScreenAspectRatioHeight() / Shape::AspectRatioHeight;
  const engine::Vec2 canvas{Shape::CorvaneWidth * std::max(1 / tallness, 1.0f),
                            Shape::CorvaneHeight * std::max(tallness, 1.0f)};
  const engine::Rect free(bars.x - canvas.x / 2, bars.y - canvas.y / 2, canvas.x - bars.x - bars.z,
                          canvas.y - bars.y - bars.w);
  const CameraFraming::Lens lens{shot.Transform()->Rotation(), shot.FieldOfView(), canvas, free};
  std::vector<CameraFraming::Subject> subjects;
  for (const auto& unit : units) AddSubjects(*unit, lens.Rotation, subjects);
  shot.Transform()->SetPosition(CameraFraming::PlaceFor(lens, subjects));
}
