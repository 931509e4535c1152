/*
 * Draws the parts of a face as flat shapes and lays them on the head by giving each dot the depth
 * of the face at its place. The makers fill a Drawing with grids, discs and strokes, and OnFace
 * turns the resting one into a mesh and the others into blend shapes of it. Dots are paired by
 * index, so each drawing of a mesh must make the same calls with the same counts in the same
 * order. What should vanish is therefore drawn without width or area, not left out.
 */
#include "tools/characters/head/Face.h"

#include <functional>

#include "tools/characters/head/Head.h"

namespace characters {

// Shares from 0 to 1 run between the centres of the outermost pixels: an area with X = 10 and
// Width = 5 is read from 10.5 to 14.5.
Vec2 FacePicture::At(const Area& area, float across, float down) {
  // Half a pixel inside, so that no neighbour shines through.
  return Vec2(area.X + 0.5f + across * (area.Width - 1), area.Y + 0.5f + down * (area.Height - 1)) /
         static_cast<float>(Size);
}

namespace {

struct Dot2 {
  Vec2 Place, Uv;
};

// Flat shapes in the plane of the face.
class Drawing {
public:
  void AddGrid(int rows, int columns, const std::function<Dot2(int, int)>& dot);
  void AddDisc(Vec2 middle, Vec2 radii, const Area& area, int count, float turn = 0);
  // A line with its reach to both sides.
  void AddStroke(int count, const Area& area, const std::function<Vec2(float)>& path,
                 const std::function<Vec2(float)>& reach);

  std::vector<Dot2> Dots;
  std::vector<int> Triangles;
};

void Drawing::AddGrid(int rows, int columns, const std::function<Dot2(int, int)>& dot) {
  // Indices count from the dots already there, so that many shapes can share one drawing.
  auto first = static_cast<int>(Dots.size());
  for (int i = 0; i < rows * columns; i++) Dots.push_back(dot(i / columns, i % columns));
  for (int row = 0; row + 1 < rows; row++) {
    for (int column = 0; column + 1 < columns; column++) {
      int a = first + row * columns + column, b = a + columns;
      // Two triangles for each cell. In a first grid of 2 rows and 3 columns, the first cell has a
      // = 0 and b = 3 and gives 0 1 3 and 1 4 3.
      Triangles.insert(Triangles.end(), {a, a + 1, b, a + 1, b + 1, b});
    }
  }
}

void Drawing::AddDisc(Vec2 middle, Vec2 radii, const Area& area, int count, float turn) {
  auto first = static_cast<int>(Dots.size());
  Dots.push_back({middle, FacePicture::At(area, 0.5f, 0.5f)});
  for (int i = 0; i < count; i++) {
    float angle = 2 * Pi * i / count;
    Vec2 way(std::cos(angle), std::sin(angle)), reach = Scale(way, radii);
    Vec2 turned(reach.x * std::cos(turn) - reach.y * std::sin(turn),
                reach.x * std::sin(turn) + reach.y * std::cos(turn));
    // The picture is read by the way before the turn, so it turns along with the disc. Its rows
    // run downwards, hence the minus.
    Dots.push_back({middle + turned, FacePicture::At(area, 0.5f + way.x / 2, 0.5f - way.y / 2)});
    // A fan about the middle. The remainder closes it: with a count of 4, the last triangle goes
    // from dot 4 back to dot 1.
    Triangles.insert(Triangles.end(), {first, first + 1 + i, first + 1 + (i + 1) % count});
  }
}

void Drawing::AddStroke(int count, const Area& area, const std::function<Vec2(float)>& path,
                        const std::function<Vec2(float)>& reach) {
  AddGrid(2, count, [&](int row, int column) {
    constexpr float step = 0.01f;
    // Needs a count of at least 2, or this divides by zero.
    float t = static_cast<float>(column) / (count - 1);
    // The direction comes from two points close by. At the ends one of them is the end itself, so
    // the path is never asked for a t outside 0 to 1.
    Vec2 along = Normalize(path(std::min(1.0f, t + step)) - path(std::max(0.0f, t - step)));
    Vec2 across(-along.y, along.x), width = reach(t);
    // Seen along the path, reach.x goes to the left and reach.y to the right. All dots read the
    // middle of the area, so a stroke has a single colour.
    return Dot2{path(t) + across * (row == 0 ? width.x : -width.y), FacePicture::At(area, 0.5f, 0.5f)};
  });
}

// From the inner to the outer corner, about the middle of the left eye.
struct Lids {
  std::vector<Vec2> Upper{
      {-0.112f, -0.030f}, {-0.088f, 0.076f}, {-0.004f, 0.122f}, {0.080f, 0.088f}, {0.116f, -0.002f}};
  std::vector<Vec2> Lower{
      {-0.104f, -0.052f}, {-0.084f, -0.100f}, {-0.012f, -0.130f}, {0.066f, -0.108f}, {0.112f, -0.022f}};
  // Factors for the strokes: Lash, Crease and LowLash for thickness, Wing for the length of the
  // wing and for the size of the two small lashes. At 0 a stroke has no area but keeps its dots.
  float Lash = 1, Wing = 1, Crease = 1, LowLash = 1;

  // Adds to the heights from the inner corner outwards and leaves the points alone for which no
  // number is given: {0, 0, -0.006f} lowers just the middle one. More than five numbers would run
  // past the end.
  Lids Moved(std::initializer_list<float> upper, std::initializer_list<float> lower) const {
    Lids moved = *this;
    size_t i = 0;
    for (float up : upper) moved.Upper[i++].y += up;
    i = 0;
    for (float up : lower) moved.Lower[i++].y += up;
    return moved;
  }
};

// Both lids on one arc.
Lids ClosedLids(float middle, float ends, float lash) {
  Lids lids;
  constexpr float places[] = {-0.108f, -0.062f, 0, 0.062f, 0.112f};
  for (int i = 0; i < 5; i++) {
    float away = places[i] / 0.11f;
    // A parabola that has the height `middle` at 0 and `ends` at 0.11 to either side. With -0.088
    // and -0.052, the point at 0.062 gets about -0.077. A middle below the ends hangs like a
    // sleeping lid, one above them arches like a laughing one.
    lids.Upper[i] = lids.Lower[i] = {places[i], ends + (middle - ends) * (1 - away * away)};
  }
  lids.Lash = lash;
  lids.Wing = 0.55f;
  lids.Crease = lids.LowLash = 0;
  return lids;
}

// Goes point by point, which works because all lids have five points. At 0.42 between a crease of
// 1 and one of 0, 0.58 of it is left.
Lids Mixed(const Lids& a, const Lids& b, float t) {
  Lids mixed;
  for (int i = 0; i < 5; i++) {
    mixed.Upper[i] = Mix(a.Upper[i], b.Upper[i], t);
    mixed.Lower[i] = Mix(a.Lower[i], b.Lower[i], t);
  }
  mixed.Lash = Mix(a.Lash, b.Lash, t);
  mixed.Wing = Mix(a.Wing, b.Wing, t);
  mixed.Crease = Mix(a.Crease, b.Crease, t);
  mixed.LowLash = Mix(a.LowLash, b.LowLash, t);
  return mixed;
}

Lids OpenLids(Eyes eyes) {
  // The default lids are those of the round eye, and the other kinds are given as moves away from
  // them. The last number of a full list is the outer corner: Drooping lowers it by 0.030, Sly
  // raises it by 0.056.
  Lids lids;
  switch (eyes) {
    case Eyes::Round:
      break;
    case Eyes::Drooping:
      lids = lids.Moved({0.010f, 0.010f, -0.004f, -0.022f, -0.030f}, {0, 0, 0, -0.004f, -0.028f});
      lids.Wing = 1.15f;
      break;
    case Eyes::Sharp:
      lids = lids.Moved({-0.008f, -0.024f, -0.016f, 0.002f, 0.034f}, {0, 0.004f, 0.008f, 0.014f, 0.026f});
      lids.Lash = 1.15f;
      lids.Wing = 1.25f;
      break;
    case Eyes::Level:
      lids = lids.Moved({0.020f, -0.004f, -0.026f, -0.006f, 0.010f}, {0.008f, 0, 0.004f});
      lids.Wing = 0.7f;
      break;
    case Eyes::Sly:
      lids = lids.Moved({0, -0.046f, -0.052f, -0.008f, 0.056f}, {0, 0.006f, 0.012f, 0.018f, 0.046f});
      lids.Lash = 1.3f;
      lids.Wing = 1.3f;
      lids.Crease = 0;
      break;
  }
  return lids;
}

// Drawn for the left side and mirrored for the right one.
class EyePen {
public:
  EyePen(const Person& person, float side) : _size(person.EyeSize), _slant(person.EyeSlant), _side(side) {}

  // The order matters: size and slant work about the eye's own middle, and the side comes last. So
  // a positive slant lifts the outer corner of both eyes, by 0.01 for a slant of 0.1 at x = 0.1.
  Vec2 At(Vec2 place) const {
    place = Scale(place, _size);
    place.y += _slant * place.x;
    return {(place.x + EyeMiddle.x) * _side, place.y + EyeMiddle.y};
  }
  void DrawWhite(Drawing& to, const Lids& lids) const;
  void DrawLines(Drawing& to, const Lids& lids) const;

private:
  Vec2 _size;
  float _slant, _side;
};

void EyePen::DrawWhite(Drawing& to, const Lids& lids) const {
  // The rows are the upper lid, halfway and the lower lid. When both lids lie on one arc the white
  // has no area left, yet all its dots.
  to.AddGrid(3, 15, [&](int row, int column) {
    float t = column / 14.0f, down = row / 2.0f;
    return Dot2{At(Mix(Along(lids.Upper, t), Along(lids.Lower, t), down)),
                FacePicture::At(FacePicture::White, 0.5f, down)};
  });
}

void EyePen::DrawLines(Drawing& to, const Lids& lids) const {
  // How far the lash line reaches to its upper and its lower side, along t. Both end in 0, so the
  // wing runs out in a point.
  static const Profile above{{0, 0.004f}, {0.12f, 0.012f}, {0.42f, 0.019f}, {0.70f, 0.024f}, {0.84f, 0.019f}, {1, 0}};
  static const Profile below{{0, 0.003f}, {0.2f, 0.006f}, {0.55f, 0.008f}, {0.80f, 0.011f}, {1, 0}};
  constexpr float corner = 0.82f;  // from here on it runs out into a wing
  // Halfway between the direction in which the lid ends and a fixed one, outwards and slightly up,
  // so that the wing follows the lid without a sharp bend.
  Vec2 wing = Normalize(Normalize(lids.Upper[4] - lids.Upper[3]) + Vec2(0.62f, 0.10f)) * (0.040f * lids.Wing);
  auto lash = [&](float t) {
    // t = 0.41 is the middle of the lid, t = 0.91 the middle of the wing.
    return At(t < corner ? Along(lids.Upper, t / corner) : lids.Upper[4] + wing * ((t - corner) / (1 - corner)));
  };
  to.AddStroke(22, FacePicture::Lash, lash, [&](float t) {
    Vec2 reach(above(t) * lids.Lash, below(t) * lids.Lash);
    // The mirrored path runs the other way, so its left side is the lower one. Without the swap
    // the right eye would have its thick side below.
    return _side > 0 ? reach : Vec2(reach.y, reach.x);
  });
  for (bool isInner : {false, true}) {
    Vec2 root = Along(lids.Upper, isInner ? 0.80f : 0.90f) + Vec2(0, 0.012f * lids.Lash);
    Vec2 way = isInner ? Vec2(0.020f, 0.034f) : Vec2(0.034f, 0.020f);
    to.AddStroke(
        4, FacePicture::Lash, [&](float t) { return At(root + way * (t * lids.Wing)); },
        [&](float t) { return Vec2(1, 1) * ((1 - t) * 0.009f * lids.Wing); });
  }
  to.AddStroke(
      10, FacePicture::LowLash, [&](float t) { return At(Along(lids.Lower, 0.42f + t * 0.56f)); },
      [&](float t) {
        // Uses the half wave from 0.1 to 0.85, so the line is thickest near t = 0.53 and does not
        // shrink to nothing at its ends.
        return Vec2(1, 1) * ((0.0015f + 0.0045f * std::sin(Pi * std::min(1.0f, t * 0.75f + 0.1f))) * lids.LowLash);
      });
  // The 0.038 is added after At, so the crease keeps that distance from the lid whatever the size
  // of the eye.
  to.AddStroke(
      10, FacePicture::Crease, [&](float t) { return At(Along(lids.Upper, 0.22f + t * 0.6f) + Vec2(0, 0.038f)); },
      [&](float t) { return Vec2(1, 1) * (0.0032f * std::sin(Pi * t) * lids.Crease); });
}

// x = w·t, y = c(t² - 0.35) + lip(1 - t²)^p + waves + slant, t -1…1; in thousandths.
struct Lips {
  const char* Name;
  // A positive Corner lifts the corners and lowers the middle: 26 puts them at about 17 and -9.
  // Powers below 1 make an open mouth fuller towards its corners.
  float Width, Corner, Upper = 0, Lower = 0, UpperPower = 1, LowerPower = 1, Wave = 0, Slant = 0;
};

const Lips restingLips{"", 46, 14};
// The last one must stay last, as MakeMouth marks whatever stands there as prevailing. The names
// are those that the expressions use after "mouth_grp.".
const Lips mouthShapes[] = {{"smile", 62, 26},
                            {"laugh", 66, 24, 4, -66, 1, 0.62f},
                            {"open_smile", 50, 20, 2, -34, 1, 0.6f},
                            {"sad", 42, -16},
                            {"sad_open", 36, -20, 16, -6, 0.8f, 0.8f},
                            {"surprise", 26, 0, 26, -34, 0.5f, 0.5f},
                            {"a", 52, 6, 12, -56, 0.7f, 0.55f},
                            {"i", 56, 10, 6, -20, 0.8f, 0.7f},
                            {"u", 22, 0, 12, -18, 0.5f, 0.5f},
                            {"e", 50, 6, 10, -36, 0.7f, 0.6f},
                            {"o", 32, 0, 20, -40, 0.5f, 0.5f},
                            {"cat", 58, 14, 0, 0, 1, 1, 16},
                            {"wavy", 50, 0, 0, 0, 1, 1, -10},
                            {"angry", 50, -22, 8, -30, 0.6f, 0.9f},
                            {"pout", 40, -12},
                            {"smirk_left", 52, 18, 0, 0, 1, 1, 0, 14},
                            {"smirk_right", 52, 18, 0, 0, 1, 1, 0, -14},
                            {"shout", 70, 10, 16, -86, 0.6f, 0.5f},
                            {"small", 30, 3},
                            {"flat", 66, 0},
                            {"pointed_laugh", 44, 26, -2, -42, 1, 0.9f},
                            {"speaking", 44, 8, 12, -48, 0.65f, 0.55f}};

Drawing DrawMouth(const Lips& lips, bool hasFang) {
  auto at = [&](float t, bool isUpper) {
    // Kept from falling below 0, because a fractional power of a negative number is not a number.
    float away = t * t, inside = std::max(0.0f, 1 - away);
    float lip =
        isUpper ? lips.Upper * std::pow(inside, lips.UpperPower) : lips.Lower * std::pow(inside, lips.LowerPower);
    // Highest in the middle and at the corners, lowest halfway between them: a Wave of 16 gives 8,
    // -8 and 8.
    float wave = lips.Wave * (0.5f - std::abs(std::sin(Pi * t)));
    return Vec2(0, -0.335f) + Vec2(lips.Width * t, lips.Corner * (away - 0.35f) + lip + wave + lips.Slant * t) / 1000;
  };
  Drawing drawing;
  // The inside, between the two lips. With Upper and Lower at 0 both are the same line, and a
  // closed mouth shows nothing of it.
  drawing.AddGrid(4, 15, [&](int row, int column) {
    float t = column / 7.0f - 1, down = row / 3.0f;
    return Dot2{Mix(at(t, true), at(t, false), down), FacePicture::At(FacePicture::Mouth, (t + 1) / 2, down)};
  });
  // Depends on the person and not on the lips, so all mouths of one person have equally many dots.
  if (hasFang) {
    drawing.AddStroke(
        2, FacePicture::Light, [&](float t) { return at(0.5f, true) - Vec2(0, t * 0.030f); },
        [](float t) { return Vec2(1, 1) * (0.013f * (1 - t)); });
  }
  for (bool isUpper : {false, true}) {
    drawing.AddStroke(
        15, FacePicture::Lip, [&](float t) { return at(t * 2 - 1, isUpper); },
        [](float t) { return Vec2(1, 1) * (0.0022f + 0.0034f * std::sin(Pi * t)); });
  }
  return drawing;
}

// Heights of the inner end, the middle and the outer end.
struct Brow {
  float Heights[3];
};
constexpr Brow restingBrow{{0, 0.022f, -0.004f}}, raisedBrow{{0.034f, 0.060f, 0.028f}};

Drawing DrawBrows(const Brow& left, const Brow& right) {
  Drawing drawing;
  for (float side : {1.0f, -1.0f}) {
    const Brow& brow = side > 0 ? left : right;
    std::vector<Vec2> path{{-0.088f, brow.Heights[0]}, {0, brow.Heights[1]}, {0.092f, brow.Heights[2]}};
    drawing.AddStroke(
        12, FacePicture::Brow,
        [&](float t) {
          // Measured from the middle of the eye without the person's eye size or slant, and
          // mirrored last.
          Vec2 place = Along(path, t) + EyeMiddle + Vec2(0, 0.205f);
          return Vec2(place.x * side, place.y);
        },
        [](float t) {
          float thickness = 0.0105f * std::pow(std::max(0.0f, 1 - t), 0.55f) + 0.0015f;
          // Starts blunt, at 0.45 of the thickness, has all of it from about t = 0.07 on and thins
          // out to 0.0015 at the outer end.
          return Vec2(1, 1) * (thickness * std::min(1.0f, t * 8 + 0.45f));
        });
  }
  return drawing;
}

// Lays a drawing on the head. The shapes are the same drawing with other parameters.
FaceMesh OnFace(const std::string& name, const std::string& prefix, const Drawing& rest,
                const std::vector<std::pair<std::string, Drawing>>& shapes = {}) {
  // Shapes get their depth at the place to which a dot has moved, so at full weight they follow
  // the curve of the head instead of cutting into it.
  auto place = [&](const Dot2& dot) { return Vec3(dot.Place.x, dot.Place.y, FaceDepth(dot.Place.x, dot.Place.y)); };
  FaceMesh face{name, {}};
  for (const Dot2& dot : rest.Dots) {
    face.Mesh.Vertices.push_back(place(dot));
    face.Mesh.Uv.push_back(dot.Uv);
  }
  // Only the resting drawing gives triangles, those of the shapes are ignored.
  face.Mesh.Triangles = rest.Triangles;
  for (auto& [shapeName, drawing] : shapes) {
    engine::BlendShape shape{prefix + "." + shapeName, {}};
    for (size_t i = 0; i < rest.Dots.size(); i++) {
      Vec3 way = place(drawing.Dots[i]) - face.Mesh.Vertices[i];
      // Dots that stay are left out. A shape in which nothing moves is still added, with an empty
      // list.
      if (Length(way) > 1e-6f) shape.Moves.push_back({static_cast<uint32_t>(i), way});
    }
    face.Mesh.Shapes.push_back(std::move(shape));
  }
  return face;
}

FaceMesh MakeEyes(const Person& person) {
  EyePen left(person, 1), right(person, -1);
  // Both whites before any line: that keeps the whites together at the front of the triangles,
  // where the first part is cut off.
  auto draw = [&](const Lids& l, const Lids& r) {
    Drawing drawing;
    left.DrawWhite(drawing, l);
    right.DrawWhite(drawing, r);
    left.DrawLines(drawing, l);
    right.DrawLines(drawing, r);
    return drawing;
  };
  const Lids open = OpenLids(person.Eyes), closed = ClosedLids(-0.088f, -0.052f, 0.8f),
             smiling = ClosedLids(0.018f, -0.062f, 0.9f);
  // Drawn a second time just to count: each white has 56 triangles, so the first part ends at
  // corner 336.
  Drawing whites;
  left.DrawWhite(whites, open);
  right.DrawWhite(whites, open);
  auto both = [&](const Lids& lids) { return draw(lids, lids); };
  FaceMesh eyes = OnFace("eye_mesh", "eye_grp", both(open),
                         {{"closed", both(closed)},
                          {"smiling", both(smiling)},
                          {"wide", both(open.Moved({0, 0.022f, 0.022f, 0.022f}, {0, -0.010f, -0.010f, -0.010f}))},
                          {"sad", both(open.Moved({0.006f, 0, -0.018f, -0.036f, -0.030f}, {0, 0, 0, 0, -0.028f}))},
                          {"angry", both(open.Moved({-0.018f, -0.046f, -0.032f, -0.004f, 0.010f}, {0, 0, 0.008f}))},
                          {"wink_left", draw(smiling, open)},
                          {"wink_right", draw(open, smiling)},
                          {"half", both(Mixed(open, closed, 0.42f))},
                          {"soft", both(open.Moved({0, 0, -0.006f}, {0, 0.014f, 0.026f, 0.020f}))}});
  // A blink closes any eye but those that laugh or wink, which stay as they are.
  for (engine::BlendShape& shape : eyes.Mesh.Shapes) {
    // "eye_grp.closed" gives "closed".
    const std::string lids = shape.Name.substr(shape.Name.find('.') + 1);
    shape.Prevails = lids == "closed" || lids == "smiling" || lids.starts_with("wink");
  }
  eyes.Mesh.Parts = {static_cast<int>(whites.Triangles.size()), static_cast<int>(eyes.Mesh.Triangles.size())};
  return eyes;
}

void AddIris(Face& face, const Person& person, int side) {
  const std::string letter = side == 0 ? "L" : "R";
  const Vec2 size = person.EyeSize, middle(PivotOfEye(side).x, PivotOfEye(side).y);
  // The radii grow with the eye, the way does not. It is not mirrored either, so "to_left" moves
  // both irises to the same side.
  auto iris = [&](Vec2 radii, Vec2 way) {
    Drawing drawing;
    drawing.AddDisc(middle + way, Scale(radii, size), FacePicture::Iris, 32);
    return drawing;
  };
  constexpr Vec2 full{0.095f, 0.134f};
  face.Irises[side] = OnFace("irs_" + letter + "_mesh", "eyeirs" + letter + "_grp", iris(full, {}),
                             {{"small", iris({0.070f, 0.096f}, {})},
                              {"to_left", iris(full, {0.016f, 0})},
                              {"to_right", iris(full, {-0.016f, 0})},
                              {"down", iris(full, {0, -0.014f})}});
  // The factors change the radii alone, so the lights grow and shrink in place. Their places are
  // not mirrored: in both eyes the large one sits on the same side.
  auto lights = [&](float high, float low) {
    Drawing drawing;
    drawing.AddDisc(middle + Scale({-0.032f, 0.056f}, size), Scale(Vec2(0.031f, 0.037f) * high, size),
                    FacePicture::Light, 16, 0.25f);
    drawing.AddDisc(middle + Scale({0.036f, -0.054f}, size), Scale(Vec2(0.0145f, 0.018f) * low, size),
                    FacePicture::Light, 12);
    return drawing;
  };
  face.Lights[side] = OnFace("hig_" + letter + "_mesh", "eyehig" + letter + "_grp", lights(1, 1),
                             {{"small", lights(0.72f, 0.8f)}, {"big", lights(1.22f, 1.7f)}});
}

// Other cheeks add nothing.
void DrawMarks(Drawing& to, Cheeks cheeks, float side) {
  if (cheeks == Cheeks::Freckled) {
    for (Vec2 place : {Vec2(0.185f, -0.305f), Vec2(0.225f, -0.322f), Vec2(0.258f, -0.298f), Vec2(0.292f, -0.312f)}) {
      to.AddDisc({side * place.x, place.y}, {0.0065f, 0.0065f}, FacePicture::Nose, 6);
    }
  }
  if (cheeks == Cheeks::Marked) {
    for (float x : {0.215f, 0.275f}) {
      to.AddStroke(
          3, FacePicture::Mark, [&](float t) { return Vec2(side * (x - 0.01f * t), -0.365f + x * 0.28f - 0.055f * t); },
          [](float t) { return Vec2(1, 1) * (0.019f * (1 - t)); });
    }
  }
}

FaceMesh MakeRouge() {
  Drawing drawing;
  for (float side : BothSides) drawing.AddDisc({side * 0.265f, -0.296f}, {0.112f, 0.064f}, FacePicture::Blush, 16);
  return OnFace("rouge_mesh", "rouge", drawing);
}

FaceMesh MakeMouth(const Person& person) {
  // Marks and nose are part of the mouth's mesh. They are the same in each mouth, so no shape
  // moves them, and they must be drawn for every one to keep the dots paired.
  auto draw = [&](const Lips& lips) {
    Drawing drawing = DrawMouth(lips, person.IsImp());
    for (float side : BothSides) DrawMarks(drawing, person.Cheeks, side);
    drawing.AddStroke(
        5, FacePicture::Nose, [](float t) { return Vec2(-0.004f + t * 0.010f, -0.240f + t * 0.0025f); },
        [](float t) { return Vec2(1, 1) * (0.0040f * std::sin(Pi * (t * 0.8f + 0.1f))); });
    return drawing;
  };
  std::vector<std::pair<std::string, Drawing>> mouths;
  for (const Lips& lips : mouthShapes) mouths.emplace_back(lips.Name, draw(lips));
  FaceMesh mouth = OnFace("mouth_mesh", "mouth_grp", draw(restingLips), mouths);
  mouth.Mesh.Shapes.back().Prevails = true;  // she speaks with any mouth
  return mouth;
}

FaceMesh MakeBrows() {
  auto brows = [](const Brow& brow) { return DrawBrows(brow, brow); };
  return OnFace("eyebrow_mesh", "eyebrow_grp", brows(restingBrow),
                {{"raised", brows(raisedBrow)},
                 {"sad", brows({{0.040f, 0.026f, -0.020f}})},
                 {"angry", brows({{-0.040f, -0.004f, 0.022f}})},
                 {"soft", brows({{0.016f, 0.040f, 0.006f}})},
                 {"left_raised", DrawBrows(raisedBrow, restingBrow)},
                 {"right_raised", DrawBrows(restingBrow, raisedBrow)},
                 {"low", brows({{-0.020f, -0.002f, -0.020f}})}});
}

}  // namespace

Vec3 PivotOfEye(int side) {
  const Vec2 middle(side == 0 ? EyeMiddle.x : -EyeMiddle.x, EyeMiddle.y - 0.001f);
  // The depth is 0.25 less than that of the face there. AddIris takes only x and y from this
  // point.
  return {middle.x, middle.y, FaceDepth(middle.x, middle.y) - 0.25f};
}

Face MakeFace(const Person& person) {
  Face face{.Rouge = MakeRouge(), .Eyes = MakeEyes(person), .Mouth = MakeMouth(person), .Brows = MakeBrows()};
  // Irises and lights are filled in afterwards, one side at a time, 0 being "L".
  for (int side : {0, 1}) AddIris(face, person, side);
  return face;
}

FaceMesh MakeComicEyes() {
  Drawing drawing;
  drawing.AddGrid(6, 15, [](int row, int column) {
    Vec2 share(column / 14.0f, row / 5.0f);
    // The share itself is the place in the picture: the patch shows a whole picture of its own,
    // not an area of the face's.
    return Dot2{ComicPatch.At(share), share};
  });
  return OnFace("comic_eye_mesh", "comic", drawing);
}

FaceMesh MakeTears() {
  Drawing drawing;
  for (float side : {1.0f, -1.0f}) {
    drawing.AddGrid(5, 5, [&](int row, int column) {
      Vec2 share(column / 4.0f, row / 4.0f), place = TearsPatch.At(share);
      // Grows with the square: nothing in the first row, 0.021 in the middle one, 0.085 in the
      // last. It comes before the side, so both streams stay mirror images.
      place.x -= 0.085f * share.y * share.y;  // along the cheek, which narrows
      // Halved, so both sides read the same quarter of the picture.
      return Dot2{{place.x * side, place.y}, share / 2};
    });
  }
  return OnFace("tears_mesh", "tears", drawing);
}

}  // namespace characters
