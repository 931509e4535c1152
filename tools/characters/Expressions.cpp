/*
 * Writes a looping clip for each expression of a face, then one that just blinks and one that just
 * speaks. A table gives the expressions their weights by the name of the shape. The names that
 * they use are gathered before the first clip is written, so that each expression also has tracks
 * for the shapes of the others. `ClipMaker` looks the shapes up in the meshes and turns weights
 * into keys, adding blinks and syllables there.
 */
#include "tools/characters/Expressions.h"

#include <map>
#include <set>
#include <sstream>

namespace characters {

namespace {

using Weights = std::map<std::string, float>;  // 0…100 by the name of the shape

const std::string Closed = "eye_grp.closed", Smiling = "eye_grp.smiling", Speaking = "mouth_grp.speaking";

struct Expression {
  std::string Name;
  characters::Weights Weights;
  bool Speaks = false;
  bool IsComic = false, Weeps = false;
};

// The group is named without its side: "eyehig" and "big" set "eyehigL_grp.big" and
// "eyehigR_grp.big".
Weights With(Weights weights, const std::string& group, const std::string& shape, float weight) {
  for (const char* side : {"L", "R"}) weights[group + side + "_grp." + shape] = weight;
  return weights;
}

// A shape left out here counts as 0, not as its weight at rest. The mouth of "talking" is left to
// the syllables in `KeysOf`.
std::vector<Expression> Expressions(const Weights& rest) {
  return {
      {"rest", rest},
      {"neutral", {{"mouth_grp.smile", 35}}},
      {"smile",
       With({{"mouth_grp.open_smile", 100}, {"eye_grp.soft", 70}, {"eyebrow_grp.soft", 100}}, "eyehig", "big", 50)},
      {"happy", {{"mouth_grp.laugh", 100}, {Smiling, 100}, {"eyebrow_grp.soft", 100}}},
      {"surprise",
       With({{"mouth_grp.surprise", 100}, {"eye_grp.wide", 100}, {"eyebrow_grp.raised", 100}}, "eyeirs", "small", 50)},
      {"sad",
       With(With({{"mouth_grp.sad_open", 100}, {"eye_grp.sad", 100}, {"eyebrow_grp.sad", 100}}, "eyeirs", "down", 100),
            "eyehig", "big", 100)},
      {"angry", {{"mouth_grp.angry", 100}, {"eye_grp.angry", 100}, {"eyebrow_grp.angry", 100}}},
      {"talking", {{"eyebrow_grp.soft", 100}}, true},
      {.Name = "crying",
       .Weights = {{"mouth_grp.wavy", 100}, {"eye_grp.sad", 100}, {"eyebrow_grp.sad", 100}},
       .Weeps = true},
      {.Name = "dizzy", .Weights = {{"mouth_grp.wavy", 100}, {"eyebrow_grp.sad", 100}}, .IsComic = true},
      {"wink", {{"mouth_grp.pointed_laugh", 100}, {"eye_grp.wink_left", 100}, {"eyebrow_grp.soft", 100}}},
  };
}

class ClipMaker {
public:
  // A pace of 0 gives a length of 7 with blinks at 1.6, 5.4 and 5.8; a pace of 1 gives 9.5 with
  // 2.9, 6.4 and 6.8. A blink lasts 0.22, so they neither overlap nor pass the end.
  ClipMaker(const std::vector<FaceMesh>& face, float pace)
      : _face(face), _length(7 + 2.5f * pace), _blinks{1.6f + 1.3f * pace, 5.4f + pace, 5.8f + pace} {}

  Weights Rest() const {
    Weights weights;
    for (const FaceMesh& mesh : _face) {
      for (size_t i = 0; i < mesh.Shapes.size(); i++) {
        // The weights may be fewer than the mesh's shapes, but not more.
        if (mesh.Shapes[i] > 0) weights[mesh.Mesh.Shapes[i].Name] = mesh.Shapes[i];
      }
    }
    return weights;
  }

  // A track for each of these shapes.
  void AddShapes(Layout& clip, const Expression& expression, const std::set<std::string>& shapes) const {
    clip.Root.Set("Length", _length).Set("Wrap", "Loop");
    for (const FaceMesh& mesh : _face) {
      for (size_t i = 0; i < mesh.Mesh.Shapes.size(); i++) {
        const std::string& shape = mesh.Mesh.Shapes[i].Name;
        if (!shapes.contains(shape)) continue;
        // A shape is addressed by its index in the mesh, so a name found in two meshes gets a
        // track in each.
        clip.Root.Add("Track")
            .Set("path", HolderOf(mesh).empty() ? mesh.Name : HolderOf(mesh) + "/" + mesh.Name)
            .Set("field", "Shapes[" + std::to_string(i) + "]")
            .Set("keys", Text(KeysOf(expression, shape)));
      }
    }
  }

  // All five are set each time, so that a clip undoes what another one switched. The comic eyes
  // show just when the others are hidden.
  static void AddSwitches(Layout& clip, const Expression& expression) {
    const bool hasEyes = !expression.IsComic;
    for (auto [object, isShown] : {std::pair("eye_mesh", hasEyes),
                                   {"look_eye_L_grp", hasEyes},
                                   {"look_eye_R_grp", hasEyes},
                                   {"comic_eye_mesh", !hasEyes},
                                   {"tears_mesh", expression.Weeps}}) {
      clip.Root.Add("Track").Set("path", object).Set("field", "active").Set("keys", isShown ? "0 1" : "0 0");
    }
  }

private:
  std::vector<Vec2> KeysOf(const Expression& expression, const std::string& shape) const {
    auto found = expression.Weights.find(shape);
    float weight = found == expression.Weights.end() ? 0 : found->second;
    std::vector<Vec2> keys{{0, weight}};
    if (shape == Speaking && expression.Speaks) {
      constexpr float syllables[] = {85, 20, 100, 35, 60, 10, 90, 45, 70, 0, 0, 55, 100, 15, 75, 30, 95, 0};
      constexpr float step = 0.12f;
      // Stops more than a step before the end: at a length of 7 the last syllable is at 6.84. The
      // key added after the loop repeats the weight of the start, so that the clip loops without a
      // jump.
      for (size_t i = 0; (i + 2) * step < _length; i++)
        keys.emplace_back((i + 1) * step, syllables[i % std::size(syllables)]);
      keys.emplace_back(_length, weight);
    } else if (shape.starts_with("eye_grp") && !expression.Weights.contains(Smiling)) {
      // The lids of the expression give way to the closed ones, since shapes add up.
      float shut = shape == Closed ? 100 : 0;
      // With "sad", its lids go from 100 to 0 within 0.07 while the closed ones go from 0 to 100;
      // both hold until 0.11 and are back at 0.22.
      for (float time : _blinks) {
        keys.insert(keys.end(), {{time, weight}, {time + 0.07f, shut}, {time + 0.11f, shut}, {time + 0.22f, weight}});
      }
    }
    return keys;
  }

  static std::string Text(const std::vector<Vec2>& keys) {
    std::ostringstream text;
    for (Vec2 key : keys) text << (text.tellp() > 0 ? "; " : "") << key.x << ' ' << key.y << " 0 0";
    return text.str();
  }

  const std::vector<FaceMesh>& _face;
  float _length;
  std::vector<float> _blinks;  // when they begin
};

}  // namespace

std::string HolderOf(const FaceMesh& mesh) {
  return mesh.Pivot == Vec3() ? "" : mesh.Pivot.x > 0 ? "look_eye_L_grp" : "look_eye_R_grp";
}

std::vector<std::string> WriteExpressions(const Folder& folder, const std::vector<FaceMesh>& face, float pace) {
  ClipMaker maker(face, pace);
  std::vector<Expression> expressions = Expressions(maker.Rest());
  // Each takes back what any other one has set.
  std::set<std::string> used{Closed, Speaking};
  // `Closed` and `Speaking` are in from the start, since `KeysOf` moves them even where no weight
  // names them.
  for (const Expression& expression : expressions) {
    for (auto& [shape, weight] : expression.Weights) used.insert(shape);
  }
  std::vector<std::string> clips;
  for (const Expression& expression : expressions) {
    Layout clip("Clip");
    maker.AddShapes(clip, expression, used);
    ClipMaker::AddSwitches(clip, expression);
    clips.push_back(folder.Write("expression/" + expression.Name, clip));
  }
  // These two get no switches, and their weights are empty, so the one shape starts and ends at 0.
  for (auto& [name, shape] : {std::pair<std::string, std::string>("blink", Closed), {"speak", Speaking}}) {
    Layout clip("Clip");
    maker.AddShapes(clip, {.Speaks = shape == Speaking}, {shape});
    clips.push_back(folder.Write("expression/" + name, clip));
  }
  return clips;
}

}  // namespace characters
