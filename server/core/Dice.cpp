/*
 * Adds a fixed step to the stored state and mixes the sum into the throw, so equal states give
 * equal throws.
 */
#include "server/core/Dice.h"

#include <stdexcept>

namespace server {

uint64_t Dice::Next() {
  uint64_t value = static_cast<uint64_t>(_state) + 0x9e3779b97f4a7c15;
  _state = static_cast<int64_t>(value);
  value = (value ^ (value >> 30)) * 0xbf58476d1ce4e5b9;
  value = (value ^ (value >> 27)) * 0x94d049bb133111eb;
  return value ^ (value >> 31);
}

int Dice::Below(int count) {
  // Thrown before Next, so the state does not move.
  if (count < 1) throw std::invalid_argument("the dice have nothing to choose from");
  return static_cast<int>(Next() % static_cast<uint64_t>(count));
}

}  // namespace server
