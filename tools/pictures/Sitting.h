#pragma once
#include <string>
#include <vector>

#include "tools/pictures/Retouch.h"

namespace pictures {

// One photo, on a transparent ground.
struct Shot {
  std::string Name;           // of its file
  int Width = 0, Height = 0;  // pixels
  // Metres from its top to its bottom, with the middle of the head that far down (0…1). Without `HeadAt` it shows the
  // whole figure, standing on its lower edge, and spans more if it has to.
  float Span = 0, HeadAt = 0;
  std::string Expression;  // of one of the twelve
  bool IsBlinking = false;
  std::string Element;  // the colours of an enemy
  Box Part;             // all that is kept of it, unless empty
};

// A figure at one moment of a motion, and the photos that are taken of it.
struct Sitting {
  std::string Puppet = "facial";  // or "simple", or the name of a creature
  std::string Character, Costume;
  std::string Motion;
  float Time = 0;        // seconds into it
  std::string Hand;      // the pose of the left one
  std::string Held;      // "weapon", a prop for the left hand, or nothing
  std::string Gaze;      // a look-at setting: how much of her turns to the camera
  float Turn = 0;        // of the figure, degrees
  float Roll = 0;        // of the camera
  float HeadHeight = 0;  // of a creature, in metres; people are asked where theirs is
  std::vector<Shot> Shots;

  // All of the above.
  std::string Text() const;
};

}  // namespace pictures
