/*
 * Draws plain squares and whole figures with the "Character" shaders and compares the pixels with
 * expected colours or with a second drawing. The fixture sets a camera 6 before the origin at a
 * height of 0.8, and the squares stand in the middle of its view. Exact colours are read there
 * from the screen's picture; figures are mostly judged by counting pixels in cutouts, which go to
 * a target of their own with a clear background. What a test adds stays in the scene, so later
 * steps of the same test must disable it, move it or cover it.
 */
#include "engine/render/Camera.h"
#include "engine/render/Glow.h"
#include "engine/render/Light.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Particles.h"
#include "engine/render/PictureTest.h"
#include "engine/render/SkinnedRenderer.h"
#include "engine/render/WorldSprite.h"
#include "engine/ui/TextureImage.h"

namespace engine {

namespace {

using Rgb = std::array<int, 3>;
using detail::Picture;

// A single pixel, so that a shader reads the same colour wherever it looks, be it paint, mask or
// glow.
Ref<Texture> Plain(uint8_t red, uint8_t green, uint8_t blue) { return Texture::New(1, 1, {red, green, blue, 255}); }

// The greatest difference in one channel, not the sum: {128, 0, 0} and {126, 1, 0} are 2 apart.
// Channels are ints here, so that a difference can fall below 0 without wrapping.
int Apart(const Rgb& a, const Rgb& b) {
  return std::max({std::abs(a[0] - b[0]), std::abs(a[1] - b[1]), std::abs(a[2] - b[2])});
}
// Counts in pixels of four bytes, so loops over a picture end at a quarter of its data's size.
Rgb ColorAt(const Picture& picture, size_t i) {
  return {picture.Data[i * 4], picture.Data[i * 4 + 1], picture.Data[i * 4 + 2]};
}
int AlphaAt(const Picture& picture, size_t i) { return picture.Data[i * 4 + 3]; }

// The camera looks back along z, at the faces of figures.
class ToonTest : public PictureTest {
protected:
  void SetUp() override {
    PictureTest::SetUp();
    _camera = SceneObject::New("camera")->Add<Camera>();
    _camera->Transform()->SetPosition({0, 0.8f, 6});
    _camera->Transform()->SetEuler({0, 180, 0});
    _camera->SetFieldOfView(18);
    _camera->SetNear(0.3f);
    // On black a half transparent colour shows as half its value: red with an alpha of 0.5 becomes
    // 128, 0, 0.
    _camera->SetBackground(Color::Black());
  }

  // A square in the middle of the picture that faces the camera and the light.
  Ref<MeshRenderer> Square(const char* shader, float z = 0, float half = 0.3f) {
    auto& renderer = SceneObject::New("square")->Add<MeshRenderer>();
    renderer.Transform()->SetPosition({0, 0.8f, z});
    // The camera is turned round, so +x lies on the left of the picture: the first corner, with
    // the place 0, 0 in the texture, is the lower left one.
    renderer.SetMesh(Mesh::New({.Vertices = {{half, -half, 0}, {half, half, 0}, {-half, half, 0}, {-half, -half, 0}},
                                .Normals = std::vector<Vec3>(4, {0, 0, 1}),
                                .Uv = {{0, 0}, {0, 1}, {1, 1}, {1, 0}},
                                .Triangles = {0, 1, 2, 0, 2, 3}}));
    renderer.SetSharedMaterials({Material::New(FindShader(shader))});
    return renderer;
  }
  static Ref<SceneObject> Figure(Vec3 place = {}, Vec3 turn = {}) {
    // A copy, so that two figures can stand in different places at once.
    Ref<SceneObject> figure = Clone(Resources::Load<SceneObject>("mannequin/figure"));
    figure->Transform()->SetPosition(place);
    figure->Transform()->SetEuler(turn);
    return figure;
  }
  static void EachMaterial(const Ref<SceneObject>& figure, const std::function<void(Material&)>& change) {
    for (auto& renderer : figure->GetBelow<Renderer>(true)) {
      for (auto& material : renderer->Materials()) change(*material);
    }
  }
  Rgb Middle() {
    // Draws anew on each call, so the colour includes what was changed since the last one.
    Draw();
    return Pixel(0, 0);
  }
  // Before nothing, with hard edges.
  Picture Cutout(int samples = 1) {
    Ref<RenderTexture> target = RenderTexture::New(640, 640, 24, samples);
    _camera->SetTarget(target);
    _camera->SetBackground({0, 0, 0, 0});
    _camera->Render();
    _camera->SetTarget({});
    // This is not the black of SetUp: a test that needs black after a cutout has to set it again,
    // as the one with the halo does.
    _camera->SetBackground({0.8f, 0.8f, 0.9f});
    return target->Read();
  }

  Ref<Camera> _camera;
};

TEST_F(ToonTest, PropertiesDoWhatTheyAreCalled) {
  const Color grey(0.4f, 0.4f, 0.4f), pale(0.5f, 0.5f, 1);
  // The expected colours follow from the shader code. Costume and Unlit end with an alpha of 1, so
  // they ignore that of "_Color", which halves the red of Alpha. A mask colour works by its own
  // alpha: 0.5 at half strength leaves 0.75, or 191. On Skin the green colour also acts with 0.6
  // where the mask is red: 1 - 0.6 * 0.5 = 0.7, or 179. Brightness is added: 0.4 + 0.2 = 0.6, or
  // 153.
  const struct {
    std::vector<const char*> Shaders;
    const char* Name;
    Color Value;
    Rgb Shown;
    // Does nothing unless a case gives its own, because calling an empty std::function would
    // throw.
    std::function<void(Material&)> Before = [](Material&) {};
  } cases[] = {
      {{"Costume", "Skin", "Alpha", "Face", "ComicEye", "Unlit", "UnlitAlpha"}, "_Color", {1, 0, 0}, Red},
      {{"Alpha", "Face/Ground", "UnlitAlpha"}, "_Color", {1, 0, 0, 0.5f}, {128, 0, 0}},
      {{"Costume", "Unlit"}, "_Color", {1, 0, 0, 0.5f}, Red},
      {{"Costume", "Skin", "Hair", "Alpha", "Face", "Face/White", "Face/Brow", "ComicEye", "Unlit"},
       "_AdditiveValue",
       {1, 0, 0, 0},
       White,
       [&](Material& m) { m.SetMainTexture(Plain(0, 0, 0)); }},
      {{"Costume"},
       "_GreenMaskMultipleColor",
       pale,
       {128, 128, 255},
       [](Material& m) { m.SetTexture("_RgbMask", Plain(0, 255, 0)); }},
      {{"Costume"},
       "_GreenMaskMultipleColor",
       pale,
       White,
       [](Material& m) { m.SetTexture("_RgbMask", Plain(255, 0, 0)); }},
      {{"Costume", "Skin"}, "_GreenMaskMultipleColor", {0.5f, 0.5f, 1, 0.5f}, {191, 191, 255}},
      {{"Costume", "Skin"}, "_GreenMaskMultipleColor", {0.5f, 0.5f, 1, 0}, White},
      {{"Skin"},
       "_GreenMaskMultipleColor",
       pale,
       {179, 179, 255},
       [](Material& m) { m.SetTexture("_RgbMask", Plain(255, 0, 0)); }},
      {{"Costume", "Alpha"},
       "_BlueMaskHue",
       {120, 0, 0, 0},
       Green,
       [](Material& m) {
         // A turn by 120 degrees around the grey axis passes the channels on: red falls to -0.5 +
         // 0.5 = 0, green rises to 0.5 + 0.5 = 1, blue stays 0.
         m.SetColor({1, 0, 0});
       }},
      {{"Costume"}, "_RedMaskBrightness", {0.2f, 0, 0, 0}, {153, 153, 153}, [&](Material& m) { m.SetColor(grey); }},
      {{"Costume", "Skin", "Hair", "Face", "Unlit"},
       "_GlowPower",
       {0.5f, 0, 0, 0},
       {0, 0, 128},
       [](Material& m) {
         // Black paint leaves nothing but the glow: half of blue is 128.
         m.SetMainTexture(Plain(0, 0, 0));
         m.SetColor("_GlowColor", {0, 0, 1});
       }},
      {{"Costume", "Skin", "Hair", "Face", "Unlit"},
       "_GlowTextureStrength",
       {0.5f, 0, 0, 0},
       {0, 128, 0},
       [](Material& m) {
         m.SetMainTexture(Plain(0, 0, 0));
         m.SetTexture("_GlowTexture", Plain(255, 255, 0));
         // Texture, colour and strength are multiplied: (1, 1, 0) * (0, 1, 1) * 0.5 leaves green
         // alone, at 128.
         m.SetColor("_GlowTextureColor", {0, 1, 1});
       }},
  };
  for (const auto& one : cases) {
    for (std::string shader : one.Shaders) {
      SCOPED_TRACE(shader + " " + one.Name);
      Ref<MeshRenderer> square = Square(("Character/" + shader).c_str());
      Material& material = *square->SharedMaterials()[0];
      ASSERT_TRUE(material.Has(one.Name));
      one.Before(material);
      PropertyBlock block;
      // Plain numbers go in as colours too: a Float property has its value in the first component,
      // so {0.5f, 0, 0, 0} means 0.5.
      block.SetColor(one.Name, one.Value);
      square->SetProperties(block);
      EXPECT_LE(Apart(Middle(), one.Shown), 2) << "as the renderer's own: " << testing::PrintToString(Middle());
      // Takes the renderer's own values away, so that the second check rests on the material
      // alone.
      square->SetProperties({});
      material.SetColor(one.Name, one.Value);
      EXPECT_LE(Apart(Middle(), one.Shown), 2) << testing::PrintToString(Middle());
      // The next square stands in the same place and would otherwise compete with this one in
      // depth.
      square->SetEnabled(false);
    }
  }
}

TEST_F(ToonTest, TearsScrollAndRougeIsOffset) {
  Ref<Material> tears = Square("Character/UnlitAlpha")->Material();
  tears->SetMainTexture(Texture::New(2, 1, {255, 0, 0, 255, 0, 0, 255, 255}));
  Draw();
  EXPECT_EQ(Pixel(-80, 0), Red);
  // Places left of a quarter of the square now read from 0.75 to 1, the blue half of the texture.
  tears->SetTextureOffset("_MainTex", {0.75f, 0});
  Draw();
  EXPECT_EQ(Pixel(-80, 0), Blue);

  // The rouge lies 0.02 behind the skin, more than the pull of 0.01 in its pass makes up for, so
  // it stays hidden until "_Offset1" brings it forward. The tears at 0 are covered by both.
  Ref<MeshRenderer> cheek = Square("Character/Skin", 1), rouge = Square("Character/Face/Ground", 0.98f);
  for (auto& renderer : {cheek, rouge}) renderer->Transform()->SetEuler({0, 45, 0});
  rouge->Material()->SetColor({1, 0, 0});
  EXPECT_NE(Middle(), Red);
  rouge->Material()->SetFloat("_Offset1", -10);
  EXPECT_EQ(Middle(), Red);
}

TEST_F(ToonTest, AFootShadowFollowsItsMeshAndFades) {
  Square("Character/Unlit", 0, 2);
  Ref<MeshRenderer> shadow = Square("Character/FootShadow");
  shadow->Material()->SetColor("_Multiple", {0, 0, 1, 1});
  EXPECT_EQ(Middle(), Blue);
  // Near the corner the distance from the centre is above 1, where the shadow has faded to
  // nothing, though the square still reaches there.
  EXPECT_EQ(Pixel(90, 90), White) << "round";
  shadow->Material()->SetColor("_Multiple", {0, 0, 1, 0.5f});
  EXPECT_LE(Apart(Middle(), {128, 128, 255}), 1);
  std::vector<Vec3> corners = shadow->Mesh()->Vertices();
  // Mirrors the corners, which turns the triangles' direction round, and lifts them by 0.6: the
  // lower edge is then 0.3 above the middle, which is left bare.
  for (Vec3& corner : corners) corner = {-corner.x, corner.y + 0.6f, 0};
  shadow->Mesh()->SetVertices(corners);
  EXPECT_EQ(Middle(), White);
  EXPECT_NE(Pixel(0, 200), White) << "whichever way its corners run";
}

TEST_F(ToonTest, ALightShinesOnFigures) {
  Square("Character/Costume");
  EXPECT_EQ(Middle(), White);
  auto& light = SceneObject::New("light")->Add<Light>();
  light.Transform()->SetEuler({0, 180, 0});
  light.SetIntensity(0.5f);
  EXPECT_EQ(Middle(), White);
  // Now it shines along the camera's view from behind the square, which shows its shade. For white
  // cloth that keeps 0.775 of the green, 198 of 255, before it is darkened further.
  light.Transform()->SetEuler({});
  EXPECT_LT(Middle()[1], 200) << "from behind";
  light.Transform()->SetEuler({0, 180, 0});
  light.SetColor({1, 0, 0});
  // Channels that get no light keep 89 of 255, about 0.35, while half the intensity is enough to
  // fill red.
  EXPECT_EQ(Middle(), (Rgb{255, 89, 89}));
  light.SetIntensity(0);
  EXPECT_EQ(Middle(), (Rgb{89, 89, 89}));
  auto& other = SceneObject::New("other")->Add<Light>();
  other.SetCullingMask(1 << 8);
  EXPECT_EQ(Middle(), (Rgb{89, 89, 89})) << "that one shines on another layer";
  // Without a light that reaches the square, it is drawn in full colour, not in the dark of an
  // intensity of 0.
  light.SetEnabled(false);
  EXPECT_EQ(Middle(), White);
}

TEST_F(ToonTest, AWholeFigureWhitensBlinksAndGlows) {
  Ref<SceneObject> figure = Figure();
  // Leaves out the clear background by its alpha, so that the numbers speak of the figure alone.
  auto count = [](const Picture& picture, auto wanted) {
    int found = 0;
    for (size_t i = 0; i < picture.Data.size() / 4; i++)
      found += AlphaAt(picture, i) > 0 && wanted(ColorAt(picture, i));
    return found;
  };
  EachMaterial(figure, [](Material& m) { m.SetFloat("_AdditiveValue", 1); });
  EXPECT_LT(count(Cutout(), [](Rgb color) { return Apart(color, White) > 2; }), 10);

  auto isRed = [](Rgb color) { return color == Red; };
  EachMaterial(figure, [](Material& m) {
    // Must go back to 0 first: the additive colour is mixed in after the outline's and would hide
    // the red.
    m.SetFloat("_AdditiveValue", 0);
    m.SetColor("_OutlineColor", {1, 0, 0});
  });
  int thin = count(Cutout(), isRed);
  EXPECT_GT(thin, 1000);
  // About four times the usual 0.0036, so over three times the pixels leaves room for lines that
  // overlap or are covered.
  EachMaterial(figure, [](Material& m) { m.SetFloat("_Outline", 0.015f); });
  EXPECT_GT(count(Cutout(), isRed), 3 * thin);
  EachMaterial(figure, [](Material& m) { m.SetFloat("_Outline", 0); });
  EXPECT_EQ(count(Cutout(), isRed), 0);

  _camera->SetBackground(Color::Black());
  _camera->SceneObject()->Add<Glow>();
  // A dim, warm tone, as light that spreads from the figure onto black. The figure may hold such
  // pixels itself, so they are counted before the glow too and the increase is tested.
  auto isHalo = [](Rgb color) { return color[0] > 25 && color[0] < 60 && color[2] < color[0]; };
  Draw();
  int before = count(_picture, isHalo);
  EachMaterial(figure, [](Material& m) {
    m.SetColor("_GlowColor", {1, 0.7f, 0.2f});
    m.SetFloat("_GlowPower", 0.7f);
  });
  Draw();
  EXPECT_GT(count(_picture, isHalo), before + 5000);
  Save("toon_glow");
}

TEST_F(ToonTest, DepthDecidesBetweenFiguresSpritesAndParticles) {
  Figure();
  Rgb dress = Middle();
  auto& sprite = SceneObject::New("sprite")->Add<WorldSprite>();
  sprite.SetSprite(Sprite::New(Plain(0, 255, 0), {0, 0, 1, 1}));
  auto& sparks = SceneObject::New("sparks")->Add<Particles>();
  sparks.SetStartSize(0.3f);
  sparks.SetRate(300);
  // A tenth of a second at 300 a second makes about 30 sparks, large enough to cover the middle.
  sparks.Simulate(0.1f);
  for (Renderer* thing : std::initializer_list<Renderer*>{&sprite, sparks.Renderer().Get()}) {
    // The order among renderers must not matter here: nearer than the figure they show, farther
    // they don't, whether drawn sooner or later.
    for (int order : {-5, 0, 5}) {
      thing->SetOrder(order);
      thing->Transform()->SetPosition({0, 0.8f, 1});
      EXPECT_NE(Middle(), dress) << order;
      thing->Transform()->SetPosition({0, 0.8f, -1});
      EXPECT_EQ(Middle(), dress) << order;
    }
  }
  sprite.Transform()->SetPosition({0, 0.8f, 0.02f});
  EXPECT_EQ(Middle(), dress) << "before the figure's place, but inside its dress";
  // Another sorting layer does outrank depth: the sprite shows from the very place where the dress
  // has just hidden it.
  sprite.SetSortingLayer(SortingLayerId("UI"));
  EXPECT_EQ(Middle(), Green);
}

// Each pixel is that of one of the two alone.
TEST_F(ToonTest, FiguresLeaveEachOtherAlone) {
  const struct {
    const char* Name;
    Vec3 Place, Turn, OtherPlace, OtherTurn;
  } cases[] = {
      {"overlapping", {0.12f, 0.2f, 0.7f}, {}, {-0.12f, 0, 0}, {}},
      {"profile", {-0.22f, 0.05f, 0.7f}, {0, 80, 0}, {}, {}},
      {"level", {0.42f, 0, 0}, {0, -30, 0}, {-0.42f, 0, 0}, {0, 30, 0}},
      {"behind", {0.2f, 0, 0.8f}, {0, 180, 0}, {}, {}},
      {"lying", {0.7f, 1.1f, 0.8f}, {0, 0, 90}, {-0.3f, 0, 0}, {}},
  };
  for (const auto& one : cases) {
    Ref<SceneObject> first = Figure(one.Place, one.Turn);
    // Has to be taken before the second figure exists; the first is switched off later for the
    // other picture.
    Picture firstAlone = Cutout();
    Ref<SceneObject> second = Figure(one.OtherPlace, one.OtherTurn);
    Picture both = Cutout();
    Save(std::string("toon_") + one.Name);
    first->SetActive(false);
    Picture secondAlone = Cutout();
    // Clears the scene for the next case, which makes two new figures.
    second->SetActive(false);
    int strange = 0;
    for (size_t i = 0; i < both.Data.size() / 4; i++) {
      Rgb color = ColorAt(both, i);
      // The passes mark pixels as face, fringe or eye. If one figure used the marks of the other,
      // a brow or a shadow would appear where neither has it alone.
      strange += color != ColorAt(firstAlone, i) && color != ColorAt(secondAlone, i);
    }
    EXPECT_LT(strange, 10) << one.Name;
  }
}

TEST_F(ToonTest, HairHasALineAroundItButNoneBetweenItsLocks) {
  MeshData locks;
  // Two flat boxes: a wide one at 0 and one of half its width 0.2 before it, so that the small
  // one's line falls on the large one.
  for (auto [half, z] : {std::pair(0.3f, 0.0f), {0.15f, 0.2f}}) {
    const int first = static_cast<int>(locks.Vertices.size());
    for (int corner = 0; corner < 8; corner++) {
      // The three bits of the number choose the sides: corner 5 is right in x, low in y and front
      // in z. The triangles below rely on this numbering.
      const Vec3 way(corner & 1 ? 1 : -1, corner & 2 ? 1 : -1, corner & 4 ? 1 : -1);
      locks.Vertices.push_back({way.x * half, way.y * half, z + way.z * 0.02f});
      locks.Normals.push_back(Normalize(way));
      locks.Uv.push_back({});
    }
    for (int corner :
         {4, 5, 7, 4, 7, 6, 1, 0, 2, 1, 2, 3, 5, 1, 3, 5, 3, 7, 0, 4, 6, 0, 6, 2, 6, 7, 3, 6, 3, 2, 0, 1, 5, 0, 5, 4})
      locks.Triangles.push_back(first + corner);
  }
  Ref<MeshRenderer> hair = Square("Character/Hair");
  hair->SetMesh(Mesh::New(locks));
  hair->Material()->SetFloat("_Outline", 0.03f);
  hair->Material()->SetColor("_OutlineColor", {1, 0, 0});
  Draw();
  for (float side : {-1.0f, 1.0f}) {
    EXPECT_EQ(Pixel(side * 107, 0), Red) << "around all";
    // The hair's surface marks its pixels as fringe, and the line's pass avoids that mark, so the
    // inner line is left out.
    EXPECT_NE(Pixel(side * 57, 0), Red) << "around the lock before the other";
  }
}

TEST_F(ToonTest, NothingOfAFaceShowsThroughWhatIsBeforeIt) {
  Ref<SceneObject> figure = Figure();
  Ref<Renderer> brows;
  for (auto& renderer : figure->GetBelow<SkinnedRenderer>(true)) {
    // The brows are known by the name of their first shape.
    if (renderer->ShapeName(0).starts_with("eyebrow_grp")) brows = renderer;
  }
  // Compares the figure with and without its brows; a single differing byte counts as showing. It
  // leaves them switched on.
  auto showsBrows = [&] {
    brows->SetEnabled(false);
    Picture without = Cutout();
    brows->SetEnabled(true);
    return Cutout().Data != without.Data;
  };
  EXPECT_TRUE(showsBrows()) << "through the fringe";
  Bounds place = brows->Bounds();
  Ref<MeshRenderer> held = Square("Character/Costume");
  held->Transform()->SetParent(brows->Transform());
  // Just farther forward than the 0.085 by which the brows are pulled to show through the fringe,
  // so the cloth is truly before them.
  held->Transform()->SetPosition(place.Center + Vec3(0, 0, 0.09f));
  EXPECT_FALSE(showsBrows());
  held->SetEnabled(false);
  Ref<Transform> wand = Find("wand")->Transform();
  // Moves the wand by the way from its bounds' centre to the wanted point, since its own position
  // need not be that centre.
  wand->SetPosition(wand->Position() + place.Center + Vec3(0.08f, -0.18f, 0.08f) -
                    Find("wand")->Get<Renderer>()->Bounds().Center);
  Screen::SetMultiSample(4);
  Save("toon_wand");
  figure->Transform()->SetEuler({0, 180, 0});
  EXPECT_FALSE(showsBrows());
}

TEST_F(ToonTest, TwoSamplesSoftenTheOutlineOfAFigure) {
  Ref<SceneObject> figure = Figure();
  auto softPixels = [&](int samples) {
    Picture picture = Cutout(samples);
    int count = 0;
    // Counts alphas other than 0 and 255, the pixels that are partly covered. With one sample
    // there can be none.
    for (size_t i = 0; i < picture.Data.size() / 4; i++) count += AlphaAt(picture, i) % 255 != 0;
    return count;
  };
  EXPECT_EQ(softPixels(1), 0);
  EXPECT_GT(softPixels(2), 500);

  std::vector<uint8_t> before = Cutout(2).Data;
  figure->Transform()->SetPosition({0.4f, 0, 0});
  EXPECT_NE(Cutout(2).Data, before);
  figure->Transform()->SetPosition({});
  // Back in the old place, the picture must be the same to the byte.
  EXPECT_EQ(Cutout(2).Data, before) << "nothing is left of the picture between them";
}

TEST_F(ToonTest, AFigureStandsInAPictureOfTheInterface) {
  Screen::SetMultiSample(1);
  Figure({1000, 0, 0});
  Ref<RenderTexture> target = RenderTexture::New(400, 600, 24, 2);
  // Moves along with the figure by 1000, so the view of it is the same as in SetUp.
  _camera->Transform()->SetPosition({1000, 0.8f, 6});
  _camera->SetTarget(target);
  // Green but wholly transparent: should its colour leak into the soft edges, the count of fringed
  // pixels would tell.
  _camera->SetBackground({0, 1, 0, 0});
  Show(
      R"(<Object><Image rect="0 0 700 620" Color="#ffffff"/><TextureImage name="viewer" rect="0 0 400 600"/></Object>)");
  Find("viewer")->Get<TextureImage>()->SetTexture(target);
  Draw();
  Save("toon_viewer");
  // Near the viewer's corner, beside the figure, the white image beneath must show through.
  EXPECT_EQ(Pixel(-190, -290), White);
  EXPECT_NE(Pixel(0, 0), White);
  Picture picture = target->Read();
  int soft = 0, fringed = 0;
  for (size_t i = 0; i < picture.Data.size() / 4; i++) {
    int alpha = AlphaAt(picture, i);
    soft += alpha > 0 && alpha < 255;
    // Colours are multiplied by alpha, so no channel may exceed it, but for 1 of rounding: at an
    // alpha of 128 up to 129 is right, and a clear pixel has to be black.
    fringed += Apart(ColorAt(picture, i), Black) > alpha + 1;
  }
  EXPECT_GT(soft, 500);
  EXPECT_LT(soft, 6000) << "only along its edge";
  EXPECT_EQ(fringed, 0) << "nothing of the background's colour";
}

}  // namespace
}  // namespace engine
