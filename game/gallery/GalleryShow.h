#pragma once
#include "engine/engine.h"

class GalleryPage;

// Beside a director: plays its timeline on a page. A track that bears the name of a place moves the figure there, and
// the shots take over the camera of the stage.
class GalleryShow : public engine::Component {
public:
  void OnStart() override;

private:
  void Begin();
  void End();
  void TakeCamera();

  engine::Ref<GalleryPage> _page;
  engine::Ref<engine::Button> _playButton;
  engine::Ref<engine::SceneObject> _controls;  // hidden while it plays
  engine::Ref<engine::VirtualCamera> _view;    // to which the camera returns
  engine::Ref<engine::Director> _director;
  FIELDS(_page, _playButton, _controls, _view)
};
