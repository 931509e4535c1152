/*
 * Draws the front of a face into a small picture by filling the triangles of its meshes in
 * software. PaintBattleFace sets the order of the meshes, which alone decides what covers what,
 * since depth is dropped. FaceRaster bends each mesh to the expression, blends its triangles into
 * a buffer finer than the picture, and averages that at the end. PlaceInBattleFace uses the same
 * projection as the drawing, so points of the head meet their own pixels.
 */
#include "tools/characters/paint/BattleFace.h"

#include "tools/characters/head/Expressions.h"

namespace characters {

namespace {

// Covers x from -0.48 to 0.48 and y from 0.22 down to -0.50. 256 / 0.96 and 192 / 0.72 are equal,
// which keeps the pixels square; change sizes and patch together.
constexpr FacePatch BattlePatch{{-0.48f, 0.22f}, {0.96f, 0.72f}};
constexpr int BattleWidth = 256, BattleHeight = 192;
constexpr int Fineness = 2;   // samples along the side of a pixel
constexpr int SkullRows = 6;  // at the top, behind the fringe

// Drops the depth and turns y over: a y of 0.22 gives 0 and -0.14 gives 0.5. Places outside the
// patch give shares outside 0…1.
Vec2 ShareOfPatch(Vec3 place) {
  return {(place.x - BattlePatch.TopLeft.x) / BattlePatch.Size.x,
          (BattlePatch.TopLeft.y - place.y) / BattlePatch.Size.y};
}

float Crossed(Vec2 a, Vec2 b) { return a.x * b.y - a.y * b.x; }

// Draws triangles as the renderer does, with irises that never leave the white of the eye.
class FaceRaster {
public:
  enum class Layer { Plain, White, Iris };

  // The paints must be declared before the samples, because members are set up in that order and
  // the skin colour is read from them.
  explicit FaceRaster(content::Picture paints)
      : _paints(std::move(paints)), _samples(Columns * Rows, {PaintOf(FacePicture::Skin)}) {}

  void Draw(const engine::MeshData& mesh, const Weights& weights, Layer layer, int part = 0);
  content::Picture Finish() const;

private:
  static constexpr int Columns = BattleWidth * Fineness, Rows = BattleHeight * Fineness;
  struct Sample {
    Vec3 Color;
    bool IsEye = false;
  };

  Vec3 PaintOf(const Area& area) const { return InkAt(_paints, FacePicture::At(area, 0.5f, 0.5f)).Color; }
  void DrawTriangle(const Vec2 (&corners)[3], const Vec2 (&uv)[3], Layer layer);

  content::Picture _paints;
  std::vector<Sample> _samples;
};

// Parts holds the end of each part among the triangle indices, so with ends 30 and 48 part 1 runs
// from 30 to 47. A mesh without parts can only be drawn as part 0.
void FaceRaster::Draw(const engine::MeshData& mesh, const Weights& weights, Layer layer, int part) {
  std::vector<Vec3> places = mesh.Vertices;
  for (const engine::BlendShape& shape : mesh.Shapes) {
    // Shapes add up on the resting places, and a weight of 100 moves a vertex the whole way.
    for (auto& move : shape.Moves) places[move.Vertex] += move.Way * (WeightOf(weights, shape.Name) / 100);
  }
  const size_t end = mesh.Parts.empty() ? mesh.Triangles.size() : mesh.Parts[part];
  for (size_t i = part == 0 ? 0 : mesh.Parts[part - 1]; i < end; i += 3) {
    Vec2 corners[3], uv[3];
    for (int k = 0; k < 3; k++) {
      corners[k] = Scale(ShareOfPatch(places[mesh.Triangles[i + k]]), {Columns, Rows});
      uv[k] = mesh.Uv[mesh.Triangles[i + k]];
    }
    DrawTriangle(corners, uv, layer);
  }
}

void FaceRaster::DrawTriangle(const Vec2 (&corners)[3], const Vec2 (&uv)[3], Layer layer) {
  const auto& [a, b, c] = corners;
  const float area = Crossed(b - a, c - a);
  // A triangle seen edge-on covers nothing and would make the shares below divide by almost zero.
  if (std::abs(area) < 1e-6f) return;
  const auto [left, right] = std::minmax({a.x, b.x, c.x});
  const auto [top, bottom] = std::minmax({a.y, b.y, c.y});
  for (int y = std::max(0, static_cast<int>(top)); y < std::min<float>(bottom, Rows); y++) {
    for (int x = std::max(0, static_cast<int>(left)); x < std::min<float>(right, Columns); x++) {
      const Vec2 place = Vec2(x + 0.5f, y + 0.5f) - a;
      // Dividing by the signed area gives the same shares for either winding, so triangles facing
      // away are drawn too.
      const float toB = Crossed(place, c - a) / area, toC = Crossed(b - a, place) / area;
      Sample& sample = _samples[y * Columns + x];
      // An iris is kept only where a white was drawn before it.
      if (toB < 0 || toC < 0 || toB + toC > 1 || (layer == Layer::Iris && !sample.IsEye)) continue;
      const Ink ink = InkAt(_paints, uv[0] + (uv[1] - uv[0]) * toB + (uv[2] - uv[0]) * toC);
      // Once marked as eye a sample stays so, whatever is painted over it.
      sample = {Mix(sample.Color, ink.Color, ink.Alpha), sample.IsEye || layer == Layer::White};
    }
  }
}

content::Picture FaceRaster::Finish() const {
  content::Picture picture(BattleWidth, BattleHeight);
  for (int y = 0; y < BattleHeight; y++) {
    for (int x = 0; x < BattleWidth; x++) {
      Vec3 sum;
      for (int i = 0; i < Fineness * Fineness; i++) {
        // The four samples of a pixel: i = 3 is the second row and second column.
        sum += _samples[(y * Fineness + i / Fineness) * Columns + x * Fineness + i % Fineness].Color;
      }
      Set(picture, x, y, {y < SkullRows ? PaintOf(FacePicture::Skull) : sum / (Fineness * Fineness)});
    }
  }
  return picture;
}

}  // namespace

content::Picture PaintBattleFace(const Person& person, Look look) {
  using enum FaceRaster::Layer;
  // Indexed by the value of Look, so a new look needs its entry in the same place.
  const std::string expressions[] = {person.Expression, "brave", "shout", "drowsy"};  // by look
  const Weights& weights = WeightsOf(expressions[static_cast<int>(look)]);
  const Face face = MakeFace(person);
  content::Picture paints = PaintFace(person, look);
  // The full face shows half of its rouge until she blushes.
  for (int y = 0; y < FacePicture::Blush.Height; y++) {
    for (int x = 0; x < FacePicture::Blush.Width; x++)
      paints.At(FacePicture::Blush.X + x, FacePicture::Blush.Y + y)[3] /= 2;
  }
  // The raster takes the paints over, so the rouge has to be halved before this.
  FaceRaster raster(std::move(paints));
  // Rouge lies lowest. The whites must come before the irises they bound, and part 1 of the eyes
  // after them to cover their edges.
  raster.Draw(face.Rouge.Mesh, weights, Plain);
  raster.Draw(face.Eyes.Mesh, weights, White);
  for (int side : {0, 1}) {
    raster.Draw(face.Irises[side].Mesh, weights, Iris);
    if (look != Look::Ex) raster.Draw(face.Lights[side].Mesh, weights, Iris);
  }
  raster.Draw(face.Eyes.Mesh, weights, Plain, 1);
  raster.Draw(face.Mouth.Mesh, weights, Plain);
  raster.Draw(face.Brows.Mesh, weights, Plain);
  return raster.Finish();
}

Vec2 PlaceInBattleFace(const Point& point) {
  if (point.Tint == Tint::Hair) return {0.5f, 0};
  const Vec2 share = ShareOfPatch(point.Place);
  // The limit of 7 / 192 is the border between the first two rows below the skull colour, so a
  // smooth reading there does not mix that colour into the skin.
  return {share.x, std::max(share.y, (SkullRows + 1.0f) / BattleHeight)};
}

}  // namespace characters
