/*
 * Puts a whole head of hair together: a root bone, the fringe, the cap, the pieces of one style
 * and, last, the shading of the seams. MakeHair hands one Hairdresser to Style, which either calls
 * a recipe or, for the plain styles, adds the pieces itself, and all of it ends up in the same
 * HairModel. Where hair is gathered, a recipe combs locks over the cap to a knot and starts a
 * tail, braid or bun at or near that place, so the numbers of a knot and of what hangs from it
 * have to be moved together.
 */
#include "tools/characters/head/Hairdresser.h"
#include "tools/characters/head/Head.h"

namespace characters {

namespace {

// A bow that leans away from the head.
Hairdresser::Tie BowAt(Vec3 place, float turn, float roll, float size) {
  // The roll acts first, about the bow's own z, then the turn about y, then the move to its place.
  // The other fields keep their defaults, so it is a bow on bone 0 and does not swing.
  return {At(place) * Turned({0, 1, 0}, turn) * Turned({0, 0, 1}, roll), size};
}

// From a parting down the back of the head and from the nape.
void CombHalfUp(Hairdresser& hair, Vec3 knot) {
  // The sign of x picks the half of the head. A knot at x 0.47 gets roots from azimuth 172 to 88,
  // one at -0.47 from -172 to -88. Azimuths 180 and -180 are the same place, so the two halves
  // meet along the middle of the back.
  float side = knot.x > 0 ? 1 : -1;
  hair.Comb(
      knot,
      {{side * 172, 72}, {side * 180, 30}, {side * 180, -10}, {side * 168, -50}, {side * 124, -48}, {side * 88, -32}},
      5);
}

// For knots low at the side: the roots start at azimuth 70, cross the crown at elevation 82 and go
// down the middle of the back to -28.
void CombHalfDown(Hairdresser& hair, Vec3 knot) {
  float side = knot.x > 0 ? 1 : -1;
  hair.Comb(knot, {{side * 70, 62}, {side * 150, 82}, {side * 180, 48}, {side * 180, 12}, {side * 180, -28}}, 5);
}

// One knot takes the hair of both sides, hence 10 locks instead of 5 for each half. The azimuths
// count on past 180, so 286 stands for -74; written as -74, the line would turn back through the
// front on its way from 270.
void CombAllUp(Hairdresser& hair, Vec3 knot) {
  hair.Comb(knot, {{74, 20}, {90, -32}, {130, -50}, {180, -58}, {230, -50}, {270, -32}, {286, 20}}, 10);
}

void TwinTails(Hairdresser& hair) {
  hair.AddSides({0.36f, 0.075f});
  for (float side : BothSides) {
    CombHalfUp(hair, {side * 0.47f, 0.24f, -0.14f});
    // The path begins at the very knot that the locks were combed to, so that no gap shows between
    // them.
    hair.AddTail({OnSide(side, {{0.47f, 0.24f, -0.14f},
                                {0.71f, 0.16f, -0.18f},
                                {0.85f, -0.16f, -0.21f},
                                {0.85f, -0.62f, -0.22f},
                                {0.77f, -1.06f, -0.20f}})});
    // Turn and roll change sign with the side, or both bows would lean the same way instead of
    // mirroring each other.
    hair.AddTie(BowAt({side * 0.555f, 0.32f, -0.01f}, side * 28, side * -38, 0.215f));
  }
}

void SideTail(Hairdresser& hair) {
  hair.AddSides({0.42f, 0.080f});
  CombAllUp(hair, {0.30f, 0.34f, -0.32f});
  // There is one tail only, so its path is written out for positive x and not passed through
  // OnSide.
  hair.AddTail({.Path = {{0.31f, 0.35f, -0.32f},
                         {0.58f, 0.40f, -0.40f},
                         {0.78f, 0.10f, -0.44f},
                         {0.80f, -0.46f, -0.38f},
                         {0.70f, -1.04f, -0.28f}},
                .Locks = 6,
                .Spread = 0.12f});
  hair.AddTie(BowAt({0.43f, 0.49f, -0.14f}, 18, -42, 0.27f));
}

void Braids(Hairdresser& hair) {
  hair.AddSides({0.30f, 0.085f});
  for (float side : BothSides) {
    CombHalfDown(hair, {side * 0.40f, -0.30f, -0.12f});
    // No tie is added here because AddBraid puts a bow on the end of each braid by itself.
    hair.AddBraid(
        OnSide(side, {{0.41f, -0.28f, -0.10f}, {0.49f, -0.56f, 0.07f}, {0.47f, -0.86f, 0.19f}, {0.45f, -1.16f, 0.22f}}),
        0.12f, 9);
  }
}

void ShoulderBraid(Hairdresser& hair) {
  hair.AddSides({0.44f, 0.095f, 0.02f});
  hair.AddBack({.End = -0.42f, .Flick = -0.10f, .Width = 0.16f, .HasInnerLayer = false});
  hair.AddBraid({{0.40f, -0.28f, -0.02f}, {0.43f, -0.58f, 0.18f}, {0.37f, -0.95f, 0.30f}, {0.39f, -1.38f, 0.40f}},
                0.16f, 9);
}

void Ringlets(Hairdresser& hair) {
  hair.AddSides({0.30f, 0.085f});
  hair.AddBack({.End = -0.42f, .Flick = -0.06f, .Width = 0.16f, .HasInnerLayer = false});
  for (float side : BothSides) {
    // The turns carry the sign of the side, so the ringlets left and right wind in opposite ways.
    hair.AddRinglet(OnSide(side, {{0.46f, 0.02f, -0.02f}, {0.60f, -0.50f, -0.04f}, {0.66f, -1.12f, -0.10f}}), 0.16f,
                    side * 4.6f);
    hair.AddRinglet(OnSide(side, {{0.17f, -0.22f, -0.30f}, {0.21f, -0.60f, -0.38f}, {0.24f, -0.96f, -0.40f}}), 0.14f,
                    side * 2.9f);
  }
}

void Buns(Hairdresser& hair) {
  hair.AddSides({0.16f, 0.085f, 0.03f});
  for (float side : BothSides) {
    CombHalfUp(hair, {side * 0.40f, 0.42f, -0.10f});
    // AddBun brings its own band, so this style needs no AddTie. The middle of the bun lies
    // further out than the knot of the combed locks, which end beneath it.
    hair.AddBun({side * 0.53f, 0.55f, -0.08f}, 0.27f);
    hair.AddRinglet(OnSide(side, {{0.485f, -0.12f, 0.11f}, {0.50f, -0.32f, 0.12f}, {0.49f, -0.54f, 0.13f}}), 0.062f,
                    side * 2.8f);
  }
}

void Ponytail(Hairdresser& hair) {
  hair.AddSides({0.56f, 0.085f, 0});
  CombAllUp(hair, {0.04f, 0.50f, -0.30f});
  hair.AddTail({.Path = {{0.04f, 0.48f, -0.28f},
                         {0.28f, 0.68f, -0.56f},
                         {0.64f, 0.48f, -0.62f},
                         {0.84f, -0.06f, -0.44f},
                         {0.85f, -0.62f, -0.27f},  // before any wings
                         {0.93f, -1.16f, -0.23f}},
                .Locks = 6,
                .Width = 0.19f,
                .Spread = 0.13f});
}

void LowTails(Hairdresser& hair) {
  hair.AddSides({0.40f, 0.09f, -0.04f});
  for (float side : BothSides) {
    CombHalfDown(hair, {side * 0.38f, -0.30f, -0.22f});
    hair.AddTail({.Path = OnSide(side, {{0.37f, -0.27f, -0.21f},
                                        {0.56f, -0.50f, -0.28f},
                                        {0.60f, -0.86f, -0.34f},
                                        {0.60f, -1.18f, -0.36f},
                                        {0.74f, -1.48f, -0.40f}}),
                  .Locks = 4,
                  .Width = 0.155f,
                  .Spread = 0.07f});
    hair.AddTie(BowAt({side * 0.50f, -0.35f, -0.11f}, side * 40, side * 35, 0.16f));
  }
}

void Tousled(Hairdresser& hair) {
  hair.AddSides({0.27f, 0.095f, 0.05f});
  hair.AddBack({.End = -0.40f, .Flick = 0.11f, .Width = 0.14f, .Ragged = 0.08f});
  for (float side : BothSides) {
    hair.AddTuft({side * 80, 26}, {side * 88, -10}, 0.22f);
    hair.AddTuft({side * 146, 14}, {side * 138, -20}, 0.18f);
    hair.AddTuft({side * 130, 76}, {side * 104, 48}, 0.20f);
  }
  // OnHair turns the angles into places before the curl is made, so a step from azimuth 180 to
  // -110 is just the short way of 70 degrees.
  hair.AddCurl({OnHair(180, 82, 0.04f), OnHair(-110, 84, 0.22f), OnHair(-96, 74, 0.36f), OnHair(-94, 62, 0.38f)},
               0.05f);
}

void Shaggy(Hairdresser& hair) {
  hair.AddSides({0.46f, 0.085f, -0.07f});
  hair.AddBack({.End = -0.66f, .Flick = 0.30f, .Width = 0.16f, .Ragged = 0.16f});
  // The heights are shares of the distance from the middle of the hair: 0.42 is 42 percent further
  // out than the hair itself. The curl leaves the crown, swings to negative x, passes back over
  // the top and ends at positive x.
  hair.AddCurl({OnHair(0, 86, 0.04f), OnHair(-80, 82, 0.24f), OnHair(0, 89, 0.42f), OnHair(85, 80, 0.36f),
                OnHair(85, 84, 0.24f)},
               0.04f);
}

// There is no default case: a style that is not listed here would get the fringe and the cap and
// nothing else.
void Style(Hairdresser& hair, HairStyle style) {
  switch (style) {
    case HairStyle::Bob:
      hair.AddSides({0.34f, 0.095f, -0.03f});
      hair.AddBack({.End = -0.46f, .Flick = -0.07f, .Width = 0.145f});
      return hair.AddCurl({OnHair(0, 88, 0.04f), OnHair(30, 82, 0.19f), OnHair(66, 70, 0.27f), OnHair(76, 55, 0.23f)},
                          0.034f);
    case HairStyle::Long:
      hair.AddSides({0.40f, 0.100f, 0.01f});
      return hair.AddBack({.End = -1.28f, .Flick = 0.02f, .Width = 0.160f});
    case HairStyle::Wavy:
      hair.AddSides({0.56f, 0.100f, 0.06f});
      return hair.AddBack({.End = -0.98f, .Flick = 0.15f, .Width = 0.165f, .Wave = 0.04f});
    case HairStyle::TwinTails:
      return TwinTails(hair);
    case HairStyle::SideTail:
      return SideTail(hair);
    case HairStyle::Braids:
      return Braids(hair);
    case HairStyle::ShoulderBraid:
      return ShoulderBraid(hair);
    case HairStyle::Ringlets:
      return Ringlets(hair);
    case HairStyle::Buns:
      return Buns(hair);
    case HairStyle::Ponytail:
      return Ponytail(hair);
    case HairStyle::LowTails:
      return LowTails(hair);
    case HairStyle::Tousled:
      return Tousled(hair);
    case HairStyle::Shaggy:
      return Shaggy(hair);
  }
}

}  // namespace

HairModel MakeHair(HairStyle style, Fringe fringe) {
  HairModel hair;
  // Has to be the first bone: ties hang on bone 0 unless told otherwise, and the chains of what
  // swings go behind it.
  hair.Bones.Add("hair_root", -1, HeadJoint);
  Hairdresser hairdresser(hair);
  hairdresser.AddFringe(fringe);
  hairdresser.AddCap();
  Style(hairdresser, style);
  // Has to stay last, since it compares the edges of locks with the hair that lies over them;
  // locks added later would be left out.
  hairdresser.ShadeSeams();
  return hair;
}

}  // namespace characters
