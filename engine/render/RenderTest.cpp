/*
 * Tests drawing from end to end: cameras, materials, property arrays, image effects, renderers and
 * the reading of pictures and materials from files. Most tests build a small scene, call Draw and
 * compare single pixels or count draws. Those about files first call UseFolder, which starts the
 * app on an empty folder of their own, and then write the content they load. Where faults are
 * provoked, the test announces them with ExpectError, and several then check which lines the log
 * holds.
 */
#include <png.h>

#include <fstream>

#include "engine/files/Files.h"
#include "engine/files/OrLog.h"
#include "engine/math/Random.h"
#include "engine/render/Camera.h"
#include "engine/render/Material.h"
#include "engine/render/PictureFile.h"
#include "engine/render/PictureTest.h"
#include "engine/render/WorldSprite.h"
#include "engine/testing/ExpectedErrors.h"
#include "engine/ui/Image.h"

namespace engine {

namespace {

// Counts how often the renderer really draws it, and can pass for solid so that a test can look at
// its edges.
struct CountingSprite : WorldSprite {
  void Draw(const detail::View& view, const detail::DrawEntry& entry) override {
    Count++;
    WorldSprite::Draw(view, entry);
  }
  bool IsSolid() const override { return HasEdges; }
  int Count = 0;
  bool HasEdges = false;
  FIELDS_ON(WorldSprite)
};

// UseFolder must run before Write and WritePicture, which put their files below the folder it
// sets.
class RenderTest : public PictureTest {
protected:
  // A file below the content, which is a folder of the test's own.
  void Write(const std::string& name, std::string_view text) {
    std::filesystem::path file = _folder / name;
    // Names may contain folders, such as "Atlas/page0.png", and a stream does not create them.
    std::filesystem::create_directories(file.parent_path());
    std::ofstream(file, std::ios::binary) << text;
  }
  void WritePicture(const std::string& name, int width, int height) {
    // Leaves an empty file, only to have its folders made before the picture replaces it.
    Write(name, "");
    // Four bytes of 255 for each pixel: opaque white.
    std::vector<uint8_t> pixels(static_cast<size_t>(width) * height * 4, 255);
    detail::WritePng(_folder / name, {width, height, std::move(pixels)});
  }
  void UseFolder() {
    _folder = std::filesystem::path(testing::TempDir()) / "render_test";
    // Files of an earlier run would otherwise still be found, and a test for a missing one could
    // fail.
    std::filesystem::remove_all(_folder);
    App::Start({.Graphics = GraphicsMode::Offscreen, .ManualClock = true, .ContentPath = _folder});
  }

  std::filesystem::path _folder;
};

// A turned camera with a shifted picture in half of the screen must still map a pixel to a place
// and back, in both projections.
TEST_F(RenderTest, CamerasTurnPixelsIntoPlacesAndBack) {
  auto object = SceneObject::New("camera");
  auto& camera = object->Add<Camera>();
  object->Transform()->SetPosition({1, 2, 3});
  object->Transform()->SetEuler({10, 120, 5});
  camera.SetViewport({0.5f, 0, 0.5f, 1});
  camera.SetShift({0.3f, -0.2f});
  for (bool orthographic : {false, true}) {
    camera.SetOrthographic(orthographic);
    // The screen is 1138 by 640, so the viewport covers x from 569 to 1138. All three pixels lie
    // in it, the second near its middle.
    for (Vec2 pixels : {Vec2{700, 100}, {854, 320}, {1100, 600}}) {
      Vec3 point = camera.ScreenToWorld(pixels, 7);
      Vec3 seen = camera.WorldToScreen(point);
      EXPECT_NEAR(seen.x, pixels.x, 0.01f);
      EXPECT_NEAR(seen.y, pixels.y, 0.01f);
      EXPECT_NEAR(seen.z, 7, 0.001f);
      Ray ray = camera.ScreenRay(pixels);
      // The depth of 7 runs along the view, not along the ray, so the distance on the ray is found
      // by projecting the point onto it.
      EXPECT_NEAR(Distance(ray.At(Dot(point - ray.Origin, ray.Direction)), point), 0, 0.001f);
    }
  }
  // A place behind the camera is told by its negative depth.
  EXPECT_LT(camera.WorldToScreen(object->Transform()->Position() - object->Transform()->Forward()).z, 0);
  // Being there is not enough for a camera to be the main one; it needs the tag.
  EXPECT_FALSE(Camera::Main());
  object->SetTag("MainCamera");
  EXPECT_EQ(Camera::Main(), &camera);
  auto& copy = SceneObject::New("copy")->Add<Camera>();
  copy.CopyFrom(camera);
  EXPECT_NEAR(Distance(copy.ScreenToWorld({700, 100}, 7), camera.ScreenToWorld({700, 100}, 7)), 0, 0.001f);
  // The target is the one setting here that a copy does not take over.
  camera.SetTarget(RenderTexture::New(8, 8, 0, 1));
  copy.CopyFrom(camera);
  EXPECT_FALSE(copy.Target());
}

// A material keeps values only for properties of its shader, and carries them along when copied or
// given another shader.
TEST_F(RenderTest, MaterialsHoldWhatTheirShaderDeclares) {
  EXPECT_FALSE(FindShader("Nothing"));
  Ref<Material> material = Material::New(FindShader("Ui/DissolveTransition"));
  EXPECT_TRUE(material->Has("_CutOffRange"));
  EXPECT_FALSE(material->Has("_Whiteout"));
  // Setting an undeclared property is ignored without an error, and reading it still gives 0.
  material->SetFloat("_Whiteout", 1);
  EXPECT_EQ(material->GetFloat("_Whiteout"), 0);
  material->SetFloat(PropertyId("_Range"), 0.25f);
  material->SetInt("_IsVFlip", 1);
  material->SetColor({1, 0, 0, 0.5f});
  Ref<Material> copy = Material::Copy(material);
  // The copy has values of its own, so the original stays at 0.25.
  copy->SetFloat("_Range", 1);
  EXPECT_EQ(material->GetFloat("_Range"), 0.25f);
  // The new shader has _Range and the color but not _IsVFlip, so the first two survive and the
  // last is gone.
  copy->SetShader(FindShader("Ui/MaskTransition"));
  EXPECT_EQ(copy->GetFloat("_Range"), 1) << "both shaders have it";
  EXPECT_EQ(copy->Color(), Color(1, 0, 0, 0.5f));
  EXPECT_FALSE(copy->Has("_IsVFlip"));
}

TEST_F(RenderTest, ArraysOfEachKindAreFloatsInARow) {
  PropertyBlock block;
  const std::vector<Color> colors{{1, 0, 0, 0.5f}, {0, 1, 0, 1}};
  block.SetColorArray("_Colors", colors);
  EXPECT_EQ(block.GetColorArray("_Colors"), colors);
  // Two colors make 8 floats; the second vector is floats 4 to 7, the same as the second color.
  EXPECT_EQ(block.GetVectorArray("_Colors").at(1), Vec4(0, 1, 0, 1));
  EXPECT_TRUE(block.GetMatrixArray("_Colors").empty()) << "too few for one";
  const std::vector<Mat4> matrices{{}, Mat4::Placement({1, 2, 3}, {}, {1, 1, 1})};
  block.SetMatrixArray("_Places", matrices);
  EXPECT_EQ(block.GetMatrixArray("_Places"), matrices);
  // The second matrix starts at 16, and its number 13 is the y of its position, here 2.
  EXPECT_EQ(block.GetFloatArray("_Places").at(16 + 13), 2);
}

// A red cover lies on a larger green picture. Green in a result thus means that the effect lets
// the back show through, black that it hides it.
TEST_F(RenderTest, ImageEffects) {
  Show(
      R"(<Image name="back" rect="0 0 400 400" Color="#00ff00"/><Image name="cover" rect="0 0 200 200" Color="#ff0000"/>)");
  auto cover = Get<Image>("cover");
  // Dark on the left.
  Ref<Texture> ramp = Texture::New(2, 1, {0, 0, 0, 255, 255, 255, 255, 255});
  struct {
    const char* Shader;
    std::vector<std::pair<const char*, float>> Values;
    std::array<int, 3> Left, Right;
  } cases[] = {
      {"Corvane/Ui/Whiteout", {{"_Whiteout", 0}}, Red, Red},
      {"Corvane/Ui/Whiteout", {{"_Whiteout", 1}}, White, White},
      {"Corvane/Ui/WhiteoutWithMask", {{"_Whiteout", 1}}, White, White},
      {"Ui/MaskTransition", {{"_Range", 1}}, Green, Green},
      {"Ui/MaskTransition", {{"_Range", 0.5f}}, Black, Green},
      {"Ui/MaskTransition", {{"_Range", 0}}, Black, Black},
      {"Ui/MaskTransition", {{"_Range", 0}, {"_IsInvert", 1}}, Green, Green},
      {"Ui/MaskTransition", {{"_Range", 1}, {"_IsInvert", 1}}, Black, Black},
      {"Ui/DissolveTransition", {{"_Range", 0}}, Green, Green},
      {"Ui/DissolveTransition", {{"_Range", 0.5f}}, Black, Green},
      {"Ui/DissolveTransition", {{"_Range", 0.5f}, {"_IsHFlip", 1}, {"_IsCutOff", 1}}, Green, Black},
      {"Ui/DissolveTransition", {{"_Range", 1}, {"_IsAlphaBlend", 1}}, Black, Black},
  };
  for (auto& c : cases) {
    Ref<Material> material = Material::New(FindShader(c.Shader));
    material->SetTexture("_MaskTex", ramp);
    for (auto& [name, value] : c.Values) material->SetFloat(name, value);
    cover->SetMaterial(material);
    Draw();
    // The cover reaches from -100 to 100, so both pixels lie just inside its edges, one in each
    // half of the ramp.
    EXPECT_EQ(Pixel(-95, 0), c.Left) << c.Shader << " " << c.Values[0].second;
    EXPECT_EQ(Pixel(95, 0), c.Right) << c.Shader << " " << c.Values[0].second;
  }
}

TEST_F(RenderTest, RenderersShareOrOwnTheirMaterials) {
  auto sprite = [] { return Ref<WorldSprite>(SceneObject::New("sprite")->Add<WorldSprite>()); };
  Ref<WorldSprite> first = sprite(), second = sprite();
  Ref<Material> shared = Material::New(FindShader("Corvane/Ui/Whiteout"));
  first->SetSharedMaterials({shared});
  second->SetSharedMaterials({shared});
  // Asking for Material gives the renderer a copy of its own, so neither the shared material nor
  // the second sprite sees the change.
  first->Material()->SetFloat("_Whiteout", 1);
  EXPECT_EQ(first->Material()->GetFloat("_Whiteout"), 1) << "copied once";
  EXPECT_EQ(second->SharedMaterials()[0], shared);
  EXPECT_EQ(shared->GetFloat("_Whiteout"), 0);

  second->SetSprite(
      Sprite::New(Texture::New(2, 2, {255, 0, 0, 255, 255, 0, 0, 255, 255, 0, 0, 255, 255, 0, 0, 255}), {0, 0, 2, 2}));
  auto& camera = SceneObject::New("camera")->Add<Camera>();
  camera.Transform()->SetPosition({0, 0, -1});
  Draw();
  EXPECT_EQ(Pixel(0, 0), Red);
  EXPECT_FALSE(second->HasProperties());
  PropertyBlock block;
  // The shared material still says 0, yet the picture turns white: properties of a renderer
  // prevail over its material.
  block.SetFloat("_Whiteout", 1);
  second->SetProperties(block);
  Draw();
  EXPECT_EQ(Pixel(0, 0), White);
  // Two pixels make two units in the world, half of which is the extent.
  EXPECT_EQ(second->Bounds().Extents, Vec3(1, 1, 0));
}

// Draw may reuse the last picture as long as nothing visible has changed. The sprite counts the
// real draws.
TEST_F(RenderTest, DrawsAgainOnlyWhatLooksDifferent) {
  Ref<SceneObject> label = Show(R"(<Image name="image" rect="300 0 10 10"/>)");
  auto& camera = SceneObject::New("camera")->Add<Camera>();
  auto& sprite = SceneObject::New("sprite")->Add<CountingSprite>();
  Ref<Texture> texture = Texture::New(1, 1, {255, 0, 0, 255});
  Ref<Material> material = Material::New(FindShader("Corvane/Ui/Whiteout"));
  sprite.SetSprite(Sprite::New(texture, {0, 0, 1, 1}));
  sprite.SetSharedMaterials({material});
  sprite.Transform()->SetPosition({0, 0, 1});
  Draw();
  Steps(3);
  Draw();
  // Time alone, three steps of it, is no reason to draw again.
  EXPECT_EQ(sprite.Count, 1);
  // Each of these must lead to a new draw, whether it touches the sprite itself, its texture or
  // material, the camera, the overlay, a global value or the screen.
  const std::vector<std::function<void()>> changes{
      [&] { material->SetFloat("_Whiteout", 1); },
      [&] {
        texture->Write(0, 0, 1, 1, std::array<uint8_t, 4>{0, 0, 255, 255}.data());
      },
      [&] { camera.SetFieldOfView(50); },
      [&] { camera.SetBackground(Color::White()); },
      [&] {
        sprite.Transform()->SetLocalScale({2, 2, 2});
      },
      [&] {
        sprite.SetColor({1, 1, 1, 0.5f});
      },
      [&] { Get<Image>("image")->SetAlpha(0.5f); },
      [&] { SetGlobalFloat("_GameTime", 1); },
      [&] { Screen::SetResolution(500, 500); },
  };
  // Changes are not undone, so the counts add up: 2 after the first, 3 after the second.
  for (size_t i = 0; i < changes.size(); i++) {
    changes[i]();
    Draw();
    EXPECT_EQ(sprite.Count, 2 + i) << "change " << i;
  }
}

TEST_F(RenderTest, SamplesSmoothTheEdgesOfSolids) {
  Show(R"(<Image rect="500 0 20 20"/>)");
  auto& camera = SceneObject::New("camera")->Add<Camera>();
  camera.SetBackground({0, 0, 1, 1});
  auto& sprite = SceneObject::New("sprite")->Add<CountingSprite>();
  sprite.SetSprite(Sprite::New(Texture::New(1, 1, {255, 0, 0, 255}), {0, 0, 1, 1}));
  // Makes the sprite count as solid.
  sprite.HasEdges = true;
  sprite.Transform()->SetPosition({0, 0, 2});
  // Turned, so that its edges cut across pixels instead of running along them.
  sprite.Transform()->SetEuler({0, 0, 30});
  auto mixedPixels = [&] {
    Draw();
    int count = 0;
    // Adds 1 for each pixel in the middle row that is a mixture of sprite and background.
    for (int x = -400; x < 400; x++) count += Pixel(x, 0) != Red && Pixel(x, 0) != Blue;
    return count;
  };
  // With one sample a pixel is either wholly red or wholly blue.
  EXPECT_EQ(mixedPixels(), 0);
  Screen::SetMultiSample(4);
  EXPECT_GT(mixedPixels(), 0);
  // Only edges are mixed; the inside keeps its pure color.
  EXPECT_EQ(Pixel(0, 0), Red);
  EXPECT_EQ(Pixel(500, 0), White) << "the overlay comes after the camera";
}

TEST_F(RenderTest, PicturesComeFromPagesOrFiles) {
  ExpectError("broken.png");
  UseFolder();
  // The frame takes 40 by 20 pixels of the page; its scale of 2 makes it a sprite of 20 by 10.
  Write("Atlas/pages.json",
        R"({"Pages":["page0.png"],"Sprites":[{"Name":"ui/frame","Page":0,"X":10,"Y":20,"Width":40,"Height":20,)"
        R"("Scale":2,"Border":[1,2,3,4],"Pivot":[0,1]}]})");
  WritePicture("Atlas/page0.png", 64, 64);
  WritePicture("Resources/photo.png", 30, 10);
  // A file of the same name beside the picture describes the sprite: 30 by 10 pixels at scale 2
  // give 15 by 5, while the texture keeps its 30.
  Write("Resources/photo.xml", R"(<Sprite Scale="2" Border="4 4 4 4"/>)");
  Write("Resources/broken.png", "no picture");
  Ref<Sprite> frame = Resources::Load<Sprite>("ui/frame");
  ASSERT_TRUE(frame);
  EXPECT_EQ(frame->Name(), "frame");
  EXPECT_EQ(frame->Size(), Vec2(20, 10));
  EXPECT_EQ(frame->Border(), Vec4(1, 2, 3, 4));
  EXPECT_EQ(frame->Pivot(), Vec2(0, 1));
  EXPECT_EQ(Resources::Load<Texture>("ui/frame")->Width(), 40) << "cut out for shaders";
  Ref<Sprite> photo = Resources::Load<Sprite>("photo");
  ASSERT_TRUE(photo);
  EXPECT_EQ(photo->Size(), Vec2(15, 5));
  EXPECT_EQ(photo->Border(), Vec4(4, 4, 4, 4));
  EXPECT_EQ(photo->Texture()->Width(), 30);
  // A missing picture gives null silently, whereas a broken one also leaves a line in the log.
  EXPECT_FALSE(Resources::Load<Sprite>("missing"));
  EXPECT_TRUE(Log::Lines().empty());
  EXPECT_FALSE(Resources::Load<Texture>("broken"));
  ASSERT_EQ(Log::Lines().size(), 1);
  EXPECT_NE(Log::Lines()[0].find("broken.png"), std::string::npos);
  Log::ClearLines();
}

TEST_F(RenderTest, PicturesThatMayComeLaterAreTheSame) {
  ExpectError("broken.png");
  UseFolder();
  WritePicture("Resources/photo.png", 30, 10);
  Write("Resources/broken.png", "no picture");
  Load<Sprite> photo = Resources::LoadAsync<Sprite>("photo");
  Load<Texture> broken = Resources::LoadAsync<Texture>("broken"), missing = Resources::LoadAsync<Texture>("missing");
  // Nothing is ready at once; a single step then finishes all three, the failed ones with an empty
  // result.
  EXPECT_FALSE(photo.IsDone());
  App::Step();
  ASSERT_TRUE(photo.IsDone() && photo.Result());
  EXPECT_EQ(photo.Result()->Texture()->Width(), 30);
  // Both ways lead to the same object, not just to equal ones.
  EXPECT_EQ(photo.Result(), Resources::Load<Sprite>("photo"));
  EXPECT_TRUE(broken.IsDone() && !broken.Result());
  EXPECT_TRUE(missing.IsDone() && !missing.Result());
  // The line comes from the broken picture. The missing one logs nothing.
  ASSERT_EQ(Log::Lines().size(), 1) << "it is read once";
  Log::ClearLines();
}

TEST_F(RenderTest, MaterialsComeFromFiles) {
  ExpectError("[layout]");
  UseFolder();
  WritePicture("Resources/rule.png", 4, 4);
  // The shader has no _Old. That is logged, but the material loads with its other values.
  Write("Resources/cover.xml",
        R"(<Material Shader="Ui/MaskTransition" _Color="#ff0000" _MaskTex="rule" _Range="0.5" _Old="1"/>)");
  // Neither value can be used: both are logged, and _Range then reads 1.
  Write("Resources/wrong.xml", R"(<Material Shader="Ui/MaskTransition" _MaskTex="nowhere" _Range="nan"/>)");
  // The tag is never closed, so no material comes of it.
  Write("Resources/cut.xml", R"(<Material Shader="Ui/MaskTransition" _Range="0.5")");
  Write("Resources/lost.xml", R"(<Material Shader="Lost"/>)");
  Ref<Material> cover = Resources::Load<Material>("cover");
  ASSERT_TRUE(cover);
  EXPECT_EQ(cover->Color(), Color(1, 0, 0));
  EXPECT_EQ(cover->GetFloat("_Range"), 0.5f);
  EXPECT_EQ(cover->GetTexture("_MaskTex")->Width(), 4);
  EXPECT_FALSE(Resources::Load<Material>("lost"));
  EXPECT_EQ(Resources::Load<Material>("wrong")->GetFloat("_Range"), 1);
  EXPECT_FALSE(Resources::Load<Material>("cut"));
  // In the order of loading, not of writing. Two belong to "wrong", so four files give five lines.
  const char* const faults[] = {"cover:1: the shader has no property", "lost:1: unknown shader",
                                "wrong:1: _MaskTex takes no", "wrong:1: _Range takes no", "cut:1: "};
  ASSERT_EQ(Log::Lines().size(), std::size(faults));
  for (size_t i = 0; i < std::size(faults); i++)
    EXPECT_TRUE(Log::Lines()[i].find(faults[i]) != std::string::npos) << Log::Lines()[i];
  Log::ClearLines();
}

// Damaged pictures must either be refused or give a whole picture, but never one whose data does
// not fit its size.
TEST_F(RenderTest, BrokenPicturesAreRefused) {
  ExpectError("bad.png");
  UseFolder();
  WritePicture("good.png", 20, 20);
  std::string good = ReadBytes(_folder / "good.png").value();
  Log::SetFilter(LogLevel::None);
  // A fixed seed repeats the same damage on each run, so a failure can be found again.
  Random::SetSeed(1);
  for (int round = 0; round < 500; round++) {
    std::string bad = good;
    // Bytes before 8 are the PNG signature. It stays whole, so that the damage meets the later
    // stages of reading.
    for (int i = 0; i < 3; i++)
      bad[Random::Int(8, static_cast<int>(bad.size()))] = static_cast<char>(Random::Int(0, 256));
    // Every other picture is cut short as well, perhaps to nothing.
    if (round % 2) bad.resize(Random::Int(0, static_cast<int>(bad.size())));
    Write("bad.png", bad);
    detail::Picture picture =
        detail::OrLog("bad.png", [&] { return detail::ReadPng(_folder / "bad.png"); }).value_or(detail::Picture());
    // A refused picture is replaced by an empty one, for which this must hold too.
    EXPECT_EQ(picture.Data.size(), static_cast<size_t>(picture.Width) * picture.Height * 4);
  }
}

TEST_F(RenderTest, PicturesAreReadAsTheyWereWritten) {
  constexpr int width = 70, height = 90;
  std::vector<uint8_t> pixels;
  Random::SetSeed(1);
  // Smooth ones, flat ones and noise are packed in different ways, line by line.
  for (int y = 0; y < height; y++) {
    // Rows 0 to 49 rise smoothly, rows 50 to 69 hold one value each, such as 12 for row 50, and
    // the last 20 are noise. Sums above 255 wrap in the cast.
    for (int i = 0; i < width * 4; i++) {
      int smooth = i * y / 50 + (i % 4) * 40;
      pixels.push_back(static_cast<uint8_t>(y < 50 ? smooth : y < 70 ? y / 4 : Random::Int(0, 256)));
    }
  }
  // With this flag libpng favors speed over size, so the same pixels arrive packed in another way.
  for (int flags : {0, PNG_IMAGE_FLAG_FAST}) {
    png_image image{.version = PNG_IMAGE_VERSION, .width = width, .height = height, .format = PNG_FORMAT_RGBA};
    image.flags = flags;
    std::string bytes(100000, 0);
    // Goes in as the room available and comes back as the bytes used. The raw pixels are 25200
    // bytes, so 100000 leave plenty.
    size_t size = bytes.size();
    ASSERT_TRUE(png_image_write_to_memory(&image, bytes.data(), &size, 0, pixels.data(), 0, nullptr));
    detail::Picture read = detail::DecodePng({bytes.data(), size}, 2);
    EXPECT_EQ(read.Height, height + 2);
    std::vector<uint8_t> expected = pixels;
    // The 2 given to DecodePng asks for two more rows, filled with 255: 70 * 2 * 4 = 560 bytes at
    // the end.
    expected.resize(pixels.size() + width * 2 * 4, 255);
    EXPECT_EQ(read.Data, expected);
  }
}

TEST_F(RenderTest, PicturesOfFilesAreInMemoryWhileTheyAreShown) {
  Show(R"(<Image name="sky" Sprite="background/night" rect="0 0 300 200"/>)");
  Ref<Image> image = Get<Image>("sky");
  // Captured once, so the same texture is asked throughout, also while the image is hidden.
  auto isInMemory = [texture = image->Sprite()->Texture()] {
    return detail::FileTexture::From(*texture)->IsInMemory();
  };
  // One bright spot of the picture tells whether it is on the screen.
  auto isMoonShown = [&] { return Pixel(77, 34)[0] > 200; };
  // Being set on an image does not load the pixels; the first draw does.
  EXPECT_FALSE(isInMemory());
  Draw();
  EXPECT_TRUE(isMoonShown());
  // The same release is tried in both states: it must spare a picture that is shown and drop one
  // that is hidden.
  for (bool isShown : {true, false}) {
    image->SceneObject()->SetActive(isShown);
    Draw();
    ReleaseUnreferenced();
    App::Step();
    EXPECT_EQ(isInMemory(), isShown);
  }
  EXPECT_FALSE(isMoonShown());
  // After the pixels were dropped, showing the image again must bring them back.
  image->SceneObject()->SetActive(true);
  Draw();
  EXPECT_TRUE(isMoonShown());
}

TEST_F(RenderTest, ScreenAndPicturesOfIt) {
  ExpectError("/nowhere/picture.png");
  Show(
      R"(<Image Sprite="ui/frame" rect="0 0 300 200" rot="0 0 10"/><RichText Text="同じ絵" rect="0 0 200 60" FontSize="30"/>)");
  EXPECT_EQ(Screen::Width(), 1138);
  EXPECT_EQ(Screen::SafeArea(), Rect(0, 0, 1138, 640));
  Draw();
  // A copy of the bytes, since the next Draw fills the same member.
  std::vector<uint8_t> first = _picture.Data;
  Draw();
  EXPECT_EQ(_picture.Data, first);
  Screen::SetResolution(569, 320);
  App::Step();
  Draw();
  EXPECT_EQ(_picture.Width, 569);
  // Half the resolution makes the picture 569 wide, but the native size stays.
  EXPECT_EQ(Screen::NativeWidth(), 1138);
  Log::SetFilter(LogLevel::None);
  // The folder does not exist, so saving must report failure by its result.
  EXPECT_FALSE(Screen::SavePng("/nowhere/picture.png"));
}

}  // namespace
}  // namespace engine
