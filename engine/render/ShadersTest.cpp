/*
 * Draws small scenes with the shaders, found by name, and compares colours in the finished
 * picture. The tests of images and texts build their scene from markup, the others let
 * `ShowInWorld` put a square before a camera. They then change the material that they hold and
 * draw again, so each check builds on the values set before it. `Shows` draws by itself; whoever
 * reads pixels directly has to call `Draw` first.
 */
#include "engine/render/Camera.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/PictureTest.h"
#include "engine/render/WorldSprite.h"
#include "engine/text/RichText.h"
#include "engine/ui/Image.h"

namespace engine {

namespace {

using Rgb = std::array<int, 3>;

class ShadersTest : public PictureTest {
protected:
  // Left half, right half.
  static Ref<Texture> Halves(Color left, Color right) {
    // Four pixels, two for each side. `Shows` looks at a quarter and at three quarters of the
    // width, which is where two equal pixels meet, so smoothing between neighbours can't mix in
    // the other colour.
    std::vector<uint8_t> pixels;
    for (Color color : {left, left, right, right}) {
      for (float channel : {color.R, color.G, color.B, color.A}) pixels.push_back(static_cast<uint8_t>(channel * 255));
    }
    return Texture::New(4, 1, std::move(pixels));
  }
  // A square of 200 pixels in the middle, before black.
  static Ref<Material> ShowInWorld(const std::string& shader, bool isMesh, const Ref<Texture>& picture) {
    // The square is 2 units wide and covers 200 pixels, so a unit is 100 pixels.
    Ref<SceneObject> object = SceneObject::New("camera");
    auto& camera = object->Add<Camera>();
    camera.SetOrthographic(true);
    camera.SetOrthographicSize(3.2f);
    Ref<SceneObject> square = SceneObject::New("square", object->Transform());
    square->Transform()->SetPosition({0, 0, 5});
    Ref<Material> material = Material::New(FindShader(shader));
    if (isMesh) {
      // A mesh gets its picture from the material, a sprite brings its own.
      material->SetMainTexture(picture);
      square->Add<MeshRenderer>().SetMesh(Mesh::New({.Vertices = {{-1, 1, 0}, {1, 1, 0}, {1, -1, 0}, {-1, -1, 0}},
                                                     .Uv = {{0, 0}, {1, 0}, {1, 1}, {0, 1}},
                                                     .Triangles = {0, 1, 2, 0, 2, 3}}));
    } else {
      Ref<Sprite> sprite = Sprite::New(picture, {0, 0, 4, 1});
      sprite->SetSize({2, 2});
      square->Add<WorldSprite>().SetSprite(sprite);
    }
    // Puts the material on whichever renderer was added. The caller gets the same one back, so its
    // later changes show in the next drawing.
    square->Get<Renderer>()->SetSharedMaterials({material});
    return material;
  }
  // Draws and compares the middle of both halves.
  testing::AssertionResult Shows(Rgb left, Rgb right) {
    Draw();
    // Places are counted from the middle of the picture, so these are the centres of the halves of
    // a square of 200 pixels.
    for (auto [x, wanted] : {std::pair(-50.0f, left), {50.0f, right}}) {
      Rgb seen = Pixel(x, 0);
      for (int i = 0; i < 3; i++) {
        // Leaves room for rounding: half of 255 may come out as 127 or 128.
        if (std::abs(seen[i] - wanted[i]) > 3)
          return testing::AssertionFailure() << testing::PrintToString(seen) << " at " << x;
      }
    }
    return testing::AssertionSuccess();
  }

  const Color red{1, 0, 0}, green{0, 1, 0}, blue{0, 0, 1}, white, black = Color::Black();
};

struct Wipe : Component, MaterialModifier {
  Ref<Material> GetModifiedMaterial(const Ref<Material>& base) override {
    // Once its own material is destroyed, the image gets back the one it had.
    if (!Own) return base;
    Own->SetVector("_Coefficient", Coefficient);
    return Own;
  }
  Ref<Material> Own = Material::New(FindShader("Ui/RuleWipe"));
  Vec4 Coefficient;
  FIELDS(Coefficient)
};

TEST_F(ShadersTest, AModifierWipesItsImageInTheOrderOfTheRule) {
  Show(R"(<Image name="cover" rect="0 0 200 200" Color="#ff0000"/>)");
  Ref<Image> cover = Get<Image>("cover");
  auto& wipe = cover->SceneObject()->Add<Wipe>();
  wipe.Own->SetTexture("_RuleTex", Halves(black, white));
  struct {
    float Direction, Strength, Ratio;
    Rgb Left, Right;
  } cases[] = {{1, 0, 0.5f, Red, Black},
               {-1, 0, 0.5f, Black, Red},
               {1, 0, 1, Red, Red},
               {1, 2, 1, Red, Red},
               {1, 2, 0.5f, {191, 0, 0}, {64, 0, 0}},
               {1, 0.3f, 0, Black, Black}};
  for (auto [direction, strength, ratio, left, right] : cases) {
    // The third number falls from 1 at full ratio to minus the strength at ratio 0. For strength 2
    // and ratio 0.5 it is 0.5 - 2 * 0.5 = -0.5.
    wipe.Coefficient = {direction, strength, ratio - strength * (1 - ratio), 0};
    // The coefficient reaches the material in `GetModifiedMaterial`, so the image has to ask for
    // its material again.
    cover->SetMaterialDirty();
    EXPECT_TRUE(Shows(left, right)) << direction << " " << strength << " " << ratio;
  }
  Destroy(wipe.Own);
  cover->SetMaterialDirty();
  EXPECT_TRUE(Shows(Red, Red)) << "its own material is back";
}

TEST_F(ShadersTest, ABackgroundShowsThePictureOfItsMaterial) {
  Show(R"(<Image name="back" rect="0 0 200 200" Sprite="icon/star"/>)");
  Ref<Material> material = Material::New(FindShader("Ui/Background"));
  Get<Image>("back")->SetMaterial(material);
  // A clear picture must leave the black ground, though the image has a sprite: what counts is the
  // material's picture.
  material->SetTexture("_MainImage", Texture::New(1, 1, {0, 0, 0, 0}));
  EXPECT_TRUE(Shows(Black, Black));
  material->SetTexture("_MainImage", Halves(red, blue));
  EXPECT_TRUE(Shows(Red, Blue));
}

TEST_F(ShadersTest, PicturesScrollByTheirOwnOffsets) {
  for (bool isMesh : {false, true}) {
    std::string family = isMesh ? "Effect/Mesh/" : "Effect/";
    SCOPED_TRACE(family);
    Ref<Material> material = ShowInWorld(family + "Scroll", isMesh, Halves(red, blue));
    EXPECT_TRUE(Shows(Red, Blue));
    // Of -7.5 only the half matters when the picture repeats, so the sides change places. The
    // whole 3 upwards changes nothing.
    material->SetTextureOffset("_MainTex", {-7.5f, 3});
    EXPECT_TRUE(Shows(Blue, Red)) << "it repeats";
    Camera& camera = *FindFirst<Camera>();
    camera.SetBackground(green);
    material->SetInt("_IsAdditive", 1);
    // Added to the green ground, blue gives (0, 255, 255) and red gives (255, 255, 0).
    EXPECT_TRUE(Shows({0, 255, 255}, {255, 255, 0}));

    camera.SetBackground(black);
    // The main picture keeps its offset and so is still blue, then red. It is multiplied by one
    // layer and the other is added: blue * white + black is blue, red * black + green is green.
    material->SetShader(FindShader(family + "ScrollLayers"));
    material->SetTexture("_MulTex", Halves(white, black));
    material->SetTexture("_AddTex", Halves(black, green));
    EXPECT_TRUE(Shows(Blue, Green));
    material->SetTextureOffset("_MulTex", {0.5f, 0});
    // The multiplying layer has changed sides: blue * black + black is black, red * white + green
    // is yellow.
    EXPECT_TRUE(Shows(Black, {255, 255, 0}));
    material->SetTextureOffset("_AddTex", {0.5f, 0});
    EXPECT_TRUE(Shows(Green, Red));
    // Else `FindFirst` could find this camera again in the second round.
    DestroyNow(camera.SceneObject());
  }
}

TEST_F(ShadersTest, APrismBlendsItsColourIntoTheRainbow) {
  Ref<Material> material = ShowInWorld("Effect/Prism", false, Halves(white, black));
  // Without `_Blend` the picture is just multiplied by the colour: white turns blue and black
  // stays.
  material->SetColor(blue);
  EXPECT_TRUE(Shows(Blue, Black));
  material->SetFloat("_Blend", 1);
  EXPECT_FALSE(Shows(Blue, Black));
  material->SetColor(blue.WithAlpha(0));
  EXPECT_TRUE(Shows(Black, Black));
}

TEST_F(ShadersTest, ASheenCrossesItsMaskAndNothingElse) {
  Ref<Material> material = ShowInWorld("Effect/Sheen", false, Halves(white, white));
  material->SetTexture("_MaskTex", Halves(white, {0, 0, 0, 0}));
  material->SetColor(red);
  int lit = 0;
  // Two seconds in steps of a tenth. A step counts as lit when either half is not black.
  for (int step = 0; step < 20; step++) {
    App::Step(0.1f);
    lit += !Shows(Black, Black);
  }
  EXPECT_GT(lit, 0);
  EXPECT_LT(lit, 5) << "over the right half it is not seen";
}

TEST_F(ShadersTest, SpritesOfAStageFadeIntoTheirOutlineColour) {
  Ref<Material> material = ShowInWorld("Stage/Shine", false, Halves(white, white.WithAlpha(0.5f)));
  material->SetColor(red);
  material->SetColor("_OutlineColor", blue);
  // The right half has alpha 0.5, so its colour is halfway between red and blue, (0.5, 0, 0.5).
  // Multiplied by that alpha it is a quarter of 255 in both channels, 64.
  EXPECT_TRUE(Shows(Red, {64, 0, 64}));
  material->SetFloat("_Brightness", 0.5f);
  EXPECT_TRUE(Shows({128, 0, 0}, {32, 0, 32}));
  Destroy(material);
  App::Step();
  EXPECT_TRUE(Shows(Black, Black)) << "nothing is drawn with a material that is gone";
}

TEST_F(ShadersTest, FoliageSwaysByTheTimeOfTheGame) {
  ShowInWorld("Stage/Foliage", true, Halves(red, blue));
  auto pictureAt = [&](float seconds) {
    SetGlobalFloat("_GameTime", seconds);
    Draw();
    // Returns a copy, so the first picture is still there after the second drawing.
    return _picture.Data;
  };
  EXPECT_TRUE(pictureAt(0) != pictureAt(2));
}

TEST_F(ShadersTest, TheSkyOfARaidStreamsByItselfBehindItsPicture) {
  Ref<Material> material = ShowInWorld("Stage/RaidBackdrop", true, {});
  EXPECT_EQ(material->Shader()->Properties().size(), 11u);
  material->SetTexture("_MainImage", Halves(red, Color::Clear()));
  material->SetTexture("_BackgroundImage", Halves(blue, white));
  material->SetColor("_BackgroundColorMultiplier", {0, 1, 1});
  // On the right the main image is clear, and the white behind it times (0, 1, 1) is left.
  EXPECT_TRUE(Shows(Red, {0, 255, 255}));
  material->SetFloat("_MainImageHueOffset", 1.0f / 3);
  material->SetColor("_MainImageColorMultiplier", {1, 0.5f, 1});
  material->SetColor("_MasterColorMultiplier", {1, 1, 0});
  // A third of the colour circle turns red into green, which the multiplier halves to 128. On the
  // right (0, 1, 1) loses its blue to the master colour.
  EXPECT_TRUE(Shows({0, 128, 0}, Green));
  material->SetFloat("_MasterContrast", 0.5f);
  // Half the contrast pulls each channel halfway to 0.5: 0 becomes 0.25 or 64, 0.5 stays 128, 1
  // becomes 0.75 or 191.
  EXPECT_TRUE(Shows({64, 128, 64}, {64, 191, 64}));

  material->SetFloat("_flow_speed", 1);
  Draw();
  // Lies in the right half, where the main image is clear and the background can be seen moving.
  Rgb before = Pixel(22, 0);
  App::Step(0.25f);
  Draw();
  EXPECT_NE(Pixel(22, 0), before);
}

TEST_F(ShadersTest, ACopiedMaterialMakesOneTextGlow) {
  Show(R"(<RichText name="lit" rect="0 60 600 100" Text="1,234,567 ダメージ" FontSize="56" Align="MiddleCenter"/>
          <RichText name="plain" rect="0 -60 600 100" Text="1,234,567 ダメージ" FontSize="56" Align="MiddleCenter"/>)");
  auto reddish = [&](float middle) {
    App::Step();
    Draw();
    int count = 0;
    for (float y = middle - 50; y < middle + 50; y++) {
      // White letters and the black ground have as much red as blue, so only pixels of the orange
      // glow count.
      for (float x = -300; x < 300; x++) count += Pixel(x, y)[0] > Pixel(x, y)[2] + 60;
    }
    return count;
  };
  // A copy, since a change to the shared material would make the other text glow as well.
  Ref<Material> glow = Material::Copy(Get<RichText>("plain")->SharedMaterial());
  Get<RichText>("lit")->SetMaterial(glow);
  glow->SetColor("_GlowColor", {1, 0.7f, 0.1f});
  // A colour alone doesn't glow as long as the power has not been set.
  EXPECT_EQ(reddish(60), 0);
  glow->SetFloat("_GlowPower", 0.5f);
  int faint = reddish(60);
  glow->SetFloat("_GlowPower", 1);
  EXPECT_GT(faint, 1000);
  EXPECT_GT(reddish(60), faint + 1000);
  EXPECT_EQ(reddish(-60), 0);
  Save("text_glow");
  glow->SetFloat("_GlowPower", 0);
  EXPECT_EQ(reddish(60), 0);
}

}  // namespace
}  // namespace engine
