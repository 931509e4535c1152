#pragma once
#include <set>

#include "game/gallery/GalleryPage.h"

// What a full face can do.
class GalleryFace : public GalleryCommands {
public:
  void Express(const std::string& expression);
  void PlayFace(const std::string& clip);
  void Speak(const std::string& cue);
  // The number of the picture.
  void Comic(const std::string& index);
  // "blush", "pale", "tears", "tremble", "lifeless" or "fight", on and off in turn.
  void Switch(const std::string& effect);
  void ResetFace();
  void OnCreate() override;

private:
  void Set(ClientFacialPuppet& client, const std::string& effect, bool isOn);

  std::set<std::string> _effects;  // that are on
  FIELDS_ON(GalleryCommands, METHOD(Express), METHOD(PlayFace), METHOD(Speak), METHOD(Comic), METHOD(Switch),
            METHOD(ResetFace))
};
