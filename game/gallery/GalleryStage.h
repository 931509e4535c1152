#pragma once
#include <set>

#include "game/gallery/GalleryPage.h"

class BackgroundController;

// A downloaded stage below the puppets of the page, and the events that it obeys.
class GalleryStage : public GalleryCommands {
public:
  void OnStart() override;
  void OnRemove() override;

  void Load(const std::string& preset);
  // An AdventKind.
  void Advent(const std::string& kind);
  void Brightness(const std::string& factor);
  void StageSpeed(const std::string& factor);
  void Progress(const std::string& share);
  void Tint(const std::string& color);
  // "spotlights", "particles" or "stage", off and on in turn.
  void Switch(const std::string& what);

private:
  void TakeStage();
  void PlacePuppets();

  engine::Ref<BackgroundController> _background;
  std::string _preset, _cameraName, _lightName;
  bool _takesCamera = true;  // the stage says where it stands
  std::set<std::string> _switchedOff;
  FIELDS_ON(GalleryCommands, _background, _preset, _cameraName, _lightName, _takesCamera, METHOD(Load), METHOD(Advent),
            METHOD(Brightness), METHOD(StageSpeed), METHOD(Progress), METHOD(Tint), METHOD(Switch))
};
