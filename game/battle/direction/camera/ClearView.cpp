#include "game/battle/direction/camera/ClearView.h"

#include "engine/camera/CameraBrain.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/WorldSprite.h"
#include "game/battle/direction/DirectionUtility.h"
#include "game/battle/direction/puppet/BattlePuppet.h"

REGISTER(ClearView);

namespace {

// Something to look past: neither what lies on the ground nor what surrounds the field.
bool IsProp(const engine::Renderer& part) {
  constexpr float flat = 0.05f;  // metres
  const bool isSolid =
      dynamic_cast<const engine::MeshRenderer*>(&part) || dynamic_cast<const engine::WorldSprite*>(&part);
  const engine::Bounds box = part.Bounds();
  const engine::Vec3 way = engine::Vec3{BattlePuppet::MiddleOfField, 0, 0} - box.Center;
  return isSolid && box.Extents.y > flat && (std::abs(way.x) > box.Extents.x || std::abs(way.z) > box.Extents.z);
}

// Whether the way leaves the box before it is at its end. So what stands around both is no obstacle.
bool IsBetween(const engine::Bounds& box, engine::Vec3 from, engine::Vec3 to) {
  const engine::Vec3 way = to - from, low = box.Min() - from, high = box.Max() - from;
  float enters = 0, leaves = std::numeric_limits<float>::max();
  for (auto axis : {&engine::Vec3::x, &engine::Vec3::y, &engine::Vec3::z}) {
    auto [near, far] = std::minmax({low.*axis / way.*axis, high.*axis / way.*axis});
    enters = std::max(enters, near);
    leaves = std::min(leaves, far);
  }
  return enters <= leaves && leaves < 1;
}

}  // namespace

void ClearView::Prop::Show(bool isShown) {
  if (std::exchange(IsShown, isShown) == isShown) return;
  for (const auto& part : Parts) {
    if (part) part->SetEnabled(isShown);
  }
}

void ClearView::Watch(const engine::Transform& stage, std::vector<engine::Ref<BattlePuppet>> puppets) {
  _puppets = std::move(puppets);
  for (Prop& prop : _props) prop.Show(true);
  _props.clear();
  for (engine::Transform* element : stage.Children()) {
    for (engine::Transform* child : element->Children()) {
      Prop prop{.Parts = child->SceneObject()->GetBelow<engine::Renderer>()};
      for (const auto& part : prop.Parts) {
        if (IsProp(*part)) prop.Boxes.push_back(part->Bounds());
      }
      if (!prop.Boxes.empty()) _props.push_back(std::move(prop));
    }
  }
  _moving.Subscribe(DirectionUtility::BattleBrain()->Moved(), *this, [this] { Update(); });
}

void ClearView::Update() {
  constexpr float leap = 0.4f;  // metres; from one shot that goes over into the next it is less
  const engine::CameraBrain& brain = *DirectionUtility::BattleBrain();
  const engine::Vec3 from = brain.Transform()->Position(), forward = brain.Transform()->Forward();
  const bool isOther = std::exchange(_shot, brain.Live()) != brain.Live(),
             isCut = engine::Distance(std::exchange(_lastPlace, from), from) > leap && isOther;
  auto ahead = [&](engine::Vec3 place) { return Dot(place - from, forward); };
  float front = 5;  // metres: what is so near and before everybody would be large and of no use
  float back = 0;
  std::vector<engine::Vec3> figures;
  for (const auto& puppet : _puppets) {
    if (!puppet || !puppet->IsShown() || puppet->IsAside()) continue;
    const engine::Vec3 feet = puppet->Transform()->Position(),
                       head = puppet->Transform()->ToWorld(puppet->GetVitalHudOffset());
    for (float height : {0.1f, 0.5f, 0.9f}) figures.push_back(engine::Lerp(feet, head, height));
    constexpr float view = 0.8f;  // the cosine of the angle to its corners
    back = std::max(back, ahead(feet));
    if (ahead(feet) > view * engine::Distance(from, feet)) front = std::min(front, ahead(feet));
  }
  for (Prop& prop : _props) {
    if (!prop.IsShown && !isCut) continue;  // until then it stays away, or it would come and go
    prop.Show(std::ranges::none_of(prop.Boxes, [&](const engine::Bounds& box) {
      const float distance = ahead(box.Center);
      if (distance < 0 || distance > back) return false;
      return distance < front ||
             std::ranges::any_of(figures, [&](engine::Vec3 figure) { return IsBetween(box, from, figure); });
    }));
  }
}
