/*
 * Paints the pictures that the face meshes read, and the separate comic eyes and tears. PaintFace
 * fills one area of a shared picture for each feature, and IrisColor and PaintLines supply the
 * inks. The comic pictures are drawn from distances to shapes, negative inside, which Covered
 * turns into soft edges. In all of them later mixes lie over earlier ones, so their order matters.
 */
#include "tools/characters/paint/FacePainting.h"

#include "tools/characters/head/Face.h"

namespace characters {

namespace {

// The edge fades over 0.004, from full at 0.002 inside to nothing at 0.002 outside.
float Covered(float distance) { return Smooth(0.002f, -0.002f, distance); }

// Below 1 inside a star of four rays.
float Sparkle(Vec2 at, float size) {
  // The roots pull the sides inward: a ray reaches size along x, yet the edge also passes through
  // a quarter of each ray's length, since 0.5 + 0.5 = 1.
  return std::sqrt(std::abs(at.x) / size) + std::sqrt(std::abs(at.y) / (size * 0.85f));
}

// The place runs from -1 to 1 with y upward.
Vec3 IrisColor(Vec2 at, const Person& person, Look look) {
  const Vec3 white{1, 1, 1};
  Vec3 eye = Rgb(person.Complexion.Eye), low = Mix(Rgb(person.Complexion.EyeLow), white, 0.18f);
  if (look == Look::Burst) eye = Mix(eye, Rgb(0xFFC23C), 0.8f);
  // A spell replaces both colours, so nothing of her own eye colour is left, while a burst keeps
  // the low one.
  if (look == Look::Ex) eye = Rgb(0x9A6AD0), low = Rgb(0xF0B8F0);
  const Vec3 dark = Scale(eye, {0.46f, 0.38f, 0.56f});
  float radius = Length(at);
  Vec3 color = Mix(low, eye, Smooth(-0.75f, 0.05f, at.y));
  color = Mix(color, Mix(eye, dark, 0.62f), Smooth(0, 0.70f, at.y));
  // What lies inside the rim but outside a circle moved up by 0.16 is a ring, thickest at the
  // bottom. Below it is faded out toward the upper half.
  float crescent =
      (1 - Smooth(0.74f, 0.80f, radius)) * Smooth(0.50f, 0.60f, Length(Vec2(at.x, (at.y - 0.16f) * 0.92f)));
  color = Mix(color, Mix(low, white, 0.35f), crescent * (1 - Smooth(-0.5f, -0.15f, at.y)) * 0.8f);
  const Vec2 pupil = person.IsImp() ? Vec2(0.15f, 0.58f) : Vec2(0.34f, 0.38f);
  if (look == Look::Ex) {  // under a spell
    // One spiral arm. The angle jumps by a full turn behind the centre, which the sine does not
    // notice, so there is no seam.
    color = Mix(color, dark, Smooth(0.1f, 0.6f, std::sin(radius * 17 - std::atan2(at.y, at.x))));
  } else {
    color = Mix(color, dark * 0.72f, 1 - Smooth(0.92f, 1.08f, Length(Vec2(at.x / pupil.x, (at.y - 0.07f) / pupil.y))));
  }
  if (look == Look::Fight || look == Look::Burst) {
    color = Mix(color, Mix(low, white, 0.6f),
                Smooth(1.04f, 0.94f, Sparkle(at - Vec2(0, 0.03f), look == Look::Burst ? 0.8f : 0.5f)));
  }
  color = Mix(color, dark * 0.80f, Smooth(0.86f, 0.94f, radius));
  // Comes last, so the shade of the lid also falls on the star and the rim.
  return color * Mix(1.0f, 0.74f, Smooth(0.42f, 0.72f, at.y));
}

// Wells up at the lower lid and runs down in drops; the phase 0…1 goes round.
float FromTears(Vec2 place, float phase) {
  float swell = 0.002f * std::sin(2 * Pi * phase);
  // The smaller of two distances joins the shapes, and taking the swell away grows them all round.
  // At phases 0 and 1 the swell is 0, so the loop closes.
  float distance = std::min(FromLine(place, {{0.185f, -0.276f}, {0.235f, -0.277f}, {0.285f, -0.258f}}) - 0.012f,
                            Length(place - Vec2(0.303f, -0.246f)) - 0.029f) -
                   swell;
  for (float drop : {0.0f, 0.5f}) {
    // The drops are half a way apart. In one round the first moves to where the second started, so
    // the loop shows no jump. The second shrinks near the end, to 0.004 at t = 1.
    float t = drop + phase / 2, size = 0.025f * std::min(1.0f, 3.2f * (1.05f - t));
    Vec2 way = place - Vec2(0.305f, Mix(-0.262f, -0.392f, t));
    // Above its middle a drop is stretched upward and narrowed, which gives it its point.
    if (way.y > 0) way = {way.x * (1 + 0.5f * way.y / size), way.y * 0.62f};
    distance = std::min(distance, Length(way) - size);
  }
  return distance;
}

void PaintLines(content::Picture& picture, const Complexion& colors) {
  const Vec3 hair = Rgb(colors.Hair), lash = Mix(Rgb(0x35202F), hair * 0.35f, 0.35f);
  const Vec3 lip = Scale(Rgb(colors.Skin), {0.604f, 0.318f, 0.345f});
  // The brow is darkened to 0.6 where the skin's green is 0.55 or less, and left as it is from 0.9
  // up.
  const Vec3 brow = Scale(hair, {0.62f, 0.52f, 0.60f}) * Mix(0.6f, 1.0f, Smooth(0.55f, 0.9f, Rgb(colors.Skin).y));
  // Only the first pair names its type; the list takes it from there for the bare braces.
  for (auto [area, ink] : {std::pair(FacePicture::Lash, Ink{lash}),
                           {FacePicture::LowLash, {lash, 0.85f}},
                           {FacePicture::Lip, {lip}},
                           {FacePicture::Crease, {lip, 0.75f}},
                           {FacePicture::Nose, {lip, 0.55f}},
                           {FacePicture::Brow, {brow}},
                           {FacePicture::Mark, {Rgb(colors.HairTip)}},
                           {FacePicture::Light, {{1, 1, 1}}},
                           {FacePicture::Skull, {hair * 0.9f}}}) {
    Fill(picture, area, [&](Vec2) { return ink; });
  }
}

}  // namespace

content::Picture PaintFace(const Person& person, Look look) {
  const Vec3 skin = Rgb(person.Complexion.Skin);
  content::Picture picture(FacePicture::Size, FacePicture::Size);
  Fill(picture, FacePicture::Iris, [&](Vec2 place) {
    return Ink{IrisColor({place.x * 2 - 1, 1 - place.y * 2}, person, look)};
  });
  Fill(picture, FacePicture::Mouth, [](Vec2 place) {
    // The middle of the tongue lies below the area at 1.12, so only its top shows, from about 0.54
    // down.
    float tongue = Length(Vec2((place.x * 2 - 1) / 0.72f, (place.y - 1.12f) / 0.58f));
    return Ink{Mix(Vec3(0.93f, 0.47f, 0.50f), Rgb(0xA8344A), Smooth(0.94f, 1.02f, tongue))};
  });
  Fill(picture, FacePicture::Blush, [&](Vec2 place) {
    return Ink{Scale(Mix(skin, Vec3(1, 1, 1), 0.5f), {1.15f, 0.52f, 0.56f}),
               0.85f * Smooth(0, 0.85f, 1 - Length(place * 2 - Vec2(1, 1)))};
  });
  Fill(picture, FacePicture::White, [](Vec2 place) {
    return Ink{Mix(Vec3(0.80f, 0.77f, 0.90f), Vec3(1, 1, 1), Smooth(0.16f, 0.40f, place.y))};  // the upper lid's shadow
  });
  Fill(picture, FacePicture::Skin, [&](Vec2) { return Ink{look == Look::Ex ? Scale(skin, BewitchedSkin) : skin}; });
  PaintLines(picture, person.Complexion);
  return picture;
}

content::Picture PaintFaceMask() {
  // One pixel is wide enough, because the mask changes only from row to row.
  content::Picture picture(1, FacePicture::Size);
  Fill(picture, [](Vec2) { return Ink{}; });
  // She turns pale from the brow down.
  Fill(picture, {0, FacePicture::Skin.Y, 1, FacePicture::Skin.Height}, [](Vec2 place) {
    return Ink{{0.25f, Smooth(0.80f, 0.50f, place.y), 0}};
  });
  return picture;
}

content::Picture PaintComicEyes(int index) {
  static const std::vector<Vec2> squeezed{{0.085f, 0.080f}, {-0.080f, -0.005f}, {0.090f, -0.075f}};
  static const std::vector<Vec2> spiral = Spiral(0.118f);
  content::Picture picture(256, 128);
  Fill(picture, [&](Vec2 share) {
    const Vec2 place = ComicPatch.At(share);
    const float side = place.x < 0 ? -1 : 1;
    const Vec2 eye = place - Vec2(EyeMiddle.x * side, EyeMiddle.y);
    const Vec3 dark = Rgb(0x40283A);
    if (index == 0) return Ink{dark, Covered(FromLine({eye.x * side, eye.y}, squeezed) - 0.017f)};
    // Multiplying both coordinates turns the left spiral half round instead of mirroring it, so
    // both eyes wind the same way. The squeezed eyes mirror x alone and point toward each other's
    // side.
    if (index == 1) return Ink{dark, Covered(FromLine(eye * side, spiral) - 0.0095f)};
    // Any other index gives dots. The glint is not mirrored, so the light comes from the same side
    // in both eyes.
    return Ink{Mix(dark, Vec3(1, 1, 1), Covered(Length(eye - Vec2(-0.017f, 0.030f)) - 0.018f)),
               Covered(Length(Vec2(eye.x, eye.y * 0.74f)) - 0.054f)};
  });
  return picture;
}

content::Picture PaintTears() {
  constexpr int size = 64;
  content::Picture picture(2 * size, 2 * size);
  for (int frame = 0; frame < 4; frame++) {
    Fill(picture, {frame % 2 * size, frame / 2 * size, size, size}, [&](Vec2 share) {
      Vec2 place = TearsPatch.At(share);
      // Phases are 0, 0.25, 0.5 and 0.75; phase 1 would repeat the first frame.
      float distance = FromTears(place, frame / 4.0f);
      Vec3 color = Mix(Rgb(0x58A8E8), Rgb(0xC4ECFF), Covered(distance + 0.005f));
      // The same shape moved up and to the left and shrunk by 0.016 makes the glint.
      color = Mix(color, Vec3(1, 1, 1), Covered(FromTears(place + Vec2(0.006f, -0.006f), frame / 4.0f) + 0.016f));
      return Ink{color, 0.92f * Covered(distance)};
    });
  }
  return picture;
}

}  // namespace characters
