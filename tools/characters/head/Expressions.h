#pragma once
#include <map>

#include "tools/characters/head/Face.h"

namespace characters {

// 0…100 by the name of a shape: "mouth_grp.smile". "eyeirs" and "eyehig" without a side stand for both.
using Weights = std::map<std::string, float>;
float WeightOf(const Weights& weights, std::string shape);

struct Expression {
  std::string Name;
  characters::Weights Weights;
};

const std::vector<Expression>& Expressions();
// Throws when there is none.
const Weights& WeightsOf(const std::string& expression);

// Goes from one expression to the next. The game does not blink meanwhile, so a long one does that itself.
struct FaceMotion {
  struct Key {
    float Time;
    const char* Expression;
  };
  std::string Name;
  std::vector<Key> Keys;
};

const std::vector<FaceMotion>& FaceMotions();

}  // namespace characters
