#pragma once
#include "engine/object/Component.h"

namespace engine {

// Tells the check of a screen (testing/ScreenCheck.h) what is meant so on its object and below:
// <Intended here="1" Overlap="true"/>. It does nothing in the game.
class Intended : public Component {
public:
  bool Overflow = false;  // texts larger than their boxes
  bool Outside = false;   // texts and buttons beyond the edge of the screen
  bool Overlap = false;   // texts over other texts
  bool Blurred = false;   // texts that are shown larger than they are drawn
  bool Raw = false;       // braces, tags and letters that no font has, as players may write them
  bool Blank = false;     // white areas without a picture
  bool Secret = false;    // texts that no report repeats
  FIELDS(Overflow, Outside, Overlap, Blurred, Raw, Blank, Secret)
};

}  // namespace engine
