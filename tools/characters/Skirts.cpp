/*
 * Builds the skirt of a character as rings of cloth around the waist. A Layer describes one ring
 * as numbers, OnBell gives its smooth shape, and PointOf adds pleats, notches, shade and bone
 * weights to it. Sew picks the settings for a kind of skirt, adds what lies on it and finishes
 * with the skirt itself and a petticoat, except for the kinds whose tiers or petals are the skirt.
 * The weights come from the place alone, so that layers on top of each other move together.
 */
#include "tools/characters/Skirts.h"

#include "tools/characters/Emblems.h"

namespace characters {

namespace {

enum class Edge { Round, Pointed };

// The defaults describe a plain pleated skirt; the kinds override single values. Trimmed holds
// indices into Rows, so whoever replaces Rows has to check Trimmed too.
struct Layer {
  float End;                        // height of the hem
  float Top = 0.172f, Hem = 0.53f;  // radii
  float Share = 1;                  // of that bell which it covers
  int Pleats = 7, ColumnsOfPleat = 6;
  float Depth = 0.03f;  // of the pleats
  float Scallop = 0;    // by which the hem follows them
  float Notch = 0;      // share of the length that is cut out between them
  characters::Edge Edge = Edge::Round;
  float Tuck = 0;      // by which the hem is gathered in
  float Fold = 1.12f;  // shade in the valleys
  float Phase = 0;
  characters::Tint Tint = Tint::Dress;
  std::vector<float> Rows{0, 0.14f, 0.40f, 0.78f, 0.825f, 0.90f, 1};
  std::vector<int> Trimmed{3, 5};  // rows in the colour of the trim
};

// On the smooth bell of a layer, t 0…1 from the waist.
Vec3 OnBell(const Layer& layer, float angle, float t, float above) {
  // The exponent below 1 makes the bell widen quickly under the waist: halfway down it has already
  // gained about 65% of its width. t may go beyond 1, for petals and coat tails that hang below
  // the hem; only the squeeze from front to back stops there.
  float radius = Mix(layer.Top, layer.Hem, std::pow(t, 0.62f)) + above;
  return {std::sin(angle) * radius, Mix(WaistHeight, layer.End, t),
          std::cos(angle) * radius * Mix(0.80f, 0.95f, std::min(t, 1.0f)) - 0.012f};
}

// Holds the measures of one character's skirt in _skirt. The methods that decorate or line it read
// them from there, so they have to run after the pleats are set.
class Tailor {
public:
  Tailor(Sculpture& to, const BodySkeleton& skeleton, const Character& character)
      : _to(to),
        _skeleton(skeleton),
        _skirt{.End = WaistHeight - character.SkirtLength, .Hem = 0.53f * character.SkirtWidth} {}

  void Sew(Skirt kind);

private:
  Point PointOf(const Layer& layer, float t, int column, float inside) const;
  void AddOutside(const Layer& layer);
  void AddLayer(const Layer& layer);
  void AddPetticoat(float drop);
  // A shorter one on the skirt, without folds.
  Layer Over(float share, float above) const;
  void AddStars();
  void AddFireworks();
  void AddTiers();
  void AddPetals(Edge edge, int count);
  void AddCoatTails();

  Sculpture& _to;
  const BodySkeleton& _skeleton;
  Layer _skirt;
};

// One point of a layer, from the share t of its length and its column. `inside` moves it towards
// the body, which the linings use.
Point Tailor::PointOf(const Layer& layer, float t, int column, float inside) const {
  float angle = 2 * Pi * column / (layer.Pleats * layer.ColumnsOfPleat);
  // wave is 1 on the ridge of a pleat and -1 in the valley; away runs evenly from 0 to 1 between
  // them.
  float wave = std::cos(angle * layer.Pleats + layer.Phase), away = std::acos(wave) / Pi;
  // Decides the outline of the lobes. Halfway to the valley a round one has lost about 19% of its
  // notch, a pointed one about 54%, so the first stays full for long and the second narrows almost
  // straight.
  float cut = layer.Edge == Edge::Round ? std::pow(away, 2.4f) : std::pow(away, 0.9f);
  // Pleats fade in from nothing at the waist, where the layers have to fit closely. The seventh
  // power keeps the tuck near the hem: halfway down less than 1% of it is felt.
  float above =
      layer.Depth * (layer.Notch > 0 ? 1 - 2 * cut : wave) * Smooth(0, 1, t) - layer.Tuck * std::pow(t, 7.0f) - inside;
  // The notch shortens the whole column, not just its last row: with a notch of 0.25 the hem in
  // the valley lies at 75% of the layer's length, and the rows above move up in proportion.
  Vec3 place = OnBell(layer, angle, t * layer.Share * (1 - layer.Notch * cut), above);
  place.y += layer.Scallop * wave * t * t;
  Point point{place, SkirtBones(_skeleton, place), Smooth(0.15f, 1, t)};
  // The fourth power keeps the shade narrow: midway between ridge and valley it has only a
  // sixteenth of its strength.
  float valley = std::pow(0.5f - 0.5f * wave, 4.0f);
  point.Look.Light = 0.10f - layer.Fold * Smooth(0.08f, 0.42f, t) * (0.74f + 0.26f * t) * valley;
  return point;
}

void Tailor::AddOutside(const Layer& layer) {
  auto tint = [&](int row) { return std::ranges::count(layer.Trimmed, row) > 0 ? Tint::Trim : layer.Tint; };
  _to.Grid(
      static_cast<int>(layer.Rows.size()), layer.Pleats * layer.ColumnsOfPleat, true,
      [&](int row, int column) { return PointOf(layer, layer.Rows[row], column, 0); }, tint);
}

void Tailor::AddLayer(const Layer& layer) {
  AddOutside(layer);
  auto lining = [&](int row, int column) {
    // Row 1 repeats the hem of the outside exactly, so no gap opens between cloth and lining. Row
    // 0 lies further up and inwards, by the tuck as well, to stay behind a gathered hem.
    Point point = PointOf(layer, row == 1 ? 1 : 0.72f, column, row == 1 ? 0 : 0.03f + layer.Tuck);
    point.Look = {.Light = -2, .Line = static_cast<float>(row)};
    return point;
  };
  _to.Grid(2, layer.Pleats * layer.ColumnsOfPleat, true, lining, All(layer.Tint), Sculpture::Side::In);
}

// Its lining closes the skirt from below.
void Tailor::AddPetticoat(float drop) {
  // The hem is narrower than the skirt's and follows its tuck, so the frill stays within it;
  // _skirt must therefore be final. A positive drop lets it show below the skirt, a negative one
  // ends it higher. The rows begin at 0.4 because the part above is covered.
  const Layer frill{.End = _skirt.End - drop,
                    .Hem = _skirt.Hem * 0.895f - _skirt.Tuck,
                    .Pleats = 12,
                    .ColumnsOfPleat = 3,
                    .Depth = 0.024f,
                    .Scallop = 0.016f,
                    .Fold = 0.9f,
                    .Tint = Tint::White,
                    .Rows = {0.4f, 0.7f, 1},
                    .Trimmed = {}};
  AddOutside(frill);
  auto lining = [&](int row, int column) {
    // Row 0 puts all columns on one point in the middle, which closes the opening like a lid. It
    // follows the hips alone.
    Point point = row == 0 ? Point{{0, 1.25f, 0}, On(_skeleton.Hips)}
                           : PointOf(frill, row == 2 ? 1 : 0.6f, column, row == 2 ? 0 : 0.05f);
    point.Look = {.Light = -0.6f, .Line = row == 2 ? 1.0f : 0};
    return point;
  };
  _to.Grid(3, frill.Pleats * frill.ColumnsOfPleat, true, lining, All(Tint::White), Sculpture::Side::In);
}

// It keeps the skirt's own End and is shortened by Share instead, so it runs along the same bell.
// The wider top and hem hold it clear of the cloth below.
Layer Tailor::Over(float share, float above) const {
  return {.End = _skirt.End,
          .Top = 0.182f,
          .Hem = _skirt.Hem + above,
          .Share = share,
          .Depth = 0.010f,
          .Fold = 0,
          .Tint = Tint::Second,
          .Rows = {0, 0.2f, 0.55f, 0.88f, 1},
          .Trimmed = {3}};
}

// One on each pleat, high and low in turn.
void Tailor::AddStars() {
  for (int i = 0; i < _skirt.Pleats; i++) {
    // With a phase of 0 these angles are the ridges of the pleats, and the depth added below lifts
    // each star just off the cloth there.
    float angle = 2 * Pi * i / _skirt.Pleats, t = i % 2 == 0 ? 0.70f : 0.52f;
    Vec3 place = OnBell(_skirt, angle, t, _skirt.Depth * Smooth(0, 1, t) + 0.004f);
    PlaceScope scope(_to, At(place) * Turned({0, 1, 0}, angle * engine::RadiansToDegrees) * Turned({1, 0, 0}, -22));
    _to.Add({.Outline = PlateOf(Emblem::Star).Outline,
             .Size = i % 2 == 0 ? 0.068f : 0.048f,
             .Depth = 0.005f,
             .Tint = Tint::Trim,
             .Rim = Tint::Trim,
             .Inset = 0},
            SkirtBones(_skeleton, place));
  }
}

// Bursts of sparks, printed on the pleats.
void Tailor::AddFireworks() {
  constexpr int bursts = 7, sparks = 10;
  for (int i = 0; i < bursts * sparks; i++) {
    const int burst = i / sparks;
    const float size = burst % 2 == 0 ? 0.135f : 0.09f, turn = 2 * Pi * i / sparks;
    // Each spark is a thin kite: both columns meet at its ends, and only row 1 spreads, by 0.15
    // radians to either side.
    auto shape = [&](int row, int column) {
      float reach = size * (row == 0   ? 0.25f
                            : row == 1 ? 0.82f
                                       : 1),
            way = turn + (row == 1 ? 0.30f * column - 0.15f : 0);
      // `reach` is a length. Dividing it by the height of the skirt gives a share of t, and
      // dividing by a rough radius gives an angle, so that the bursts come out about round.
      float t = (burst % 2 == 0 ? 0.62f : 0.42f) - std::cos(way) * reach / (WaistHeight - _skirt.End);
      Vec3 place = OnBell(_skirt, 2 * Pi * burst / bursts + 0.3f + std::sin(way) * reach / (0.75f * _skirt.Hem), t,
                          _skirt.Depth * Smooth(0, 1, t) + 0.004f);
      return Point{place, SkirtBones(_skeleton, place), 0, {.Light = 0.1f, .Line = 0}};
    };
    _to.Grid(3, 2, false, shape, All(burst % 2 == 0 ? Tint::Trim : Tint::Ribbon));
  }
}

void Tailor::AddTiers() {
  constexpr float shares[] = {1, 0.68f, 0.36f};
  for (int i = 0; i < 3; i++) {
    Layer tier = Over(shares[i], 0.045f * i);
    tier.Pleats = 10;
    tier.ColumnsOfPleat = 4;
    tier.Depth = 0.016f;
    // Divided by the share, the notch is equally deep on every tier: 0.07 / 0.36 is about 0.19 of
    // the shortest, again 0.07 of the bell. The trim in Rows is kept equally wide in the same way.
    tier.Notch = 0.07f / shares[i];
    tier.Fold = 0.8f;
    tier.Phase = Pi * i;
    tier.Tint = i == 1 ? Tint::Second : Tint::Dress;
    // The lower tiers begin under the one above. The middle one starts at 0.4 * 0.68 = 0.27 of the
    // bell, while the top one reaches down to 0.29 even in its notches.
    tier.Rows = {i == 2 ? 0 : 0.4f, i == 2 ? 0.35f : 0.7f, 1 - 0.05f / shares[i], 1};
    tier.Trimmed = {2};
    AddLayer(tier);
  }
}

// Two rings, each petal between two of the other.
void Tailor::AddPetals(Edge edge, int count) {
  for (bool isUpper : {false, true}) {
    Layer ring = Over(isUpper ? 0.74f : 1.04f, isUpper ? 0.06f : 0);
    ring.Pleats = count;
    ring.ColumnsOfPleat = edge == Edge::Round ? (isUpper ? 8 : 6) : 4;
    ring.Edge = edge;
    ring.Notch = isUpper ? 0.46f : 0.22f;
    ring.Depth = 0.016f;
    ring.Fold = 0.7f;
    // Half a period apart, so the ridges of the lower ring fill the notches of the upper one.
    ring.Phase = isUpper ? 0 : Pi;
    ring.Tint = isUpper ? Tint::Dress : Tint::Second;
    ring.Rows = {isUpper ? 0 : 0.3f, isUpper ? 0.2f : 0.5f, 0.62f, 0.93f, 1};
    if (!isUpper) ring.Trimmed = {};
    AddLayer(ring);
  }
}

void Tailor::AddCoatTails() {
  static const Profile length{
      {0, 0.22f}, {0.2f, 0.66f}, {0.45f, 1.10f}, {0.72f, 1.42f}, {1, 0.80f}};  // from the front to the back
  constexpr float rows[] = {0, 0.12f, 0.35f, 0.62f, 0.93f, 1};
  constexpr int columns = 12;
  for (float side : {-1.0f, 1.0f}) {
    auto shape = [&](int row, int column) {
      // Columns run backwards on the right, so that both tails are built in the same direction
      // around the body and face the same way.
      float around = (side > 0 ? column : columns - 1 - column) / (columns - 1.0f), t = rows[row] * length(around);
      // The edges drift apart on the way down: the gap in front grows from 16 to 60 degrees, and a
      // slit of 12 degrees opens behind, where both tails meet at the waist.
      Vec3 place =
          OnBell(_skirt, side * Radians(Mix(Mix(8.0f, 30.0f, rows[row]), Mix(180.0f, 174.0f, rows[row]), around)), t,
                 0.016f + 0.05f * Smooth(0, 0.7f, t));
      return Point{place, SkirtBones(_skeleton, place)};
    };
    _to.Cloth(
        std::size(rows), columns, shape, [](int row) { return row == 4 ? Tint::Trim : Tint::Coat; }, Tint::Ribbon);
  }
}

// In each case the pleats come first, since stars, fireworks and tails are laid on the skirt as it
// is set by then. The last three kinds return early: their own layers replace _skirt, and their
// petticoat is already added.
void Tailor::Sew(Skirt kind) {
  auto pleat = [&](int pleats, int columns, float depth, float scallop) {
    _skirt.Pleats = pleats;
    _skirt.ColumnsOfPleat = columns;
    _skirt.Depth = depth;
    _skirt.Scallop = scallop;
  };
  auto cover = [&](float share, int lobes, Edge edge) {
    Layer over = Over(share, 0.06f);
    over.Pleats = lobes;
    over.ColumnsOfPleat = edge == Edge::Round ? 6 : 4;
    over.Edge = edge;
    over.Notch = 0.25f;
    AddLayer(over);
  };
  switch (kind) {
    case Skirt::Scalloped:
      pleat(7, 6, 0.036f, 0.016f);
      cover(0.45f, 9, Edge::Pointed);
      break;
    case Skirt::Aproned:
      pleat(7, 6, 0.030f, -0.022f);
      cover(0.60f, 7, Edge::Round);
      break;
    case Skirt::Plain:
      pleat(12, 4, 0.020f, 0);
      break;
    case Skirt::Starry:
      pleat(8, 6, 0.028f, -0.02f);
      _skirt.Rows = {0, 0.14f, 0.40f, 0.66f, 0.92f, 1};
      _skirt.Trimmed = {4};
      AddStars();
      break;
    case Skirt::Pleated:
      pleat(14, 4, 0.016f, 0);
      _skirt.Rows = {0, 0.14f, 0.40f, 0.86f, 0.90f, 1};
      _skirt.Trimmed = {3};
      AddFireworks();
      break;
    case Skirt::CoatTails:
      pleat(10, 4, 0.020f, 0);
      AddCoatTails();
      break;
    case Skirt::Balloon:
      pleat(8, 6, 0.034f, 0);
      _skirt.Notch = 0.10f;
      _skirt.Tuck = 0.15f;
      _skirt.Rows = {0, 0.12f, 0.34f, 0.58f, 0.76f, 0.88f, 0.96f, 1};
      _skirt.Trimmed = {};
      break;
    case Skirt::Tiered:
      AddPetticoat(0.04f);
      return AddTiers();
    case Skirt::Petals:
      AddPetticoat(0.02f);
      return AddPetals(Edge::Round, 6);
    case Skirt::Jagged:
      AddPetticoat(-0.03f);
      return AddPetals(Edge::Pointed, 9);
  }
  AddLayer(_skirt);
  AddPetticoat(0.055f);
}

}  // namespace

Influence SkirtBones(const BodySkeleton& skeleton, Vec3 place) {
  constexpr int chains = 8;
  // Adding 8 keeps the number between 4 and 12, so that the cast rounds down and the remainder is
  // never negative. A place straight to the left gives 10, which is chain 2; 10.25 would mix in a
  // quarter of chain 3.
  float around = std::atan2(place.x, place.z) / (2 * Pi) * chains + chains;
  int near = static_cast<int>(around);
  auto on = [&](int chain) {
    const std::vector<int>& bones = skeleton.Skirt[chain % chains];
    // Both ranges meet in the first bone: it has taken over fully from the hips at 1.28, and the
    // second one begins at 1.26. This keeps the weights free of a jump.
    if (place.y > 1.26f) return Between(skeleton.Hips, bones[0], Smooth(1.46f, 1.28f, place.y));
    return Between(bones[0], bones[1], Smooth(1.26f, 1.02f, place.y));
  };
  return Blended(on(near), on(near + 1), around - near);
}

void AddSkirt(Sculpture& to, const BodySkeleton& skeleton, const Character& character) {
  Tailor(to, skeleton, character).Sew(character.Skirt);
}

}  // namespace characters
