#include "game/battle/direction/camera/UnitFraming.h"

#include "engine/camera/VirtualCamera.h"
#include "game/battle/direction/camera/CameraFraming.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/core/CorvaneTransformUtility.h"
#include "game/widgets/fit/FollowScreen.h"

namespace {

using Subjects = std::vector<CameraFraming::Subject>;

// Feet and sides, and the point on which the HUD stands: a gauge with its element and its icons above.
void AddSubjects(const BattlePuppet& puppet, engine::Quat view, Subjects& subjects) {
  constexpr float gaugeWidth = 62, gaugeHeight = 64, circle = 12;  // units of the canvas
  constexpr float diagram = 28;                                    // at their side it reaches lower than the other bars
  constexpr float lift = 30;  // the gauges of the back row make room for those of the front
  const bool isAlly = puppet.PlayerKind() == Define::Battle::PlayerKind::Ally;
  const bool isCreature = puppet.PuppetKind() >= Define::Puppet::PuppetKind::SirenPuppet;
  const float breadth = isCreature ? 0.55f : 0.4f;  // to each side, for its height
  engine::Vec3 feet = puppet.Transform()->Position(), top = puppet.Transform()->ToWorld(puppet.GetVitalHudOffset());
  engine::Vec3 side = view * engine::Vec3{breadth * (top.y - feet.y), 0, 0};
  subjects.push_back({feet, circle, circle, 0, circle});
  const float height = gaugeHeight + (isAlly ? diagram : 0) + (feet.z < 0 ? lift : 0);
  subjects.push_back({top, gaugeWidth, gaugeWidth, height, 0});
  subjects.push_back({feet - side});
  subjects.push_back({feet + side});
}

// Where a gauge would stand, a crown ends.
void AddFigure(const BattlePuppet& puppet, engine::Quat view, Subjects& subjects) {
  constexpr float breadth = 0.3f;  // to each side, for its height; wings may reach out
  engine::Vec3 feet = puppet.Transform()->Position(), top = puppet.Transform()->ToWorld(puppet.GetVitalHudOffset());
  engine::Vec3 side = view * engine::Vec3{breadth * (top.y - feet.y), 0, 0};
  for (engine::Vec3 end : {feet, top}) subjects.insert(subjects.end(), {{end - side}, {end + side}});
}

// In the lower left corner stands the face of who chooses, higher than the other bars. Who is behind it must go above.
bool ClearFace(const CameraFraming::Lens& lens, engine::Vec3 camera, Subjects& subjects) {
  constexpr engine::Vec2 face{180, 236};
  const engine::Vec2 corner = lens.Canvas * -0.5f;
  const float rise = corner.y + face.y - lens.Free.Y;
  bool isClear = true;
  for (CameraFraming::Subject& subject : subjects) {
    engine::Vec2 seen = CameraFraming::Project(lens, camera, subject.Place) - corner;
    if (subject.Down >= rise || seen.x >= face.x || seen.y >= face.y) continue;
    subject.Down = rise;
    isClear = false;
  }
  return isClear;
}

CameraFraming::Lens LensOf(const engine::VirtualCamera& shot, engine::Vec4 bars) {
  namespace Shape = CorvaneTransformUtility;
  const float tallness = Shape::ScreenAspectRatioHeight() / Shape::AspectRatioHeight;
  const engine::Vec2 canvas{Shape::CorvaneWidth * std::max(1 / tallness, 1.0f),
                            Shape::CorvaneHeight * std::max(tallness, 1.0f)};
  const engine::Vec2 axis = engine::Scale(canvas / 2, engine::Vec2{1, 1} + shot.Shift());  // from the lower left
  const engine::Rect free(bars.x - axis.x, bars.y - axis.y, canvas.x - bars.x - bars.z, canvas.y - bars.y - bars.w);
  return {shot.Transform()->Rotation(), shot.FieldOfView(), canvas, free};
}

}  // namespace

void FrameUnits(engine::VirtualCamera& shot, const std::vector<engine::Ref<BattlePuppet>>& units, engine::Vec4 bars) {
  const CameraFraming::Lens lens = LensOf(shot, bars);
  Subjects subjects;
  for (const auto& unit : units) AddSubjects(*unit, lens.Rotation, subjects);
  engine::Vec3 place = CameraFraming::PlaceFor(lens, subjects);
  while (!ClearFace(lens, place, subjects)) place = CameraFraming::PlaceFor(lens, subjects);
  shot.Transform()->SetPosition(place);
}

void FrameFigures(engine::VirtualCamera& shot, const std::vector<engine::Ref<BattlePuppet>>& units, engine::Vec4 bars) {
  const CameraFraming::Lens lens = LensOf(shot, bars);
  Subjects subjects;
  for (const auto& unit : units) AddFigure(*unit, lens.Rotation, subjects);
  shot.Transform()->SetPosition(CameraFraming::PlaceFor(lens, subjects));
}

engine::Vec4 BarsInWindow(engine::Vec4 bars, engine::Vec4 tallBars) {
  if (!IsTallWindow()) return bars;
  const float height = CorvaneTransformUtility::CorvaneWidth * CorvaneTransformUtility::ScreenAspectRatioHeight();
  return {tallBars.x, tallBars.y * height, tallBars.z, tallBars.w * height};
}
