#pragma once
#include "game/gallery/GalleryPage.h"
#include "game/puppet/assets/PuppetViewer.h"

// Viewers side by side, as panels have them.
class GalleryViewers : public GalleryCommands {
public:
  struct Entry {
    engine::Ref<PuppetViewer> Viewer;
    PuppetViewer::ViewKind View{};
    std::string Costume;  // "{xx}" is her number
    int Arousal = 0;
    FIELDS(Viewer, View, Costume, Arousal)
  };

  void OnStart() override;
  void OnRemove() override;

  void NextCharacters();
  void Speak(const std::string& cue);
  void SwitchLight();
  // "High", "Medium" or "Low", for as long as the page is open.
  void SetQuality(const std::string& kind);

private:
  void Load();

  std::vector<Entry> _viewers;
  PuppetRenderCamera::CameraPosition _manualPosition;
  int _first = 0;  // the character in the first viewer
  bool _isLit = true;
  FIELDS_ON(GalleryCommands, _viewers, _manualPosition, METHOD(NextCharacters), METHOD(Speak), METHOD(SwitchLight),
            METHOD(SetQuality))
};
