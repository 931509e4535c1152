/*
 * Makes the puppets look at a movable star or in a named direction. Follow gives the star to their
 * look-at controllers as the target, so afterwards OnUpdate only has to move the star. It runs
 * anew whenever the page is filled, because the new puppets have no target yet.
 */
#include "game/gallery/GalleryGaze.h"

#include "engine/input/Input.h"
#include "engine/render/Camera.h"
#include "engine/ui/PointerEvent.h"
#include "game/puppet/assets/ClientFacialPuppet.h"
#include "game/puppet/model/body/LookAtController.h"
#include "game/puppet/model/humanoid/FacialPuppet.h"

REGISTER(GalleryGaze);

void GalleryGaze::OnCreate() {
  Page().WhenFilled().Subscribe(*this, [this] { Follow(_firstSetting); });
}

void GalleryGaze::OnUpdate() {
  if (engine::Input::TouchCount() == 0) return;
  engine::Vec2 pixels = engine::Input::PointerPosition();
  std::optional<engine::Vec2> place = engine::PointerIn(*_touchArea, pixels);
  // Touches outside the area, such as those on buttons elsewhere, leave the star where it was.
  if (!place || !_touchArea->Rect().Contains(*place)) return;
  _starIcon->SetAnchoredPosition(*place);
  _star->SetPosition(engine::Camera::Main()->ScreenToWorld(pixels, _starDistance));
}

void GalleryGaze::Follow(const std::string& setting) {
  constexpr float turnTime = 0.3f;
  for (auto& client : Page().Clients()) {
    // The setting comes first; the controller is asked for after it and may still be absent.
    client->Puppet->InitializationForLookAt(setting);
    if (auto lookAt = client->Puppet->GetLookAt()) lookAt->ChangeTarget(_star, turnTime, {});
  }
}

void GalleryGaze::LookTo(const std::string& direction) {
  for (auto& client : Page().Clients()) client->LookInDirection(direction);
}
