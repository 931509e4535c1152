/*
 * Writes a sitting as text with one value to a line, so that 1 and 23 differ from 12 and 3. The
 * shots follow in their order, twelve lines for each.
 */
#include "tools/pictures/Sitting.h"

#include <sstream>

namespace pictures {

std::string Sitting::Text() const {
  std::ostringstream text;
  auto add = [&](const auto&... values) { ((text << values << '\n'), ...); };
  add(Puppet, Character, Costume, Motion, Time, Hand, Held, Gaze, Turn, Roll, HeadHeight);
  for (const Shot& shot : Shots) {
    add(shot.Name, shot.Width, shot.Height, shot.Span, shot.HeadAt, shot.Expression, shot.IsBlinking, shot.Element);
    add(shot.Part.Left, shot.Part.Top, shot.Part.Right, shot.Part.Bottom);
  }
  return text.str();
}

}  // namespace pictures
