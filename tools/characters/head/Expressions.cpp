/*
 * Holds the tables of expressions and of face motions, and looks things up in them. An expression
 * is a set of weights by shape name, and a motion names expressions at points in time. Names tie
 * it all together: the weights use the group and shape names that Face.cpp gives its blend shapes,
 * and a shape that an expression does not mention counts as 0.
 */
#include "tools/characters/head/Expressions.h"

#include <stdexcept>

namespace characters {

float WeightOf(const Weights& weights, std::string shape) {
  // Takes out the letter before the underscore, so that both eyes find one entry:
  // "eyeirsL_grp.small" becomes "eyeirs_grp.small". The name must have that letter, or its last
  // "s" would go instead.
  if (shape.starts_with("eyeirs") || shape.starts_with("eyehig")) shape.erase(shape.find('_') - 1, 1);
  auto found = weights.find(shape);
  return found == weights.end() ? 0 : found->second;
}

const std::vector<Expression>& Expressions() {
  // Shapes of one group may be mixed, as "smirk" does with laugh at 70 and smirk_left at 60.
  static const std::vector<Expression> expressions{
      {"default", {{"mouth_grp.smile", 60}, {"eyebrow_grp.soft", 30}}},
      {"neutral", {{"mouth_grp.smile", 20}}},
      {"smile",
       {{"mouth_grp.open_smile", 100}, {"eye_grp.soft", 70}, {"eyebrow_grp.soft", 90}, {"eyehig_grp.big", 50}}},
      {"happy", {{"mouth_grp.laugh", 100}, {"eye_grp.smiling", 100}, {"eyebrow_grp.soft", 100}}},
      {"content", {{"mouth_grp.cat", 100}, {"eye_grp.smiling", 100}, {"eyebrow_grp.soft", 100}}},
      {"calm", {{"mouth_grp.smile", 60}, {"eye_grp.closed", 100}, {"eyebrow_grp.soft", 60}}},
      {"surprise",
       {{"mouth_grp.surprise", 100}, {"eye_grp.wide", 100}, {"eyebrow_grp.raised", 100}, {"eyeirs_grp.small", 50}}},
      {"sad",
       {{"mouth_grp.sad_open", 100},
        {"eye_grp.sad", 100},
        {"eyebrow_grp.sad", 100},
        {"eyeirs_grp.down", 100},
        {"eyehig_grp.big", 100}}},
      {"angry", {{"mouth_grp.angry", 100}, {"eye_grp.angry", 100}, {"eyebrow_grp.angry", 100}}},
      {"pout", {{"mouth_grp.pout", 100}, {"eye_grp.half", 45}, {"eyebrow_grp.angry", 60}, {"eyeirs_grp.to_left", 100}}},
      {"talking", {{"mouth_grp.e", 80}, {"eyebrow_grp.soft", 100}}},
      {"thinking", {{"mouth_grp.small", 100}, {"eyebrow_grp.left_raised", 100}, {"eyeirs_grp.to_right", 100}}},
      {"shy",
       {{"mouth_grp.wavy", 70},
        {"eye_grp.soft", 100},
        {"eyebrow_grp.sad", 70},
        {"eyeirs_grp.down", 100},
        {"eyehig_grp.big", 100}}},
      {"crying", {{"mouth_grp.wavy", 100}, {"eye_grp.sad", 100}, {"eyebrow_grp.sad", 100}}},
      {"dizzy", {{"mouth_grp.wavy", 100}, {"eyebrow_grp.sad", 100}, {"eyeirs_grp.small", 100}}},
      {"drowsy", {{"mouth_grp.o", 55}, {"eye_grp.half", 100}, {"eyebrow_grp.sad", 50}}},
      {"yawn", {{"mouth_grp.a", 100}, {"eye_grp.closed", 100}, {"eyebrow_grp.sad", 60}}},
      {"wink", {{"mouth_grp.pointed_laugh", 100}, {"eye_grp.wink_left", 100}, {"eyebrow_grp.soft", 100}}},
      {"brave", {{"mouth_grp.open_smile", 90}, {"eye_grp.angry", 35}, {"eyebrow_grp.angry", 60}}},
      {"shout", {{"mouth_grp.laugh", 100}, {"eye_grp.angry", 55}, {"eyebrow_grp.angry", 100}, {"eyehig_grp.big", 60}}},
      {"smirk", {{"mouth_grp.laugh", 70}, {"mouth_grp.smirk_left", 60}, {"eyebrow_grp.angry", 70}}},
  };
  return expressions;
}

// The reference points into the static list and so stays valid. The search goes from the front, so
// of two equal names the first would win.
const Weights& WeightsOf(const std::string& expression) {
  auto found = std::ranges::find(Expressions(), expression, &Expression::Name);
  if (found == Expressions().end()) throw std::runtime_error("no expression is called " + expression);
  return found->Weights;
}

const std::vector<FaceMotion>& FaceMotions() {
  // The same expression twice in a row holds it. A blink is a short visit to one with closed eyes:
  // "face@hum_l" goes from smile at 1.8 to calm at 1.9 and is back at 2.04. The first two motions
  // end as they begin, so they can start over without a jump.
  static const std::vector<FaceMotion> motions{
      {"face@hum_l",
       {{0, "smile"},
        {1.8f, "smile"},
        {1.9f, "calm"},
        {2.04f, "smile"},
        {3.4f, "smile"},
        {3.55f, "content"},
        {5.8f, "content"},
        {6, "smile"}}},
      {"face@drowsy_l",
       {{0, "drowsy"},
        {1.6f, "drowsy"},
        {2.2f, "calm"},
        {3, "calm"},
        {3.2f, "default"},
        {4.6f, "drowsy"},
        {5, "yawn"},
        {6.2f, "yawn"},
        {7, "drowsy"}}},
      {"face@wink_o", {{0, "default"}, {0.15f, "wink"}, {0.9f, "wink"}, {1.1f, "smile"}}},
  };
  return motions;
}

}  // namespace characters
