/*
 * Runs fitting actions at once and again whenever the window's size changes, and works out the
 * factors and fields of view that such actions use. The camera functions read the usual field of
 * view once, when they are called, and each later run starts from that value, so repeated resizing
 * does not add up.
 */
#include "game/widgets/fit/FollowScreen.h"

#include <algorithm>
#include <cmath>

#include "engine/camera/VirtualCamera.h"
#include "engine/render/Screen.h"
#include "engine/stream/Sources.h"
#include "engine/ui/Canvas.h"
#include "game/core/CorvaneTransformUtility.h"

void FollowScreen(engine::Component& owner, const engine::Action& fit) {
  auto measure = [] { return std::pair(engine::Screen::Width(), engine::Screen::Height()); };
  fit();
  // The copy of fit outlives the caller's temporary. The lambda is mutable because it carries the
  // last size from frame to frame.
  engine::EveryFrame().Subscribe(owner, [=, size = measure()]() mutable {
    // The exchange stores the new size and returns the old one, so a change runs fit once and not
    // on the frames after it.
    if (std::exchange(size, measure()) != measure()) fit();
  });
}

bool IsTallWindow() { return CorvaneTransformUtility::ScreenAspectRatioHeight() >= 0.95f; }

float SquatnessOfTallWindow() {
  constexpr float slim = 1.4f;
  // A square window gives 1.4; from a ratio of 1.4 on it is 1.
  return std::max(slim / CorvaneTransformUtility::ScreenAspectRatioHeight(), 1.0f);
}

float GrowthInTallWindow(engine::Vec2 size, engine::Vec2 room) {
  constexpr float steps = 16;  // few sizes of letters
  float tallness = CorvaneTransformUtility::ScreenAspectRatioHeight() / CorvaneTransformUtility::AspectRatioHeight;
  // The root spreads the growth in area over both sides. A tallness of 2.6 has the root 1.612,
  // which is rounded down to 25/16 = 1.5625 if the room allows it.
  float growth = std::min({std::sqrt(tallness), room.x / size.x, room.y / size.y});
  return std::max(std::floor(growth * steps) / steps, 1.0f);
}

float MagnificationOf(const engine::Component& shown) {
  float magnification = 1;
  // Starts at the component's own object and multiplies up through the parents: groups of 2 and
  // 1.5 give 3.
  for (engine::Ref<engine::Transform> place = shown.Transform(); place; place = place->Parent()) {
    if (auto group = place->SceneObject()->Get<engine::CanvasGroup>()) magnification *= group->Magnification();
  }
  return magnification;
}

void SetMagnification(engine::SceneObject& shown, float magnification) {
  auto group = shown.Get<engine::CanvasGroup>();
  if (!group) group = shown.Add<engine::CanvasGroup>();
  group->SetMagnification(magnification);
}

float WidthKeepingFieldOfView(float degrees, float aspectRatioHeight) {
  // The tangent of half the angle grows with the picture, the angle itself does not. 90 degrees at
  // a tallness of 2 become 2 * atan(2), about 127.
  float tallness = std::max(CorvaneTransformUtility::ScreenAspectRatioHeight() / aspectRatioHeight, 1.0f);
  return 2 * std::atan(tallness * std::tan(degrees * engine::DegreesToRadians / 2)) / engine::DegreesToRadians;
}

void FillTallWindow(engine::Component& owner, const engine::Ref<engine::VirtualCamera>& camera, engine::Rect shown,
                    engine::Rect place) {
  FollowScreen(owner, [=, usual = camera->FieldOfView()] {
    namespace Shape = CorvaneTransformUtility;
    const float degrees = WidthKeepingFieldOfView(usual);
    camera->SetFieldOfView(degrees);
    // Both values are reset before the check, so a window that is no longer tall keeps nothing of
    // the fill.
    camera->SetShift({});
    if (!IsTallWindow()) return;
    // The widened camera shows the usual picture over the full width, but in a window twice as
    // tall as the layouts only over the middle half of the height.
    const engine::Vec2 usualPicture{1, Shape::AspectRatioHeight / Shape::ScreenAspectRatioHeight()};  // in the window
    const engine::Vec2 size = engine::Scale(shown.Size(), usualPicture);
    // The smaller ratio wins, so that the part fits into the place both ways.
    const float scale = std::min(place.Width / size.x, place.Height / size.y);
    camera->SetFieldOfView(2 * std::atan(std::tan(degrees * engine::DegreesToRadians / 2) / scale) /
                           engine::DegreesToRadians);
    constexpr engine::Vec2 middle{0.5f, 0.5f};
    // The distance left between the two centres after scaling, doubled to turn shares of the
    // window into shares of half of it.
    camera->SetShift((place.Center() - middle - engine::Scale(shown.Center() - middle, usualPicture) * scale) * 2);
  });
}

void KeepWidthsInView(engine::Component& owner, const engine::Ref<engine::SceneObject>& root,
                      float tallAspectRatioHeight) {
  for (const auto& camera : root->GetBelow<engine::VirtualCamera>(true)) {
    // Each camera has its own run, which holds its own usual field of view.
    FollowScreen(owner, [=, degrees = camera->FieldOfView()] {
      float ratio = IsTallWindow() ? tallAspectRatioHeight : LayoutAspectRatioHeight;
      camera->SetFieldOfView(WidthKeepingFieldOfView(degrees, ratio));
    });
  }
}
