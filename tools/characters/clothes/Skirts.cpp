/*
 * Builds the skirt of a costume from rings and patches of points on one bell that widens from the
 * waist to the hem. AddSkirt lets Sew shape the layers, linings and petticoat, then AddPrint lays
 * the pattern on top. Both share one layer, _skirt: Sew changes it to suit the kind, and the
 * helpers for covers, petticoat and print read it, so Sew has to come first. Angle 0 is the front
 * and t runs downwards from the waist. Apart from the shorts, layers and prints take their weights
 * from SkirtBones, so that cloth lying on cloth swings with it.
 */
#include "tools/characters/clothes/Skirts.h"

#include "tools/characters/shaping/Emblems.h"

namespace characters {

namespace {

// Chooses the power that shapes a lobe. Halfway from tip to valley, Round has made 0.19 of the cut
// and Pointed 0.54, so one stays broad and the other runs almost straight.
enum class Edge { Round, Pointed };

// One ring of cloth around the body. Rows are shares of the layer's own length, but Share is taken
// of the bell: row 0.5 with Share 0.36 lies at 0.18 of the way to End. Trimmed holds indices into
// Rows, so code that replaces Rows has to check Trimmed too.
struct Layer {
  float End;                        // height of the hem
  float Top = 0.172f, Hem = 0.53f;  // radii
  float Share = 1;                  // of that bell which it covers
  // Their product is the number of columns around. Layers with a Notch use an even ColumnsOfPleat,
  // which puts a column on the tip and on the deepest cut of a lobe.
  int Pleats = 7, ColumnsOfPleat = 6;
  float Depth = 0.03f;  // of the pleats
  float Scallop = 0;    // by which the hem follows them
  float Notch = 0;      // share of the length that is cut out between them
  characters::Edge Edge = Edge::Round;
  float Tuck = 0;      // by which the hem is gathered in
  float Fold = 1.12f;  // shade in the valleys
  float Phase = 0;
  float Dip = 0;  // share by which it is shorter in front than behind
  characters::Tint Tint = Tint::Dress;
  std::vector<float> Rows{0, 0.14f, 0.40f, 0.78f, 0.825f, 0.90f, 1};
  std::vector<int> Trimmed{3, 5};  // rows in the colour of the trim
  bool IsOnHips = false;           // it does not swing
};

// On the smooth bell of a layer, t 0…1 from the waist.
Vec3 OnBell(const Layer& layer, float angle, float t, float above) {
  // The power below 1 makes the bell flare early: at t 0.5 it has gained 0.65 of its width. Coat
  // tails go past t 1, where the min below holds the ratio of depth to width at 0.95.
  float radius = Mix(layer.Top, layer.Hem, std::pow(t, 0.62f)) + above;
  return {std::sin(angle) * radius, Mix(WaistHeight, layer.End, t),
          std::cos(angle) * radius * Mix(0.80f, 0.95f, std::min(t, 1.0f)) - 0.012f};
}

// What its dip leaves of its length.
float ShareAt(const Layer& layer, float angle) { return 1 - layer.Dip * std::pow(0.5f + 0.5f * std::cos(angle), 2.2f); }

// Sews one skirt. It keeps references to the sculpture and the skeleton, so both have to outlive
// it.
class Tailor {
public:
  Tailor(Sculpture& to, const BodySkeleton& skeleton, const Costume& costume)
      : _to(to),
        _skeleton(skeleton),
        _skirt{.End = WaistHeight - costume.SkirtLength, .Hem = 0.53f * costume.SkirtWidth} {}

  void Sew(Skirt kind);
  void AddPrint(Print print, Emblem emblem);

private:
  Point PointOf(const Layer& layer, float t, int column, float inside) const;
  void AddOutside(const Layer& layer);
  // Its lining begins at that share of it.
  void AddLayer(const Layer& layer, float lined = 0.72f);
  void AddPetticoat(float drop);
  // A shorter one on the skirt, without folds.
  Layer Over(float share, float above) const;
  // Just above the pleats, t 0…1 from the waist.
  Point OnSkirt(float angle, float t) const;
  void AddEmblems(Emblem emblem);
  void AddDots();
  void AddChecks();
  void AddFireworks();
  void AddTiers();
  void AddPetals(Edge edge, int count);
  void AddCoatTails();
  void AddOpenRobe();
  void AddTrain();
  void AddTutu();
  void AddShorts();

  Sculpture& _to;
  const BodySkeleton& _skeleton;
  // AddPetticoat and Over take their measures from it and OnSkirt its surface, so a change here
  // moves them all.
  Layer _skirt;
};

// Lays the pleats around the bell as a cosine. wave is 1 on a ridge and -1 in a valley; away makes
// of it an even path from 0 to 1, which the power then shapes into the cut. Pleats has to be
// whole, or the ring would not meet itself after a turn.
Point Tailor::PointOf(const Layer& layer, float t, int column, float inside) const {
  float angle = 2 * Pi * column / (layer.Pleats * layer.ColumnsOfPleat);
  float wave = std::cos(angle * layer.Pleats + layer.Phase), away = std::acos(wave) / Pi;
  float cut = layer.Edge == Edge::Round ? std::pow(away, 2.4f) : std::pow(away, 0.9f);
  // Pleats fade out towards the waist, where the layers lie close. The seventh power holds the
  // Tuck back until the hem: at t 0.72 just a tenth of it acts.
  float above =
      layer.Depth * (layer.Notch > 0 ? 1 - 2 * cut : wave) * Smooth(0, 1, t) - layer.Tuck * std::pow(t, 7.0f) - inside;
  // The cut shortens the whole column, not just its last row, so the rows above bend along with
  // the hem. With Notch 0.25 a valley ends at 0.75 of the ridge's length.
  Vec3 place = OnBell(layer, angle, t * layer.Share * (1 - layer.Notch * cut) * ShareAt(layer, angle), above);
  // Positive Scallop lifts the ridges, negative lets them hang lower; t squared keeps the waist
  // level.
  place.y += layer.Scallop * wave * t * t;
  Point point{place, layer.IsOnHips ? On(_skeleton.Hips) : SkirtBones(_skeleton, place),
              layer.IsOnHips ? 0 : Smooth(0.15f, 1, t)};
  // The fourth power keeps the shade narrow: midway between ridge and valley it is 0.06. At the
  // hem, with Fold 1.12, Light goes from 0.10 on the ridge to -1.02 in the valley.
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

void Tailor::AddLayer(const Layer& layer, float lined) {
  AddOutside(layer);
  // Row 1 repeats the hem by the same PointOf call, so cloth and lining meet without a gap. Row 0
  // adds the Tuck because the cloth up there is hardly gathered yet, while the hem has moved in by
  // all of it.
  auto lining = [&](int row, int column) {
    Point point = PointOf(layer, row == 1 ? 1 : lined, column, row == 1 ? 0 : 0.03f + layer.Tuck);
    point.Look = {.Light = -2, .Line = static_cast<float>(row)};
    return point;
  };
  _to.Grid(2, layer.Pleats * layer.ColumnsOfPleat, true, lining, All(layer.Tint), Sculpture::Side::In);
}

// Its lining closes the skirt from below.
void Tailor::AddPetticoat(float drop) {
  // Measured from _skirt as it stands at the time of the call. Positive drop lets the frill hang
  // below the hem, negative keeps it above. A hem of 0.53 gives the frill 0.474.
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
  // Row 0 puts all its columns on one point between the hips, which closes the cone; row 2 repeats
  // the hem of the frill.
  auto lining = [&](int row, int column) {
    Point point = row == 0 ? Point{{0, 1.25f, 0}, On(_skeleton.Hips)}
                           : PointOf(frill, row == 2 ? 1 : 0.6f, column, row == 2 ? 0 : 0.05f);
    point.Look = {.Light = -0.6f, .Line = row == 2 ? 1.0f : 0};
    return point;
  };
  _to.Grid(3, frill.Pleats * frill.ColumnsOfPleat, true, lining, All(Tint::White), Sculpture::Side::In);
}

// Keeps the End of the skirt, so that share alone decides where the layer stops on the bell.
// Callers replace lobes, rows and colours as they need.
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

// Uses the full Depth instead of the wave, so a print rests at the height of the ridges and
// bridges the valleys. Scaling t by the dip keeps a print at the same share of the length in front
// and behind.
Point Tailor::OnSkirt(float angle, float t) const {
  const Vec3 place = OnBell(_skirt, angle, t * ShareAt(_skirt, angle), _skirt.Depth * Smooth(0, 1, t) + 0.004f);
  return {place, SkirtBones(_skeleton, place), 0, {.Light = 0.1f, .Line = 0}};
}

// One on each pleat, high and low in turn.
void Tailor::AddEmblems(Emblem emblem) {
  // Tilts the emblems to lie on the flare. The 0.7 matches the steepness of the bell's curve at
  // the lower ones: 0.62 * 0.72^-0.38 is about 0.70.
  const float length = WaistHeight - _skirt.End, slope = std::atan(0.7f * (_skirt.Hem - _skirt.Top) / length);
  for (int i = 0; i < _skirt.Pleats; i++) {
    const float angle = 2 * Pi * i / _skirt.Pleats;
    const Point point = OnSkirt(angle, i % 2 == 0 ? 0.72f : 0.54f);
    AddFlatEmblem(_to, Facing(point.Place, Outwards(angle) + Vec3(0, std::tan(slope), 0)),
                  {emblem, i % 2 == 0 ? 0.068f : 0.048f}, Tint::Trim, point.Bones);
  }
}

void Tailor::AddDots() {
  constexpr int around = 11, corners = 7;
  constexpr float radius = 0.036f;
  for (int i = 0; i < 3 * around; i++) {
    // i / around is a whole-number division: it gives rows at t 0.30, 0.51 and 0.72, each shifted
    // by half a step against the one before.
    const float t = 0.3f + 0.21f * (i / around), angle = 2 * Pi * (i + 0.5f * (i / around)) / around;
    const float girth = Length(Scale(OnSkirt(angle, t).Place, {1, 0, 1}));
    // Row 0 has no radius, so the dot is a fan around its centre. Corners are set out as lengths
    // and then divided by the girth at that height; otherwise dots near the hem would come out
    // wider than those above.
    auto shape = [&](int row, int column) {
      const Vec3 way = Outwards(2 * Pi * column / corners) * (row * radius);
      return OnSkirt(angle + way.x / girth, t - way.z / (1.1f * (WaistHeight - _skirt.End)));
    };
    _to.Grid(2, corners, true, shape, All(Tint::Trim), Sculpture::Side::AsGiven);
  }
}

// Stripes down the pleats; those across are rows of the skirt.
void Tailor::AddChecks() {
  for (int i = 0; i < _skirt.Pleats; i++) {
    // Uses the skirt's own rows, so the stripe bends at the same heights as the cloth. It is 0.14
    // of a pleat wide, with 7 pleats 7.2 degrees.
    auto shape = [&](int row, int column) {
      return OnSkirt(2 * Pi * (i + 0.07f - 0.14f * column) / _skirt.Pleats, _skirt.Rows[row]);
    };
    _to.Grid(static_cast<int>(_skirt.Rows.size()), 2, false, shape, All(Tint::Trim));
  }
}

// Bursts of sparks, printed on the pleats.
void Tailor::AddFireworks() {
  constexpr int bursts = 7, sparks = 10;
  for (int i = 0; i < bursts * sparks; i++) {
    const int burst = i / sparks;
    const float size = burst % 2 == 0 ? 0.135f : 0.09f, turn = 2 * Pi * i / sparks;
    // A spark is pointed at both ends, as rows 0 and 2 put both columns on one place. Row 1
    // spreads them by 0.30 radians, for a large burst 0.82 * 0.135 * 0.30, or about 0.033.
    auto shape = [&](int row, int column) {
      float reach = size * (row == 0   ? 0.25f
                            : row == 1 ? 0.82f
                                       : 1),
            way = turn + (row == 1 ? 0.30f * column - 0.15f : 0);
      float t = (burst % 2 == 0 ? 0.62f : 0.42f) - std::cos(way) * reach / (WaistHeight - _skirt.End);
      return OnSkirt(2 * Pi * burst / bursts + 0.3f + std::sin(way) * reach / (0.75f * _skirt.Hem), t);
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
    // Dividing by the share makes the cuts equally deep on tiers of different length: 0.07 / 0.36
    // is 0.194 of the top tier, which is 0.07 of the bell again. The trimmed row does the same
    // with 0.05.
    tier.Notch = 0.07f / shares[i];
    tier.Fold = 0.8f;
    tier.Phase = Pi * i;
    tier.Tint = i == 1 ? Tint::Second : Tint::Dress;
    // Lower tiers start hidden under the next one. The middle tier begins at 0.4 * 0.68 = 0.27 of
    // the bell, and the top one still reaches 0.29 in its deepest cuts.
    tier.Rows = {i == 2 ? 0 : 0.4f, i == 2 ? 0.35f : 0.7f, 1 - 0.05f / shares[i], 1};
    tier.Trimmed = {2};
    AddLayer(tier);
  }
}

// Two rings, each petal between two of the other.
void Tailor::AddPetals(Edge edge, int count) {
  for (bool isUpper : {false, true}) {
    // The upper petals end at 0.74 of the bell and their cuts at 0.74 * 0.54 = 0.40. The lower
    // ring starts at 0.31, so it fills those cuts.
    Layer ring = Over(isUpper ? 0.74f : 1.04f, isUpper ? 0.06f : 0);
    ring.Pleats = count;
    ring.ColumnsOfPleat = edge == Edge::Round ? (isUpper ? 8 : 6) : 4;
    ring.Edge = edge;
    ring.Notch = isUpper ? 0.46f : 0.22f;
    ring.Depth = 0.016f;
    ring.Fold = 0.7f;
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
    // Columns are counted backwards on one side, so that both tails run through rising angles and
    // do not come out turned over. t passes 1 where the profile does, which lets the tails hang
    // below the skirt.
    auto shape = [&](int row, int column) {
      float around = (side > 0 ? column : columns - 1 - column) / (columns - 1.0f), t = rows[row] * length(around);
      // At the waist the tails span 8 to 180 degrees and meet behind. At their ends they span 30
      // to 174, which leaves a slit of 12 degrees behind and an opening of 60 in front.
      Vec3 place =
          OnBell(_skirt, side * Radians(Mix(Mix(8.0f, 30.0f, rows[row]), Mix(180.0f, 174.0f, rows[row]), around)), t,
                 0.016f + 0.05f * Smooth(0, 0.7f, t));
      return Point{place, SkirtBones(_skeleton, place)};
    };
    _to.Cloth(
        std::size(rows), columns, shape, [](int row) { return row == 4 ? Tint::Trim : Tint::Coat; }, Tint::Ribbon);
  }
}

// Over the skirt, and open in front.
void Tailor::AddOpenRobe() {
  constexpr float rows[] = {0, 0.10f, 0.30f, 0.58f, 0.92f, 1};
  // Eight folds of three columns and one more, so that both front edges fall on a valley.
  constexpr int columns = 25;
  auto shape = [&](int row, int column) {
    // The opening reaches 6 degrees to either side at the waist and 50 at the hem.
    const float around = column / (columns - 1.0f), gap = Radians(6 + 44 * std::sqrt(rows[row]));
    const float t =
        rows[row] * (0.70f + 0.20f * Smooth(0.5f, 0.3f, std::abs(around - 0.5f))) * (column % 3 == 0 ? 0.95f : 1);
    const Vec3 place = OnBell(_skirt, Mix(gap, 2 * Pi - gap, around), t,
                              0.016f + (column % 3 == 0 ? 0.045f : 0.075f) * Smooth(0, 0.5f, t));
    return Point{place, SkirtBones(_skeleton, place), 0, {.Light = column % 3 == 0 ? -0.7f * rows[row] : 0.1f}};
  };
  _to.Cloth(
      std::size(rows), columns, shape, [](int row) { return row == 4 ? Tint::Trim : Tint::Coat; }, Tint::Ribbon);
}

// Short in front and long behind, over a short one.
void Tailor::AddTrain() {
  Layer train = _skirt;
  train.Top = 0.182f;
  train.Hem *= 1.28f;
  train.Pleats = 9;
  train.ColumnsOfPleat = 4;
  // Leaves 0.34 of the length in front, about 0.86 at the sides and all of it behind.
  train.Dip = 0.66f;
  train.Scallop = -0.02f;
  train.Rows = {0, 0.10f, 0.32f, 0.62f, 0.93f, 1};
  train.Trimmed = {4};
  // The short front shows the inside of the back, so the lining begins much higher than usual.
  AddLayer(train, 0.3f);
  // AddPetticoat reads _skirt, so the short skirt has to stand there while the frill is sewn. This
  // replaces the whole layer: fields not named return to their defaults and keep nothing of the
  // old values.
  _skirt = {.End = WaistHeight - ShortSkirtLength,
            .Hem = 0.43f,
            .Pleats = 10,
            .ColumnsOfPleat = 4,
            .Depth = 0.02f,
            .Tint = Tint::Second,
            .Rows = {0.2f, 0.5f, 0.9f, 1},
            .Trimmed = {}};
  AddOutside(_skirt);
  AddPetticoat(0.04f);
  _skirt = train;  // which takes the print
}

// Two stiff rings over a skirt of tulle.
void Tailor::AddTutu() {
  for (int i = 0; i < 2; i++) {
    AddLayer({.End = WaistHeight - 0.44f + 0.17f * i,
              .Top = 0.182f,
              .Hem = _skirt.Hem * (1.22f - 0.14f * i),
              .Pleats = 11,
              .ColumnsOfPleat = 4,
              .Depth = 0.014f,
              .Notch = 0.16f,
              .Edge = i == 0 ? Edge::Round : Edge::Pointed,
              .Fold = 0.8f,
              .Phase = Pi * i,
              .Tint = i == 0 ? Tint::Second : Tint::Dress,
              .Rows = {i == 0 ? 0.3f : 0, 0.35f + 0.2f * (1 - i), 0.86f, 1},
              .Trimmed = {2}});
  }
  AddPetticoat(0);
}

void Tailor::AddShorts() {
  // Has to be read before AddOutside: it marks where the new points begin, so that the loop below
  // leaves the body's points alone.
  const size_t hips = _to.Points().size();
  AddOutside({.End = 1.14f,
              .Hem = 0.29f,
              .Pleats = 4,
              .ColumnsOfPleat = 4,
              .Depth = 0,
              .Fold = 0,
              .Rows = {0, 0.15f, 0.5f, 1},
              .Trimmed = {},
              .IsOnHips = true});
  const float length = 1.3f - _skirt.End;
  // The same measure as in the legs below, 0 at height 1.3 and 1 at the hem, so that both pieces
  // agree where they overlap.
  for (Point& point : _to.PointsFrom(hips)) point.Tip = std::max(0.0f, (1.3f - point.Place.y) / length);
  // Rows 0.84 and 0.85 lie close together to make the step of the cuff. The last row turns back up
  // with a small radius and closes the leg.
  const std::vector<float> rows{0, 0.3f, 0.84f, 0.85f, 1, 0.98f};
  const std::vector<float> radii{0.14f, 0.172f, 0.178f, 0.19f, 0.19f, 0.06f};
  for (const BodySkeleton::Limbs& limbs : _skeleton.Sides) {
    auto shape = [&](int row, int column) {
      const Vec3 out = Outwards(2 * Pi * column / 14),
                 middle{limbs.Side * Mix(0.105f, 0.165f, rows[row]), 1.3f - length * rows[row], -0.01f};
      return Point{middle + Scale(out, {0.9f, 0, 1.12f}) * radii[row],
                   Between(_skeleton.Hips, limbs.Thigh, rows[row] * 2.5f), rows[row]};
    };
    _to.Grid(static_cast<int>(rows.size()), 14, true, shape,
             [](int row) { return row < 2 ? Tint::Dress : Tint::Trim; });
  }
}

void Tailor::AddPrint(Print print, Emblem emblem) {
  switch (print) {
    case Print::Emblems:
    case Print::Stars:
      return AddEmblems(print == Print::Stars ? Emblem::Star : emblem);
    case Print::Fireworks:
      return AddFireworks();
    case Print::Dots:
      return AddDots();
    case Print::Checks:
      return AddChecks();
    case Print::None:
      return;
  }
}

// Kinds that break share the ending, which sews _skirt and a petticoat. Kinds that return have
// sewn their own layers, so a new kind has to choose one of the two ways.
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
    case Skirt::Wavy:
      pleat(8, 6, 0.028f, -0.02f);
      _skirt.Rows = {0, 0.14f, 0.40f, 0.66f, 0.92f, 1};
      _skirt.Trimmed = {4};
      break;
    case Skirt::Pleated:
      pleat(14, 4, 0.016f, 0);
      _skirt.Rows = {0, 0.14f, 0.40f, 0.86f, 0.90f, 1};
      _skirt.Trimmed = {3};
      break;
    case Skirt::CoatTails:
      pleat(10, 4, 0.020f, 0);
      AddCoatTails();
      break;
    case Skirt::Balloon:
      pleat(8, 6, 0.034f, 0);
      // The Tuck draws the hem in by 0.06 at row 0.88, 0.11 at 0.96 and 0.15 at 1, so the rows
      // crowd there to round the curve.
      _skirt.Notch = 0.10f;
      _skirt.Tuck = 0.15f;
      _skirt.Rows = {0, 0.12f, 0.34f, 0.58f, 0.76f, 0.88f, 0.96f, 1};
      _skirt.Trimmed = {};
      break;
    case Skirt::Simple:
      pleat(12, 4, 0.010f, 0);
      _skirt.Rows = {0, 0.14f, 0.40f, 0.64f, 0.86f, 0.89f, 1};
      _skirt.Trimmed = {4};
      AddLayer(_skirt);
      return AddPetticoat(-0.04f);
    case Skirt::Gown:
      pleat(9, 4, 0.024f, -0.02f);
      _skirt.Rows = {0, 0.10f, 0.32f, 0.62f, 0.93f, 1};
      _skirt.Trimmed = {4};
      AddOpenRobe();
      break;
    case Skirt::Train:
      return AddTrain();
    case Skirt::Tutu:
      return AddTutu();
    case Skirt::Shorts:
      return AddShorts();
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
  // Adding the 8 chains keeps the number between 4 and 12, so the cast rounds down. A place
  // straight towards +x gives 10, chain 2; one right behind gives 4 or 12, which are both chain 4.
  float around = std::atan2(place.x, place.z) / (2 * Pi) * chains + chains;
  int near = static_cast<int>(around);
  auto on = [&](int chain) {
    const std::vector<int>& bones = skeleton.Skirt[chain % chains];
    // Both branches give bones[0] alone at 1.26, so the weights do not jump there; move one limit
    // and the other has to follow.
    if (place.y > 1.26f) return Between(skeleton.Hips, bones[0], Smooth(1.46f, 1.28f, place.y));
    return Between(bones[0], bones[1], Smooth(1.26f, 1.02f, place.y));
  };
  return Blended(on(near), on(near + 1), around - near);
}

void AddSkirt(Sculpture& to, const BodySkeleton& skeleton, const Costume& costume) {
  Tailor tailor(to, skeleton, costume);
  tailor.Sew(costume.Skirt);
  tailor.AddPrint(costume.Print, costume.Emblem);
}

}  // namespace characters
