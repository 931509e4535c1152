/*
 * Gives the steps of a road their words and ties each to a method of Player. The text behind a
 * word goes to the method as it is, or first through a helper that reads numbers, targets or two
 * halves from it. Text that doesn't fit throws a PlayerFault that quotes it, before the player
 * does anything.
 */
#include "engine/files/DateTime.h"
#include "engine/layout/ValueText.h"
#include "engine/math/Numbers.h"
#include "engine/testing/ExpectedErrors.h"
#include "engine/testing/Player.h"
#include "engine/testing/Road.h"

namespace engine {

namespace {

using Text = const std::string&;

// Insists on exactly `count` numbers, so callers may index the result without looking at its size.
std::vector<float> NumbersOf(Text text, size_t count) {
  std::vector<float> numbers = detail::ParseNumbers(text);
  if (numbers.size() == count) return numbers;
  throw PlayerFault("\"" + text + "\" should be " + (count == 1 ? "a number" : std::to_string(count) + " numbers"));
}

float NumberOf(Text text) { return NumbersOf(text, 1)[0]; }

// Exactly two numbers make a place, as in "569 320"; all else is taken for a name, so a mistyped
// place is searched for as one.
Player::Target TargetOf(Text text) {
  std::vector<float> place = detail::ParseNumbers(text);
  return place.size() == 2 ? Player::Target(place[0], place[1]) : Player::Target(text);
}

// What stands before and behind the joint; `otherwise` is the second half of a text without one.
std::pair<std::string, std::string> Halves(Text text, Text joint, Text otherwise = "") {
  // Splits at the first joint: "pad for 0.5" with " for " gives "pad" and "0.5". The spaces belong
  // to the joint, so a word that merely contains it is left whole.
  size_t at = text.find(joint);
  if (at != text.npos) return {text.substr(0, at), text.substr(at + joint.size())};
  // A caller that gives no `otherwise` makes the joint compulsory.
  if (otherwise.empty()) throw PlayerFault("\"" + joint + "\" is missing");
  return {text, otherwise};
}

// The method is a template argument, so each use is a plain function that fits into the table.
template <void (Player::*Act)(const Player::Target&)>
void TargetStep(Player& player, Text target) {
  (player.*Act)(TargetOf(target));
}

template <void (Player::*Act)(const Player::Target&, float)>
void AmountStep(Player& player, Text text) {
  // "2 on pad" gives the amount 2 and the target "pad". A bare "2" acts on the middle of the
  // layout, half of 1138×640.
  auto [amount, target] = Halves(text, " on ", "569 320");
  (player.*Act)(TargetOf(target), NumberOf(amount));
}

void HoldStep(Player& player, Text text) {
  // Without " for " the hold lasts as long as LongTap's own default.
  auto [target, seconds] = Halves(text, " for ", "1.5");
  player.LongTap(TargetOf(target), NumberOf(seconds));
}

void DragStep(Player& player, Text way) {
  std::vector<float> places = detail::ParseNumbers(way);
  // Four bare numbers are two places and need no " to "; other texts are split at it, and each
  // half may be a name or a place.
  if (places.size() == 4) return player.Drag({places[0], places[1]}, {places[2], places[3]});
  auto [from, to] = Halves(way, " to ");
  player.Drag(TargetOf(from), TargetOf(to));
}

void WindowStep(Player& player, Text text) {
  std::vector<float> size = NumbersOf(text, 2);
  player.ResizeWindow(ToInt(size[0]), ToInt(size[1]));
}

void ClockStep(Player& player, Text text) {
  static const std::map<char, double> units{{'d', 86400}, {'h', 3600}, {'m', 60}, {'s', 1}};
  // "+2d" leaves "2" between sign and unit, times 86400 is 172800 s from now. Without a known unit
  // at the end, the text is read as a date instead and refused if it is none.
  if (text.starts_with('+') && units.contains(text.back())) {
    double seconds = NumberOf(text.substr(1, text.size() - 2)) * units.at(text.back());
    return player.SetClock(DateTime::Now() + TimeSpan::FromSeconds(seconds));
  }
  std::optional<DateTime> time = DateTime::Parse(text);
  if (!time) throw PlayerFault("\"" + text + "\" is no time");
  player.SetClock(*time);
}

void FilmStep(Player& player, Text text) {
  auto [name, seconds] = Halves(text, " for ");
  player.Film(name, NumberOf(seconds));
}

// Methods that take the text as it is stand here directly. Those that need a number, a flag or a
// second argument go through a lambda or one of the functions above, since a default argument is
// not part of a method pointer.
const RoadWords playerWords{
    {"wait", &Player::Wait},
    {"wait gone", &Player::WaitGone},
    {"pass", [](Player& player, Text seconds) { player.Pass(NumberOf(seconds)); }},
    {"rest", &Player::Rest},
    {"frames", [](Player& player, Text rate) { player.SetFrameRate(NumberOf(rate)); }},
    {"clock", ClockStep},

    {"tap", TargetStep<&Player::Tap>},
    {"tap twice", TargetStep<&Player::TapTwice>},
    {"hold", HoldStep},
    {"press", TargetStep<&Player::Press>},
    {"move", TargetStep<&Player::MoveTo>},
    {"release", &Player::Release},
    {"drag", DragStep},
    {"pinch", AmountStep<&Player::Pinch>},
    {"hover", TargetStep<&Player::Hover>},
    {"hover off", &Player::Leave},
    {"wheel", AmountStep<&Player::Wheel>},
    {"scroll to", &Player::ScrollTo},
    {"type", &Player::Type},
    {"key", &Player::PressKey},
    {"focus on", [](Player& player) { player.SetFocus(true); }},
    {"focus off", [](Player& player) { player.SetFocus(false); }},
    {"window", WindowStep},

    {"see", &Player::See},
    {"see not", &Player::SeeNot},
    {"see enabled", [](Player& player, Text name) { player.SeeEnabled(name, true); }},
    {"see disabled", [](Player& player, Text name) { player.SeeEnabled(name, false); }},
    {"hear", &Player::Hear},
    {"hear not", &Player::HearNot},
    {"shot", [](Player& player, Text name) { player.Shot(name); }},
    {"shot moving", [](Player& player, Text name) { player.Shot(name, ScreenMotion::Moves); }},
    {"film", FilmStep},
    {"error maybe", [](Player&, Text text) { TolerateError(text); }},
};

}  // namespace

}  // namespace engine
