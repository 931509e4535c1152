/*
 * Plays a timeline with the figures of a page and hands them back to their idle motion afterwards.
 * The button leads to Begin, which binds tracks to figures and starts the director; its Stopped
 * signal leads to End.
 */
#include "game/gallery/GalleryShow.h"

#include "engine/animation/Animator.h"
#include "engine/camera/CameraBrain.h"
#include "engine/render/Camera.h"
#include "engine/timeline/Director.h"
#include "engine/ui/Button.h"
#include "game/gallery/GalleryFigure.h"
#include "game/gallery/GalleryPage.h"

REGISTER(GalleryShow);

void GalleryShow::OnStart() {
  _director = SceneObject()->Get<engine::Director>();
  TakeCamera();
  _playButton->OnClick().Subscribe(*this, [this] { Begin(); });
  _director->Stopped().Subscribe(*this, [this] { End(); });
}

void GalleryShow::TakeCamera() {
  engine::Ref<engine::Transform> camera = _page->Stage()->Find("camera");
  // The pose and field of view are copied before the brain is added, so that the virtual camera
  // keeps the view the stage was set up with.
  _view->Transform()->SetPosition(camera->Position());
  _view->Transform()->SetRotation(camera->Rotation());
  _view->SetFieldOfView(camera->SceneObject()->Get<engine::Camera>()->FieldOfView());
  _director->Bind("shots", camera->SceneObject()->Add<engine::CameraBrain>());
}

void GalleryShow::Begin() {
  _controls->SetActive(false);
  for (const GalleryPage::Place& place : _page->Places()) {
    place.Figure->Express("rest");
    // Figures without a track go on idling; LeaveToTimeline stops this motion for the others.
    place.Figure->Play("idle");
    for (const engine::TimelineOutput& output : _director->Timeline()->Outputs()) {
      if (output.StreamName() == place.Name) _director->Bind(output, place.Figure->LeaveToTimeline());
    }
  }
  _director->Play();
}

void GalleryShow::End() {
  _controls->SetActive(true);
  // Needed because LeaveToTimeline has stopped the figures' own motions.
  for (const GalleryPage::Place& place : _page->Places()) place.Figure->Play("idle");
}
