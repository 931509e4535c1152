#pragma once
#include "tools/pictures/Order.h"

namespace pictures {

// `sprite` is the name of a bundle and its picture, or "bundle/picture". `scale` is the pixels for a unit.
Print PlainPrint(const std::string& sprite, const std::string& shot, float scale);
// The drawing names the photos that it shows: href="picture:SHOT".
Print DrawnPrint(const std::string& sprite, const std::string& svg, float scale);

}  // namespace pictures
