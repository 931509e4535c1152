/*
 * Draws small scenes and checks single pixels, counted from the middle of the picture with y
 * upwards, 64 to a unit. SetUp builds a stage with a camera, a volume, a glow, a beam and a light;
 * each test switches on or fills in what it needs, draws and reads the picture. Two tests leave
 * the stage aside and run SmoothEdges on textures of their own.
 */
#include <epoxy/gl.h>

#include "engine/render/Camera.h"
#include "engine/render/Glow.h"
#include "engine/render/Light.h"
#include "engine/render/LightBeam.h"
#include "engine/render/PictureTest.h"
#include "engine/render/PostVolume.h"
#include "engine/render/SmoothEdges.h"
#include "engine/render/WorldSprite.h"

namespace engine {

namespace {

using Pixel3 = std::array<int, 3>;

// A camera that sees 10 units from top to bottom, 64 pixels each.
class PostTest : public PictureTest {
protected:
  void SetUp() override {
    PictureTest::SetUp();
    detail::ParseLayout("stage", R"(<Object>
  <Camera name="camera" pos="0 0 -10" Orthographic="true" Background="#000000" Clear="Color">
    <PostVolume here="1" Weight="0.5"/><Glow here="1" enabled="false" Threshold="0.5" Intensity="1"/>
  </Camera>
  <LightBeam name="beam" active="false" pos="0 4 0" rot="90 0 0" Length="6" EndWidth="3" Color="#ffffff"/>
  <Light name="light" rot="90 0 0" Color="#ff0000" Intensity="2"/>
</Object>)");
    _stage = Clone(Resources::Load<SceneObject>("stage"));
    _volume = Find<PostVolume>();
    // The stage says 0.5; the tests reckon from the full weight.
    _volume->SetWeight(1);
  }
  template <class T>
  Ref<T> Find() {
    // With true, inactive objects count as well: the beam is found while it is still switched off.
    return _stage->GetBelow<T>(true).at(0);
  }
  // The size is in units, so 2 covers 128 pixels, 64 to each side of the position.
  static Ref<SceneObject> Place(Vec3 position, float size, Color color) {
    auto& sprite = SceneObject::New("sprite")->Add<WorldSprite>();
    sprite.SetSprite(Sprite::New(Texture::New(1, 1, {255, 255, 255, 255}), {0, 0, 1, 1}));
    sprite.SetColor(color);
    sprite.Transform()->SetPosition(position);
    sprite.Transform()->SetLocalScale({size, size, 1});
    return sprite.SceneObject();
  }
  static Ref<PostProfile> Profile(const std::string& records) {
    return As<PostProfile>(detail::ParseLayout("profile", "<PostProfile>" + records + "</PostProfile>")->Data);
  }
  // How far the colours of a row reach from their mean.
  int Spread(float y) const {
    // The limits start the wrong way round so that the first pixel sets both.
    int low = 255, high = 0;
    for (int x = -50; x < 50; x++) {
      int level = Pixel(x, y)[1];
      low = std::min(low, level);
      high = std::max(high, level);
    }
    return high - low;
  }

  Ref<SceneObject> _stage;
  Ref<PostVolume> _volume;
};

TEST_F(PostTest, ProfilesGiveWhatTheyHave) {
  Ref<PostProfile> authored = Profile(R"(<Record id="ColorGrading" Brightness="10"/><Record id="Vignette"/>)");
  ASSERT_TRUE(authored);
  Ref<PostProfile> copy = PostProfile::Copy(authored);
  EXPECT_FALSE(copy->Get<Grain>());
  EXPECT_TRUE(copy->Get<Vignette>());
  Ref<ColorGrading> grading = copy->Get<ColorGrading>();
  // The setting lies inside the copy, so the change shows through a second Get but not in the
  // authored profile.
  grading->SetBrightness(-50);
  EXPECT_EQ(copy->Get<ColorGrading>()->Brightness(), -50);
  EXPECT_EQ(authored->Get<ColorGrading>()->Brightness(), 10);
  _volume->SetProfile(copy);
  Destroy(copy);
  EXPECT_FALSE(grading) << "settings end with their profile";
  EXPECT_FALSE(_volume->Profile());
  // A volume whose profile has ended must still draw, as one without a profile.
  Draw();
}

TEST_F(PostTest, VolumesColourWhatTheirCameraShows) {
  Place({}, 20, {0.5f, 0.5f, 0.5f});
  // This square stands nearer to the camera than the grey one and has its colour, so each call of
  // level can check that it keeps 128 while the rest changes.
  Place({-2, 0, -1}, 2, {0.5f, 0.5f, 0.5f})->SetLayer(LayerNumber("NoPostEffect"));
  auto level = [&] {
    Draw();
    EXPECT_EQ(Pixel(-128, 0)[0], 128) << "it stays out";
    return Pixel(0, 0)[0];
  };
  EXPECT_EQ(level(), 128);
  _volume->SetProfile(Profile(R"(<Record id="ColorGrading" Brightness="-50"/>)"));
  // -50 percent at full weight is a factor of 0.5, and 128 becomes 64. At half the weight the
  // factor is 0.75, which gives 96.
  EXPECT_NEAR(level(), 64, 1);
  _volume->SetWeight(0.5f);
  EXPECT_NEAR(level(), 96, 1);
  _volume->SetWeight(0);
  EXPECT_EQ(level(), 128);
  _volume->SetWeight(1);
  _volume->Profile()->Get<ColorGrading>()->SetBrightness(50);
  EXPECT_NEAR(level(), 192, 1);
  // The camera now fills the right half only. Its middle is a quarter of the width, about 284
  // pixels, right of the picture's middle; the left half must stay black.
  Find<Camera>()->SetViewport({0.5f, 0, 0.5f, 1});
  Draw();
  EXPECT_NEAR(Pixel(284, 0)[0], 192, 1);
  EXPECT_EQ(Pixel(-284, 0), Black);
  Find<Camera>()->SetViewport({0, 0, 1, 1});
  _volume->SetEnabled(false);
  EXPECT_EQ(level(), 128);
}

TEST_F(PostTest, LookUpsReplaceColours) {
  // Two levels a channel: red and blue change places.
  std::vector<uint8_t> pixels;
  // Texture order: green picks the row, blue the square, red the column in the square. That makes
  // two squares of 2 × 2, a picture of 4 × 2.
  for (int green : {0, 255}) {
    for (int blue : {0, 255}) {
      for (int red : {0, 255}) {
        for (int value : {blue, green, red, 255}) pixels.push_back(static_cast<uint8_t>(value));
      }
    }
  }
  Ref<PostProfile> profile = Profile(R"(<Record id="ColorGrading"/>)");
  profile->Get<ColorGrading>()->SetLut(Texture::New(4, 2, pixels));
  _volume->SetProfile(profile);
  // Red 1 and blue 0.25 change places, so 255, 128, 64 is shown as 64, 128, 255. The values
  // between the two levels also check that the look-up blends.
  Place({}, 2, {1, 0.5f, 0.25f});
  Draw();
  Pixel3 shown = Pixel(0, 0);
  EXPECT_NEAR(shown[0], 64, 2);
  EXPECT_NEAR(shown[1], 128, 2);
  EXPECT_NEAR(shown[2], 255, 2);
  // One pixel would fit the rule that the width is the height squared, so a height of 1 has to be
  // turned down separately.
  profile->Get<ColorGrading>()->SetLut(Texture::New(1, 1, {0, 0, 0, 255}));
  Draw();
  EXPECT_EQ(Pixel(0, 0)[0], 255) << "no look-up by its measures";
}

TEST_F(PostTest, GrainMovesAndVignettesColourTheCorners) {
  Place({}, 20, {0.5f, 0.5f, 0.5f});
  _volume->SetProfile(Profile(R"(<Record id="Grain" Intensity="0.4"/>)"));
  Draw();
  EXPECT_GT(Spread(0), 50);
  std::vector<uint8_t> first = _picture.Data;
  // The grain changes twelve times a second, so time has to pass before another picture is due.
  Steps(10);
  Draw();
  EXPECT_NE(_picture.Data, first);
  Save("post_grain");
  _volume->SetProfile(Profile(R"(<Record id="Vignette" Color="#ff0000" Intensity="1"/>)"));
  Draw();
  Save("post_vignette");
  // The vignette is clear around the middle and full in the corners, where at intensity 1 its
  // colour replaces the grey.
  EXPECT_EQ(Pixel(0, 0), (Pixel3{128, 128, 128}));
  Pixel3 corner = Pixel(-560, 310);
  EXPECT_GT(corner[0], 240);
  EXPECT_LT(corner[1], 10);
}

TEST_F(PostTest, GlowShinesOverTheEdgesOfWhatIsBright) {
  Place({-3, 0, 0}, 2, {1, 0.9f, 0.6f});
  Place({3, 0, 0}, 2, {0.4f, 0.4f, 0.4f});
  Draw();
  // The square ends 64 pixels from its centre, so this pixel lies 6 outside and is black until the
  // glow reaches it.
  EXPECT_EQ(Pixel(-192 + 70, 0), Black);
  Find<Glow>()->SetEnabled(true);
  Draw();
  Save("post_glow");
  EXPECT_GT(Pixel(-192 + 70, 0)[0], 40);
  EXPECT_GT(Pixel(-192, 70)[0], 40);
  // At 0.4 the grey square stays below the threshold of 0.5 and must not shine.
  EXPECT_EQ(Pixel(192 + 70, 0), Black);
  // The middle is 128 pixels from the edge of either square, too far for the glow.
  EXPECT_EQ(Pixel(0, 0), Black);
}

TEST_F(PostTest, SmoothedEdgesTakeNothingFromAnEarlierPicture) {
  Ref<Texture> plain = Texture::New(1, 1, {255, 255, 255, 255});
  auto smoothed = [&](int size, Color color) {
    Ref<RenderTexture> picture = RenderTexture::New(size, size);
    picture->Begin(false);
    detail::FillViewport(Material::New(FindShader("Post/Copy")), plain->GraphicsId(), color);
    picture->End();
    detail::SmoothEdges(*picture, {0, 0, float(size), float(size)});
    return picture->Read().Data;
  };
  // A larger black picture goes first. Were any of it left in what the smoothing works with, the
  // smaller white one would turn darker somewhere; all its 40000 bytes have to be 255.
  smoothed(200, {0, 0, 0});
  EXPECT_EQ(std::ranges::count(smoothed(100, {1, 1, 1}), 255), 4 * 100 * 100);
}

TEST_F(PostTest, SmoothedEdgesLeaveAThinLineWhole) {
  constexpr int size = 90, rowsOfStep = 9;
  // The line moves one column to the right every 9 rows: 40 in rows 0 to 8, 41 in rows 9 to 17,
  // and 49 at the end.
  auto columnOf = [](int row) { return 40 + row / rowsOfStep; };
  std::vector<uint8_t> drawn(size * size * 4, 255);
  // Clears red, green and blue of one pixel a row and leaves its alpha at 255.
  for (int row = 0; row < size; row++) std::fill_n(&drawn[(row * size + columnOf(row)) * 4], 3, 0);
  Ref<Texture> steps = Texture::New(size, size, drawn);
  Ref<RenderTexture> picture = RenderTexture::New(size, size);
  picture->Begin(false);
  glViewport(0, 0, size, size);
  detail::FillViewport(Material::New(FindShader("Post/Copy")), steps->GraphicsId());
  picture->End();
  detail::SmoothEdges(*picture, {0, 0, size, size});
  const std::vector<uint8_t> smooth = picture->Read().Data;
  EXPECT_NE(smooth, drawn);
  for (int row = rowsOfStep; row < size - rowsOfStep; row++) {
    int ink = 0;
    // Ink is the darkness of a whole row. One black pixel has 255; smoothing may share it among
    // neighbours, but the sum has to stay near that, or the line would look thinner or thicker
    // there. The first and last steps are left out.
    for (int column = 0; column < size; column++) ink += 255 - smooth[(row * size + column) * 4];
    EXPECT_NEAR(ink, 255, 60) << "row " << row;
  }
}

TEST_F(PostTest, BeamsAndLightsFollowTheirObjects) {
  ASSERT_EQ(Light::Live().size(), 1u);
  const Light& light = *Light::Live()[0];
  EXPECT_EQ(light.Color(), Color(1, 0, 0));
  EXPECT_EQ(light.Intensity(), 2);
  // A quarter turn about x points the light straight down.
  EXPECT_NEAR(light.Transform()->Forward().y, -1, 1e-5);
  light.SceneObject()->SetActive(false);
  EXPECT_TRUE(Light::Live().empty());

  Ref<LightBeam> beam = Find<LightBeam>();
  beam->SceneObject()->SetActive(true);
  Draw();
  Save("post_beam");
  // The lamp hangs at 4 units and shines 6 downwards. The first pixel is half a unit below it, the
  // second 4 units, where less light must arrive.
  int nearLamp = Pixel(0, 4 * 64 - 32)[0], far = Pixel(0, 0)[0];
  EXPECT_GT(nearLamp, 150);
  EXPECT_GT(far, 10);
  EXPECT_LT(far, nearLamp);
  EXPECT_EQ(Pixel(0, 5 * 64 - 20), Black) << "above the lamp";
  // An end width of 3 units reaches 96 pixels to each side, and the beam is narrower than that
  // here.
  EXPECT_EQ(Pixel(100, 0), Black);
  beam->SetEnabled(false);
  Draw();
  EXPECT_EQ(Pixel(0, 0), Black);
}

}  // namespace
}  // namespace engine
