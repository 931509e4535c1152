#pragma once
#include <functional>
#include <map>
#include <string>

namespace engine {

// Plays a text file of steps on the running app, a step a line; lines that begin with # are notes.
//   wait home_window     until it stands and nothing covers it
//   tap _questButton     object or field name, or the text that it shows
//   tap 600 320          units of the 1138×640 layout, from the top left
//   drag 600 320 600 100 from one such place to another
//   type こんにちは
//   key back
//   see クエスト          a visible text holds it
//   pass 5               seconds of game time
//   shot home.png
// A step that fails ends the road: it tells what was on the screen and saves a picture. Returns the exit status of the
// process: 0, 1 for such a step, 2 for a file that can't be played.
// More words for steps may be given; they throw a PlayerFault.
using RoadWords = std::map<std::string, std::function<void(const std::string& target)>>;
int PlayRoad(const std::string& file, const std::string& pictureFolder, const RoadWords& moreWords = {});

}  // namespace engine
