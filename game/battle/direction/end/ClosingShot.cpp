#include "game/battle/direction/end/ClosingShot.h"

#include "engine/camera/VirtualCamera.h"
#include "game/battle/direction/camera/UnitFraming.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/widgets/fit/FollowScreen.h"

REGISTER(ClosingShot);

void ClosingShot::OnCreate() { _fieldOfView = _camera->FieldOfView(); }

void ClosingShot::OnStart() {
  FollowScreen(*this, [this] { Frame(); });
}

void ClosingShot::Show(const Puppets& puppets) {
  _puppets = puppets;
  // The seal on somebody fallen would lie at their feet.
  for (const auto& puppet : engine::FindAll<BattlePuppet>()) puppet->HideAntiReviveLoop();
  Gather();
  Frame();
}

// The first stands in the middle.
void ClosingShot::Gather() {
  float middle = _puppets.size() % 2 == 0 ? 0.5f : 0;
  for (int i = 0; i < std::ssize(_puppets); i++) {
    float place = static_cast<float>((i + 1) / 2 * (i % 2 == 0 ? -1 : 1)) - middle;
    engine::Transform& puppet = *_puppets[i]->Transform();
    puppet.SetPosition(Transform()->ToWorld({place * _steps.x, 0, -std::abs(place) * _steps.y}));
    puppet.SetRotation(Transform()->Rotation());
  }
}

void ClosingShot::Frame() {
  std::erase(_puppets, nullptr);
  if (_puppets.empty()) return;
  _camera->SetFieldOfView(WidthKeepingFieldOfView(_fieldOfView));
  // In a tall window the horizon goes down with them, or they would be seen from high above.
  _camera->SetShift(IsTallWindow() ? engine::Vec2{0, _tallBars.y - _tallBars.w} : engine::Vec2());
  FrameFigures(*_camera, _puppets, BarsInWindow(_bars, _tallBars));
}
