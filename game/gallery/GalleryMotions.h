#pragma once
#include "game/gallery/GalleryPage.h"

// Motions of the body, for everybody on the page who has them.
class GalleryMotions : public GalleryCommands {
public:
  // Names of clips and sequences; "{xx}" is her number.
  void PlayIdle(const std::string& clip);
  void PlayOnce(const std::string& clip);
  void PlaySequence(const std::string& name);
  void EndLoop();
  // Of battle puppets: "idle", "arts", "magic", "support", "damage", "death" or "breakdown".
  void Fight(const std::string& motion);
  // "0" pauses.
  void SetSpeed(const std::string& speed);
  FIELDS_ON(GalleryCommands, METHOD(PlayIdle), METHOD(PlayOnce), METHOD(PlaySequence), METHOD(EndLoop), METHOD(Fight),
            METHOD(SetSpeed))
};
