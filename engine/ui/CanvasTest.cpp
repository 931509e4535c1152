/*
 * Checks canvases from the outside: a test builds a small scene from markup or by hand, draws it,
 * and compares pixels, names of touched objects or built meshes with values worked out beforehand.
 * A rect in the markup gives centre and size, measured from the middle of the parent with y
 * upwards, so 40 0 200 100 spans -60 to 140 across. Changes pile up within a test, so its steps
 * depend on their order. Pixels are those of the last Draw, while a hit reflects the present state
 * without a new one.
 */
#include "engine/ui/Canvas.h"

#include "engine/render/Camera.h"
#include "engine/render/Material.h"
#include "engine/render/PictureTest.h"
#include "engine/render/WorldSprite.h"
#include "engine/text/Label.h"
#include "engine/ui/CanvasPainter.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextureImage.h"

namespace engine {

namespace {

// Half of it opaque red, half clear.
Ref<Sprite> HalfRed() {
  std::vector<uint8_t> pixels(4 * 16 * 16, 0);
  for (int i = 0; i < 16 * 16; i++) {
    // Columns 0 to 7 get red and alpha, the rest stay zero. Tests rely on the opaque half being
    // the left one.
    if (i % 16 < 8) pixels[i * 4] = pixels[i * 4 + 3] = 255;
  }
  return Sprite::New(Texture::New(16, 16, std::move(pixels)), {0, 0, 16, 16});
}

// Counts how often its mesh is built, which pixels can't tell: a needless rebuild gives the same
// picture.
struct CountingGraphic : Graphic {
  void BuildMesh(UiMesh& mesh) override {
    Count++;
    mesh.Use({});
    mesh.AddQuad(RectTransform()->Rect(), {}, PackColor(Color()));
  }
  int Count = 0;
  FIELDS_ON(Graphic)
};
REGISTER(CountingGraphic);

class CanvasTest : public PictureTest {
protected:
  // Takes the same coordinates as Pixel and gives an empty string where nothing is hit, so misses
  // are compared just like hits.
  std::string Hit(float x, float y) {
    auto hit = HitUi(At(x, y));
    return hit ? hit->Graphic->SceneObject()->Name() : "";
  }
};

TEST_F(CanvasTest, DrawsAndHitsInOneOrder) {
  Show(R"(
    <Image name="red" rect="0 0 200 200" Color="#ff0000"/>
    <Canvas name="above" rect="0 0 100 100" OwnOrder="true" Order="3"><Raycaster here="1"/>
      <Image name="green" rect="0 0 100 100" Color="#00ff00"/>
    </Canvas>
    <Image name="blue" rect="40 0 200 100" Color="#0000ff"/>
    <Image name="clear" rect="-80 0 20 20" Color="#ffffff00"/>
    <Image name="passing" rect="-80 0 20 20" Color="#ffffff" TakesTouches="false"/>)");
  // At 0 the canvas of order 3 covers blue, though blue comes later in the tree. At -80 picture
  // and touch part ways: the white image on top lets touches pass, and the one beneath takes them
  // despite its alpha of 0.
  struct {
    float X;
    std::array<int, 3> Color;
    const char* Name;
  } cases[] = {{0, Green, "green"}, {70, Blue, "blue"}, {-80, White, "clear"}, {-95, Red, "red"}, {-300, Black, ""}};
  Draw();
  for (auto& c : cases) {
    EXPECT_EQ(Pixel(c.X, 0), c.Color) << c.X;
    EXPECT_EQ(Hit(c.X, 0), c.Name) << c.X;
  }
  // Touches pass over the graphics of a canvas whose raycaster is off, so blue beneath gets them.
  Get<Raycaster>("above")->SetEnabled(false);
  EXPECT_EQ(Hit(0, 0), "blue");
  Get<Canvas>("above")->SetOrder(-1);
  Draw();
  EXPECT_EQ(Pixel(0, 0), Blue);
  // Without an order of its own the canvas is painted at its place in the tree: after red, and
  // after blue too once that has been moved to the front.
  Get<Canvas>("above")->SetOwnOrder(false);
  Get<Image>("blue")->Transform()->MoveFirst();
  Draw();
  EXPECT_EQ(Pixel(0, 0), Green);
}

// Large areas are drawn without blending where nothing could be seen through them.
TEST_F(CanvasTest, ALargePictureHidesWhatLiesBelowOnlyWhereItIsOpaque) {
  Show(R"(
    <Image rect="0 0 600 400" Color="#0000ff"/>
    <Object name="group"><CanvasGroup here="1"/><Image name="large" rect="0 0 500 300"/></Object>)");
  // The full sprite is the left half of the same texture, so whether it is opaque depends on the
  // part shown, not on the texture as a whole.
  const Ref<Sprite> half = HalfRed(), full = Sprite::New(half->Texture(), {0, 0, 8, 16});
  // The large image spans -250 to 250, so -200 and 200 fall into its two halves. At alpha 0.2 red
  // over blue gives 0.2 * 255 = 51 and 0.8 * 255 = 204: an opaque sprite must still be blended
  // when a group fades it.
  struct {
    Ref<Sprite> Shown;
    float Alpha;
    std::array<int, 3> Left, Right;
  } cases[] = {
      {full, 1, Red, Red}, {half, 1, Red, Blue}, {full, 0, Blue, Blue}, {full, 0.2f, {51, 0, 204}, {51, 0, 204}}};
  for (auto& c : cases) {
    Get<Image>("large")->SetSprite(c.Shown);
    Get<CanvasGroup>("group")->SetAlpha(c.Alpha);
    Draw();
    EXPECT_EQ(Pixel(-200, 0), c.Left) << c.Alpha;
    EXPECT_EQ(Pixel(200, 0), c.Right) << c.Alpha;
  }
  Get<Image>("large")->SetSprite(full);
  Get<CanvasGroup>("group")->SetAlpha(1);
  // Zeroes just the part the sprite shows. No component changes here, so the painter has to notice
  // the texture's new contents and stop treating the picture as opaque.
  half->Texture()->Write(0, 0, 8, 16, std::vector<uint8_t>(4 * 8 * 16).data());
  Draw();
  EXPECT_EQ(Pixel(0, 0), Blue) << "it has been made clear";
}

// Alpha multiplies down the tree, across a nested canvas with its own order too: 255 * 0.5 is
// about 128, and 255 * 0.5 * 0.5 about 64. A group that ignores its parents starts afresh and
// stays white.
TEST_F(CanvasTest, GroupsMultiplyAndBlock) {
  Show(R"(
    <CanvasGroup name="outer" rect="0 0 400 200" Alpha="0.5">
      <Image name="half" rect="-100 0 100 100"/>
      <Canvas name="nested" rect="0 0 100 100" OwnOrder="true" Order="1"><Raycaster here="1"/>
        <CanvasGroup name="inner" here="1" Alpha="0.5"/>
        <Image name="quarter" rect="0 0 100 100"/>
      </Canvas>
      <CanvasGroup rect="100 0 100 100" IgnoresParents="true"><Image name="full" rect="0 0 100 100"/></CanvasGroup>
    </CanvasGroup>)");
  Draw();
  EXPECT_NEAR(Pixel(-100, 0)[0], 128, 1);
  EXPECT_NEAR(Pixel(0, 0)[0], 64, 1);
  EXPECT_EQ(Pixel(100, 0), White);
  auto outer = Get<CanvasGroup>("outer");
  outer->SetAlpha(0);
  Draw();
  EXPECT_EQ(Pixel(0, 0), Black);
  EXPECT_EQ(Hit(0, 0), "quarter") << "invisible graphics take touches too";
  // This reaches the nested canvas as well, but not the group that ignores its parents. The same
  // holds for being interactable below.
  outer->SetBlocksTouches(false);
  EXPECT_EQ(Hit(-100, 0), "");
  EXPECT_EQ(Hit(0, 0), "");
  EXPECT_EQ(Hit(100, 0), "full");
  outer->SetInteractable(false);
  EXPECT_FALSE(IsInteractable(*Get<Image>("half")));
  EXPECT_TRUE(IsInteractable(*Get<Image>("full")));
}

// The window spans -250 to -150, so -260 is outside it though the wide image reaches to -350. The
// turned square has its corners 70.7 from the centre and its sides 50: (0, 65) lies inside and
// (45, 45), 63.6 away, outside. Unturned, it would be the other way round. The shape has a colour
// of alpha 0 and still masks by its sprite.
TEST_F(CanvasTest, MasksCutWhatLiesBelow) {
  Show(R"(
    <Mask name="window" rect="-200 0 100 100"><Image name="wide" rect="0 0 300 60"/></Mask>
    <Mask name="turned" rect="0 0 100 100" rot="0 0 45"><Image rect="0 0 300 300"/></Mask>
    <Image name="shape" rect="200 0 160 160" Color="#ffffff00"><Mask here="1"/><Image name="shaped" rect="0 0 400 400" Color="#0000ff"/></Image>)");
  Get<Image>("shape")->SetSprite(HalfRed());
  Draw();
  EXPECT_EQ(Pixel(-200, 20), White);
  EXPECT_EQ(Pixel(-260, 20), Black);
  EXPECT_EQ(Hit(-200, 20), "wide");
  EXPECT_EQ(Hit(-260, 20), "");
  EXPECT_EQ(Pixel(0, 65), White) << "the corner of the turned mask";
  EXPECT_EQ(Pixel(45, 45), Black);
  EXPECT_EQ(Pixel(160, 0), Blue);
  EXPECT_EQ(Pixel(240, 0), Black) << "the clear half of the picture";
  EXPECT_EQ(Pixel(110, 0), Black) << "beside the picture";
  Save("masks");
}

TEST_F(CanvasTest, ImagesKeepBordersAndFillInPart) {
  Show(R"(
    <Image name="frame" rect="-200 0 100 100"/>
    <Image name="right" rect="0 0 100 100" Fill="0.3"/>
    <Image name="up" rect="150 0 100 100" Fill="0.3" FillKind="Vertical"/>
    <Image name="round" rect="300 0 100 100" Fill="0.3" FillKind="Radial"/>)");
  // White with a red middle of 3 by 3 pixels, exactly what the borders of 3 leave over.
  std::vector<uint8_t> pixels(4 * 9 * 9, 255);
  for (int i = 0; i < 81; i++) {
    bool isInner = i % 9 > 2 && i % 9 < 6 && i / 9 > 2 && i / 9 < 6;
    if (isInner) pixels[i * 4 + 1] = pixels[i * 4 + 2] = 0;
  }
  Ref<Sprite> sprite = Sprite::New(Texture::New(9, 9, std::move(pixels)), {0, 0, 9, 9});
  sprite->SetBorder({3, 3, 3, 3});
  Get<Image>("frame")->SetSprite(sprite);
  Draw();
  EXPECT_EQ(Pixel(-200 + 49, 0), White);
  // Stretched evenly, the red third would end 16.7 from the centre, and this point at 20 would be
  // white.
  EXPECT_EQ(Pixel(-200 + 20, 20), Red) << "the middle piece takes the rest";
  // A fill of 0.3 covers 30 of 100 units, from -50 to -20, so -25 is lit and -15 is not. The
  // vertical one does the same from the bottom.
  EXPECT_EQ(Pixel(-25, 0), White);
  EXPECT_EQ(Pixel(-15, 0), Black);
  EXPECT_EQ(Pixel(150, -25), White);
  EXPECT_EQ(Pixel(150, -15), Black);
  // The radial fill sweeps 0.3 * 360 = 108 degrees. This point lies at 45 degrees, the next at 315
  // and the last at about 153.
  EXPECT_EQ(Pixel(320, 20), White) << "from the top clockwise";
  EXPECT_EQ(Pixel(280, 20), Black);
  EXPECT_EQ(Pixel(320, -40), Black);
  auto image = Get<Image>("right");
  image->SetSprite(sprite);
  image->UseNativeSize();
  EXPECT_EQ(image->RectTransform()->Rect().Size(), Vec2(9, 9));
  Save("images");
}

TEST_F(CanvasTest, ImagesKeepTheirShapeWhereTheyAreToldTo) {
  Show(R"(<Image name="inside" rect="0 0 100 100" Fit="Contain"/><Image name="cut" rect="0 0 100 100" Fit="Cover"/>
    <Image name="bar" rect="0 0 100 20" scale="0.5 1 1"/>)");
  Ref<Sprite> sprite = Sprite::New(Texture::New(20, 10, std::vector<uint8_t>(4 * 20 * 10, 255)), {0, 0, 20, 10});
  // Builds the mesh without drawing and measures its first quad from vertices 0 and 2, which are
  // opposite corners: the size in local units and the share of the texture's width it shows.
  auto firstQuad = [&](const char* name) {
    UiMesh mesh;
    Get<Image>(name)->SetSprite(sprite);
    Get<Image>(name)->BuildMesh(mesh);
    UiVertex from = mesh.Vertices[0], to = mesh.Vertices[2];
    return std::pair(Vec2(to.Position.x - from.Position.x, from.Position.y - to.Position.y),
                     std::abs(to.Uv.x - from.Uv.x));
  };
  // The sprite is twice as wide as high. Contained in 100 by 100 it becomes 100 by 50 and is shown
  // whole; to cover the square it would be 200 by 100, so half its width is cut off.
  EXPECT_EQ(firstQuad("inside"), std::pair(Vec2(100, 50), 1.0f));
  EXPECT_EQ(firstQuad("cut"), std::pair(Vec2(100, 100), 0.5f));
  // The bar is twice as high as the sprite, so an end of 5 should look 10 wide. At a horizontal
  // scale of 0.5 that takes 20 local units.
  sprite->SetBorder({5, 0, 5, 0});
  EXPECT_EQ(firstQuad("bar").first, Vec2(20, 20)) << "on the screen the end is half as wide as high, as in the sprite";
}

TEST_F(CanvasTest, ABarKeepsItsEndsWhileItUnfolds) {
  Show(R"(<Image name="bar" rect="0 0 100 20" scale="0.1 1 1"/>)");
  std::vector<uint8_t> pixels(4 * 20 * 10, 255);
  for (int i = 0; i < 20 * 10; i++) {
    bool isEnd = i % 20 < 5 || i % 20 >= 15;
    if (isEnd) pixels[i * 4 + 1] = pixels[i * 4 + 2] = 0;
  }
  Ref<Sprite> sprite = Sprite::New(Texture::New(20, 10, std::move(pixels)), {0, 0, 20, 10});
  sprite->SetBorder({5, 0, 5, 0});
  Get<Image>("bar")->SetSprite(sprite);
  Draw();
  // Unlike a move, a change of scale must build the mesh anew. At full scale the ends are 5 * 20 /
  // 10 = 10 wide, from -50 to -40; those made for a tenth of the scale would be far wider and
  // would leave -35 red.
  Get<Image>("bar")->Transform()->SetLocalScale({1, 1, 1});
  Draw();
  EXPECT_EQ(Pixel(-45, 0), Red);
  EXPECT_EQ(Pixel(-35, 0), White);
}

TEST_F(CanvasTest, TintFadesOverTheColour) {
  Show(R"(<Image name="image" rect="0 0 100 100" Color="#ff00ff"/>)");
  auto image = Get<Image>("image");
  // The tint multiplies the colour, so magenta loses its blue and ends up red. Nothing changes
  // until time passes, as the first Draw shows.
  image->FadeTint({1, 1, 0, 1}, 1);
  Draw();
  EXPECT_EQ(Pixel(0, 0), (std::array{255, 0, 255}));
  Steps(30);
  EXPECT_NEAR(image->Tint().B, 0.5f, 0.001f);
  // With 30 steps making half of the one second, 61 in all lie past its end.
  Steps(31);
  Draw();
  EXPECT_EQ(Pixel(0, 0), Red);
}

TEST_F(CanvasTest, RebuildsOnlyWhatChanged) {
  Show(R"(<CountingGraphic name="first" rect="0 0 10 10"/><CountingGraphic name="second" rect="50 0 10 10"/>)");
  auto first = Get<CountingGraphic>("first"), second = Get<CountingGraphic>("second");
  Draw();
  Steps(3);
  // The two changes are made together so that one Draw tells them apart: a new place needs new
  // vertices in the stream but no new mesh, while a new colour is part of the mesh.
  first->Transform()->SetLocalPosition({20, 0});
  second->SetColor({1, 0, 0});
  Draw();
  EXPECT_EQ(Pixel(20, 0), White);
  EXPECT_EQ(first->Count, 1) << "moving makes no new mesh";
  EXPECT_EQ(second->Count, 2);
  // Graphics that are switched off or destroyed must also make the canvas paint anew, or the old
  // stream would go on showing them.
  second->SetEnabled(false);
  Draw();
  EXPECT_EQ(Pixel(50, 0), Black);
  DestroyNow(first->SceneObject());
  Draw();
  EXPECT_EQ(Pixel(20, 0), Black);
}

// A list of rows with a picture and a text each.
TEST_F(CanvasTest, DrawsPicturesAndTextsAtOneGoEach) {
  std::string rows;
  // Rows are 44 high and 50 apart, so they don't overlap, and the text of one can be drawn after
  // the pictures of the next without a visible difference. That lets 36 pictures, with and without
  // a sprite, go in one batch and 12 texts in another.
  for (int i = 0; i < 12; i++) {
    rows +=
        "<Image Sprite=\"ui/paper\" rect=\"0 " + std::to_string(280 - i * 50) +
        " 400 44\"><Label stretch=\"60 4 4 4\" Text=\"受け取る\" Color=\"#2b2550\"/>" +
        "<Image Sprite=\"icon/gift\" rect=\"-170 0 32 32\"/><Image rect=\"170 0 20 20\" Color=\"#ff8800\"/></Image>";
  }
  Ref<SceneObject> canvas = Show(rows);
  Draw();
  EXPECT_EQ(canvas->Get<Canvas>()->Painter().DrawCount(), 2);
  Save("rows");
}

TEST_F(CanvasTest, MagnifiedLettersAreAsSharpAsLargeOnes) {
  // Size 20 in a group scaled by 2 covers the same pixels as size 40. They match exactly only if
  // the glyphs are made for the magnified size rather than stretched.
  Show(R"(<Label rect="0 100 200 60" FontSize="40" Text="灯り"/>
    <CanvasGroup rect="0 -100 100 30" scale="2 2 1" Magnification="2">
      <Label stretch="0 0 0 0" FontSize="20" Text="灯り"/>
    </CanvasGroup>)");
  Draw();
  int lit = 0;
  for (float x = -100; x < 100; x++) {
    for (float y = -30; y < 30; y++) {
      ASSERT_EQ(Pixel(x, 100 + y), Pixel(x, -100 + y)) << x << " " << y;
      lit += Pixel(x, 100 + y) != Black;
    }
  }
  // Two empty areas would be equal as well, so some pixels must be lit.
  EXPECT_GT(lit, 100);
}

TEST_F(CanvasTest, RootsCoverTheirView) {
  auto object = SceneObject::NewRect("canvas");
  auto& canvas = object->Add<Canvas>();
  auto& scaler = object->Add<CanvasScaler>();
  auto cameraObject = SceneObject::New("camera");
  // Moved and turned, so that a canvas left at the origin or facing straight ahead would miss the
  // camera's view further down.
  cameraObject->Transform()->SetPosition({5, 6, -7});
  cameraObject->Transform()->SetEuler({0, 30, 0});
  auto& camera = cameraObject->Add<Camera>();
  // Worked out at each call, since the canvas changes its place and scale between the checks.
  auto corner = [&] { return object->RectTransform()->ToWorld(Vec3(object->RectTransform()->Rect().Max())); };

  Screen::SetResolution(2276, 1920);
  App::Step();
  EXPECT_EQ(canvas.Scale(), 2);
  EXPECT_EQ(object->RectTransform()->Rect().Size(), Vec2(1138, 960));
  EXPECT_EQ(corner().XY(), Vec2(2276, 1920)) << "without a camera the screen's pixels are the world";
  // By width the scale was 2276 / 1138 = 2. Matching the height instead gives 3, which follows at
  // once without a step.
  scaler.SetMatch(1);
  EXPECT_EQ(canvas.Scale(), 3);
  scaler.SetScaleWithScreen(false);
  EXPECT_EQ(canvas.Scale(), 1);

  canvas.SetCamera(camera);
  // With a camera the corner is somewhere in the world, but must be seen at the screen's upper
  // right pixel under either projection.
  for (bool orthographic : {false, true}) {
    camera.SetOrthographic(orthographic);
    App::Step();
    Vec3 seen = camera.WorldToScreen(corner());
    EXPECT_NEAR(seen.x, 2276, 0.1f);
    EXPECT_NEAR(seen.y, 1920, 0.1f);
  }
  // The middle of the screen has to lead back to the middle of the canvas.
  auto local = object->RectTransform()->ScreenToLocal({1138, 960}, camera);
  ASSERT_TRUE(local);
  EXPECT_LT(Length(*local), 0.1f);
}

TEST_F(CanvasTest, CamerasDecideWhatIsSeenAndTouched) {
  auto addCanvas = [](const Ref<Camera>& camera, CanvasMode mode, Color color, const char* name) {
    auto object = SceneObject::NewRect(name);
    auto& canvas = object->Add<Canvas>();
    object->Add<Raycaster>();
    canvas.SetCamera(camera);
    canvas.SetMode(mode);
    auto image = SceneObject::NewRect(name, object->Transform());
    image->RectTransform()->SetSize({200, 200});
    image->Add<Image>().SetColor(color);
    return object;
  };
  auto world = SceneObject::New("world")->Add<Camera>().SceneObject();
  world->Transform()->SetPosition({0, 0, -10});
  auto camera = world->Get<Camera>();
  camera->SetOrthographic(true);
  camera->SetOrthographicSize(320);
  auto top = SceneObject::New("top");
  // This camera draws later, by its depth of 1, and clears nothing, so the picture of the first
  // one stays beneath the menu.
  top->Add<Camera>().SetClear(CameraClear::Nothing);
  top->Get<Camera>()->SetDepth(1);

  auto board = addCanvas(camera, CanvasMode::World, {1, 0, 0}, "board");
  auto menu = addCanvas(top->Get<Camera>(), CanvasMode::Screen, {0, 0, 1}, "menu");
  auto picture = SceneObject::New("picture");
  picture->Transform()->SetPosition({0, 0, 5});
  picture->Transform()->SetLocalScale({20, 20, 1});
  auto& sprite = picture->Add<WorldSprite>();
  sprite.SetSprite(HalfRed());
  sprite.SetColor({1, 1, 1, 1});
  // Keeps this camera from drawing the sprite too. The menu is still seen and touched, so a mask
  // of 0 does not hide a canvas in screen mode.
  top->Get<Camera>()->SetCullingMask(0);

  Draw();
  EXPECT_EQ(Pixel(0, 0), Blue);
  EXPECT_EQ(Hit(0, 0), "menu");
  top->SetActive(false);
  Draw();
  EXPECT_EQ(Pixel(0, 0), Red);
  EXPECT_EQ(Hit(0, 0), "board");
  // The board ends at -100. The sprite, 16 * 20 = 320 wide, reaches to -160 with its red half on
  // the left, and its clear half leaves 150 black.
  EXPECT_EQ(Pixel(-150, 0), Red) << "the sprite behind the board";
  EXPECT_EQ(Pixel(150, 0), Black);
  board->SetLayer(LayerNumber("UI"));
  // Bit 0 alone leaves out the board's new layer but keeps the sprite. Hence the look at 50, where
  // the sprite is clear and red could come from the board alone.
  camera->SetCullingMask(1);
  Draw();
  EXPECT_EQ(Pixel(50, 0), Black);
  EXPECT_EQ(Hit(50, 0), "");
  // A canvas whose camera is gone covers the screen by itself.
  DestroyNow(top);
  Draw();
  EXPECT_EQ(Pixel(0, 0), Blue);
}

TEST_F(CanvasTest, ShowsWhatACameraDrewIntoATexture) {
  Show(R"(<TextureImage name="view" rect="0 0 200 100"/>)");
  auto object = SceneObject::New("camera");
  auto& camera = object->Add<Camera>();
  camera.SetBackground({0, 1, 0, 1});
  camera.SetTarget(RenderTexture::New(200, 100));
  camera.SetOrthographic(true);
  // Half the height of the target, so one unit is one pixel there and in the image of the same
  // size. The sprite then covers -16 to 16 across and 32 to 48 upwards; upside down, it would show
  // at -40.
  camera.SetOrthographicSize(50);
  auto sprite = SceneObject::New("sprite");
  sprite->Transform()->SetPosition({0, 40, 5});
  sprite->Transform()->SetLocalScale({2, 1, 1});
  sprite->Add<WorldSprite>().SetSprite(HalfRed());
  Get<TextureImage>("view")->SetTexture(camera.Target());
  Draw();
  EXPECT_EQ(Pixel(0, -40), Green);
  EXPECT_EQ(Pixel(-10, 40), Red) << "up stays up";
}

TEST_F(CanvasTest, TextsRestOnWholePixels) {
  Show(R"(<Label name="text" rect="0 0 200 40" Text="魔法のカード"/>)");
  auto rect = Get<Label>("text")->RectTransform();
  Draw();
  std::vector<uint8_t> sharp = _picture.Data;
  // Both parts round to 0, so once the text rests it must match the first picture byte for byte.
  // The Draw right after the move still shows the fraction; the next finds no movement and aligns
  // the glyphs.
  rect->SetAnchoredPosition({0.4f, 0.3f});
  Draw();
  EXPECT_NE(_picture.Data, sharp) << "glides while it moves";
  Draw();
  EXPECT_EQ(_picture.Data, sharp);
}

TEST_F(CanvasTest, LettersLieOverOutlines) {
  struct Letters : Graphic {
    void BuildMesh(UiMesh& mesh) override {
      mesh.Use(Page, UiMeshKind::Glyphs);
      // The quad is 16 wide like its page, so column = x + 8. The first colour is for the letter,
      // the second for its outline.
      mesh.AddQuad({-8, -8, 16, 16}, {0, 0, 1, 1}, PackColor({1, 1, 1}), PackColor({0, 0, 1}));
    }
    Ref<Texture> Page;
  };
  Ref<SceneObject> canvas = Show(R"(<Image rect="0 0 100 100" Color="#ff0000"/>)");
  std::vector<uint8_t> pixels(4 * 16 * 16, 0);
  // Red marks the letter in columns 0 to 5, green the letter with its outline up to column 10. So
  // -5 is column 3 and white, 0 is column 8 and blue, and 6 is column 14, where the image beneath
  // shows.
  for (int i = 0; i < 16 * 16; i++) {
    pixels[i * 4] = i % 16 < 6 ? 255 : 0;
    pixels[i * 4 + 1] = i % 16 < 11 ? 255 : 0;
  }
  auto object = SceneObject::NewRect("letters", canvas->Transform());
  auto& letters = object->Add<Letters>();
  letters.Page = Texture::New(16, 16, std::vector<uint8_t>(4 * 16 * 16));
  letters.Page->Write(0, 0, 16, 16, pixels.data());
  Draw();
  EXPECT_EQ(Pixel(-5, 0), White);
  EXPECT_EQ(Pixel(0, 0), Blue);
  EXPECT_EQ(Pixel(6, 0), Red);
  Destroy(letters.Page);
  Draw();
  EXPECT_EQ(Pixel(-5, 0), Red) << "a destroyed texture draws nothing";
}

}  // namespace
}  // namespace engine
