#include "engine/layout/ValueText.h"
#include "engine/testing/Player.h"
#include "engine/testing/Road.h"

namespace engine {

namespace {

std::vector<float> NumbersOf(const std::string& text, size_t count) {
  std::vector<float> numbers = detail::ParseNumbers(text);
  if (numbers.size() != count) throw PlayerFault("this word needs " + std::to_string(count) + " numbers");
  return numbers;
}

void TapStep(Player& player, const std::string& target) {
  std::vector<float> place = detail::ParseNumbers(target);
  place.size() == 2 ? player.Tap(Vec2{place[0], place[1]}) : player.Tap(target);
}

void DragStep(Player& player, const std::string& way) {
  std::vector<float> places = NumbersOf(way, 4);
  player.Drag({places[0], places[1]}, {places[2], places[3]});
}

const RoadWords playerWords{
    {"wait", &Player::Wait},
    {"tap", TapStep},
    {"drag", DragStep},
    {"type", &Player::Type},
    {"key", &Player::PressKey},
    {"see", &Player::See},
    {"pass", [](Player& player, const std::string& seconds) { player.Pass(NumbersOf(seconds, 1)[0]); }},
    {"shot", &Player::Shot},
};

}  // namespace

}  // namespace engine
