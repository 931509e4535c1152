/*
 * Paints the faces of a creature from distances to simple shapes. PaintMoods makes a picture for
 * each mood and asks ColorOfFace for the colour of a place; that lays cheeks, eyes and mouth over
 * a background, and later layers cover earlier ones. The eyes are worked out in units of their own
 * radius, so their softness is divided by it to look the same as elsewhere.
 */
#include "tools/characters/creatures/DrawnFaces.h"

#include "tools/characters/paint/Painting.h"

namespace characters {

namespace {

enum class Mood { Open, Happy, Sleepy, Starry, Dizzy };

constexpr Vec3 Milk{1, 1, 1}, Night{0.27f, 0.18f, 0.31f};

// Distances are below 0 inside a shape.
void Cover(Vec3& color, Vec3 paint, float distance, float soft = 0.008f) {
  // At distance 0 the paint covers half. With a soft of 0.008 it is full from -0.008 inwards and
  // gone from 0.008 outwards, which smooths the edge.
  color = Mix(color, paint, Smooth(soft, -soft, distance));
}

// `at` in radii of the eye.
void PaintOpenEye(Vec3& color, Vec2 at, Vec3 iris, Mood mood, float soft) {
  Vec3 eye = Mix(Vec3(0.82f, 0.8f, 0.93f), Milk, Smooth(0.8f, 0.4f, at.y));
  Cover(eye, Mix(Mix(iris, Milk, 0.5f), iris * 0.6f, Smooth(-0.7f, 0.5f, at.y)), Length(at) - 0.76f, soft);
  Cover(eye, iris * 0.45f, std::abs(Length(at) - 0.74f) - 0.035f, soft);
  Cover(eye, Night, Length(at - Vec2(0, 0.04f)) - 0.38f, soft);
  if (mood == Mood::Starry)
    Cover(eye, Rgb(0xFFF0A0), std::sqrt(std::abs(at.x)) + std::sqrt(std::abs(at.y)) - 0.88f, soft);
  Cover(eye, Milk, std::min(Length(at - Vec2(-0.3f, 0.36f)) - 0.22f, Length(at - Vec2(0.34f, -0.36f)) - 0.1f), soft);
  // A lid of -1 cannot win the max, as Length(at) - 1 is never below it, so the eye stays round
  // unless it is sleepy. The dark shape reaches 0.14 above the lid and so draws its line.
  const float lid = mood == Mood::Sleepy ? at.y - 0.05f - 0.1f * at.x * at.x : -1, edge = std::max(Length(at) - 1, lid);
  Cover(color, Night, std::max(Length(at - Vec2(0, 0.06f)) - 1.09f, lid - 0.14f), soft);
  Cover(color, eye, edge, soft);
}

void PaintEye(Vec3& color, Vec2 at, Vec3 iris, Mood mood, float soft) {
  static const std::vector<Vec2> arch{{-0.85f, -0.2f}, {-0.6f, 0.16f}, {-0.25f, 0.36f},
                                      {0.25f, 0.36f},  {0.6f, 0.16f},  {0.85f, -0.2f}};
  static const std::vector<Vec2> spiral = Spiral(0.88f);
  // The dark rim of an open eye ends at 0.06 + 1.09 = 1.15, so this does not cut it off.
  if (Length(at) > 1.3f) return;
  if (mood == Mood::Happy) return Cover(color, Night, FromLine(at, arch) - 0.11f, soft);
  if (mood == Mood::Dizzy) return Cover(color, Night, FromLine(at, spiral) - 0.07f, soft);
  PaintOpenEye(color, at, iris, mood, soft);
}

Vec3 ColorOfFace(const DrawnFace& face, Vec2 at, Mood mood) {
  Vec3 color = Mix(Rgb(face.Bottom), Rgb(face.Top), Smooth(-0.9f, 0.5f, at.y));
  Cover(color, Rgb(0xFF9CB4), Length(Scale(Vec2(std::abs(at.x), at.y) - face.Cheek, {1, 1.7f})) - 0.13f, 0.03f);
  for (Vec2 eye : face.Eyes)
    PaintEye(color, (at - eye) / face.EyeRadius, Rgb(face.Iris), mood, 0.008f / face.EyeRadius);
  const Vec2 mouth = at - Vec2(0, face.MouthHeight);
  const bool isSmall = mood == Mood::Sleepy || mood == Mood::Dizzy;
  const float lips = isSmall ? Length(mouth + Vec2(0, 0.05f)) - 0.055f
                             : std::max(Length(mouth) - 0.14f, mouth.y - 0.8f * mouth.x * mouth.x);
  Cover(color, Night, lips);
  Cover(color, Rgb(0xF07890), std::max(lips + 0.018f, Length(mouth + Vec2(0, 0.16f)) - 0.1f));
  return color;
}

}  // namespace

std::vector<content::Picture> PaintMoods(const DrawnFace& face) {
  std::vector<content::Picture> pictures;
  for (Mood mood : {Mood::Open, Mood::Happy, Mood::Sleepy, Mood::Starry, Mood::Dizzy}) {
    Fill(pictures.emplace_back(DrawingSize, DrawingSize), [&](Vec2 share) {
      // Shares run downwards from the top left, places on a face upwards from its middle: (0.5,
      // 0.75) becomes (0, -0.5).
      return Ink{ColorOfFace(face, {2 * share.x - 1, 1 - 2 * share.y}, mood)};
    });
  }
  return pictures;
}

}  // namespace characters
