/*
 * Checks mesh files and the drawing of meshes. The file tests break a small square in known or
 * random ways and expect ParseError or a sound mesh. The others put squares before a camera, draw,
 * and look at single pixels through IsLit. Many draw several times in a row with one thing changed
 * between, so that anything kept from the picture before would show.
 */
#include "engine/files/Files.h"
#include "engine/files/ParseError.h"
#include "engine/math/Random.h"
#include "engine/render/Camera.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/PictureTest.h"
#include "engine/render/SkinnedRenderer.h"
#include "engine/render/WorldSprite.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"

namespace engine {

namespace {

// An upright square of that width, seen from in front; its right half hangs on a bone of its own.
MeshData Square(float width) {
  MeshData mesh;
  float w = width / 2;
  // In order: lower left, upper left, upper right, lower right. The first triangle is therefore
  // the upper left half, and only the second needs vertex 3.
  mesh.Vertices = {{-w, -w, 0}, {-w, w, 0}, {w, w, 0}, {w, -w, 0}};
  mesh.Normals.assign(4, {0, 0, -1});
  mesh.Uv.assign(4, {0.5f, 0.5f});
  mesh.Triangles = {0, 1, 2, 0, 2, 3};
  mesh.Influences.assign(4, {});
  mesh.Influences[2].Bones[0] = mesh.Influences[3].Bones[0] = 1;
  mesh.Bones = {{"left", {}}, {"right", {}}};
  // "high" lifts the upper edge and "low" the lower one, each by half the width. Both together
  // move the square up as a whole.
  mesh.Shapes = {{"high", {{1, {0, w, 0}}, {2, {0, w, 0}}}}, {"low", {{0, {0, w, 0}}, {3, {0, w, 0}}}}};
  return mesh;
}

class MeshTest : public PictureTest {
protected:
  void SetUp() override {
    PictureTest::SetUp();
    auto object = SceneObject::New("camera");
    object->Transform()->SetPosition({0, 0, -10});
    _camera = object->Add<Camera>();
    _camera->SetOrthographic(true);
    // Half the picture's height is one unit of the world, so the places given to IsLit are world
    // coordinates.
    _camera->SetOrthographicSize(1);
    _camera->SetBackground(Color::Black());
  }
  // 0…1 from the middle of the screen to its upper edge.
  bool IsLit(float x, float y) const {
    int half = _picture.Height / 2;
    int row = half - static_cast<int>(std::lround(y * half)), column = _picture.Width / 2 + static_cast<int>(x * half);
    // Only the first of a pixel's four bytes counts, the red one. Blue and green things are as
    // dark as the background, which the tests use to tell what covers what.
    return _picture.Data[(static_cast<size_t>(row) * _picture.Width + column) * 4] > 128;
  }

  Ref<Camera> _camera;
};

// One line for each thing that a file can have wrong.
TEST_F(MeshTest, FilesAreRefusedUnlessAllFits) {
  MeshData square = Square(1);
  // Its list of parts is empty because the square's is; the two must be equally long.
  square.Coarse = {{0.1f, {0, 1, 2}, {}}};
  EXPECT_EQ(ReadMesh(WriteMesh(square)), square);
  std::function<void(MeshData&)> faults[] = {
      [](MeshData& m) { m.Normals.pop_back(); },
      [](MeshData& m) { m.Vertices[0].x = NAN; },
      [](MeshData& m) { m.Triangles[0] = 4; },
      [](MeshData& m) { m.Triangles[0] = -1; },
      [](MeshData& m) { m.Triangles.pop_back(); },
      [](MeshData& m) {
        // The second part would end before the first.
        m.Parts = {6, 3};
      },
      [](MeshData& m) { m.Parts = {9}; },
      [](MeshData& m) { m.Influences[0].Bones[3] = 2; },
      [](MeshData& m) { m.Shapes[0].Moves[0].Vertex = 4; },
      [](MeshData& m) { m.Coarse[0].Triangles[0] = 4; },
      [](MeshData& m) { m.Coarse[0].Parts = {3}; },
      [](MeshData& m) { m.Coarse[0].Error = NAN; },
  };
  for (size_t i = 0; i < std::size(faults); i++) {
    MeshData broken = square;
    faults[i](broken);
    // WriteMesh does not judge what it writes, so the broken mesh gets as far as the reader.
    EXPECT_THROW(ReadMesh(WriteMesh(broken)), ParseError) << i;
  }
  std::string bytes = WriteMesh(square);
  // A file cut off at any byte must be refused, the empty one included.
  for (size_t length = 0; length < bytes.size(); length++) {
    EXPECT_THROW(ReadMesh(std::string(bytes, 0, length)), ParseError) << length;
  }
  EXPECT_THROW(ReadMesh(bytes + "x"), ParseError);
}

TEST_F(MeshTest, DamagedFilesGiveSoundMeshesOrNone) {
  MeshData square = Square(1);
  // Parts are filled here so that their bytes can be damaged as well.
  square.Parts = {6};
  square.Coarse = {{0.1f, {0, 1, 2}, {3}}};
  const std::string bytes = WriteMesh(square);
  // A fixed seed gives the same damage in each run, so that a failure can be repeated.
  Random::SetSeed(5);
  int taken = 0;
  for (int i = 0; i < 20000; i++) {
    std::string damaged = bytes;
    for (int changes = Random::Int(1, 4); changes > 0; changes--) {
      damaged[Random::Int(0, static_cast<int>(damaged.size()))] = static_cast<char>(Random::Int(0, 256));
    }
    try {
      // An exception other than ParseError is not caught below and fails the test.
      EXPECT_EQ(ReadMesh(damaged).Fault(), "");
      taken++;
    } catch (const ParseError&) {
    }
  }
  // Both outcomes must occur, or the loop would have tested only one of them: a changed coordinate
  // can leave a sound mesh, a changed count hardly does.
  EXPECT_GT(taken, 0);
  EXPECT_LT(taken, 20000);
}

TEST_F(MeshTest, StandsWhereItsObjectDoes) {
  auto& renderer = SceneObject::New("square")->Add<MeshRenderer>();
  renderer.SetMesh(Mesh::New(Square(0.4f)));
  Draw();
  EXPECT_TRUE(IsLit(0, 0));
  EXPECT_FALSE(IsLit(0.5f, 0));
  renderer.Transform()->SetPosition({0.5f, 0, 0});
  Draw();
  EXPECT_FALSE(IsLit(0, 0));
  EXPECT_TRUE(IsLit(0.5f, 0));
  EXPECT_NEAR(renderer.Bounds().Center.x, 0.5f, 1e-5f);
  renderer.Transform()->SetEuler({0, 180, 0});
  Draw();
  EXPECT_FALSE(IsLit(0.5f, 0)) << "the back is not drawn";
  renderer.Transform()->SetEuler({});
  std::vector<Vec3> higher = renderer.Mesh()->Vertices();
  for (Vec3& vertex : higher) vertex.y += 0.5f;
  // The mesh changes while its renderer and object stay as they are. The square now reaches from
  // 0.3 to 0.7 in height, so its old middle is dark.
  renderer.Mesh()->SetVertices(higher);
  Draw();
  EXPECT_TRUE(IsLit(0.5f, 0.5f));
  EXPECT_FALSE(IsLit(0.5f, 0));
}

TEST_F(MeshTest, ABoardInTheWorldIsHiddenOnlyByWhatStandsBeforeIt) {
  auto solid = [](Vec3 place, float width, int order) {
    auto& renderer = SceneObject::New("square")->Add<MeshRenderer>();
    renderer.Transform()->SetPosition(place);
    renderer.SetMesh(Mesh::New(Square(width)));
    renderer.SetOrder(order);
    Ref<Material> material = Material::New(FindShader("Character/Costume"));
    material->SetColor({0, 0, 1});
    renderer.SetSharedMaterials({material});
  };
  auto board = [&](float width, int order, Color color) {
    Ref<SceneObject> object = SceneObject::NewRect("board");
    object->SetLayer(0);
    auto& canvas = object->Add<Canvas>();
    canvas.SetMode(CanvasMode::World);
    canvas.SetCamera(_camera);
    canvas.SetOrder(order);
    object->Transform()->SetPosition({0, 0, 0});
    object->RectTransform()->SetSize({width, 1});
    object->Transform()->SetEuler({0, 20, 0});
    object->Add<Raycaster>();
    object->Add<Image>().SetColor(color);
    return object;
  };
  solid({0, 0, 2}, 3, 0);
  // Its order is the lowest of all, and yet it must cover the board, because it stands nearer to
  // the camera.
  solid({0.6f, 0, -1}, 0.2f, -200);
  auto& behind = SceneObject::New("behind")->Add<WorldSprite>();
  behind.SetSprite(Sprite::New(Texture::New(2, 2, std::vector<uint8_t>(16, 255)), {0, 0, 2, 2}, {0.5f, 0.5f}));
  behind.SetColor({0, 1, 0});
  behind.Transform()->SetPosition({0, 0, 1});
  // Both boards share place and turn, so that depth cannot decide between them. The small one is
  // black and has the higher order; where it lies, the red one is dark.
  Ref<SceneObject> small = board(0.4f, -99, {0, 0, 0}), large = board(1.8f, -100, {1, 0, 0});
  Draw();
  EXPECT_TRUE(IsLit(-0.6f, 0)) << "neither the wall nor the sprite behind it cover it";
  EXPECT_FALSE(IsLit(0.6f, 0)) << "what stands before it does, whatever the orders";
  EXPECT_FALSE(IsLit(0, 0)) << "among boards the order counts";

  _camera->SetOrthographic(false);
  for (Vec3 place : {Vec3{3, 1, -4}, Vec3{-2, -0.5f, -3}}) {
    _camera->Transform()->SetPosition(place);
    _camera->Transform()->LookAt(Vec3{0.3f, 0, 0});
    auto touched = [&](float x) {
      // A point of the large board is taken to the screen and back through the search for a hit.
      // As the boards coincide, x means the same on both: 0.15 is within the small one's half
      // width of 0.2, −0.85 only within the large one's 0.9, and −0.95 is beside both.
      std::optional<UiHit> hit = HitUi(_camera->WorldToScreen(large->Transform()->ToWorld({x, 0.4f, 0})).XY());
      return hit ? hit->Graphic->SceneObject() : nullptr;
    };
    EXPECT_EQ(touched(0.15f), small);
    EXPECT_EQ(touched(-0.85f), large);
    EXPECT_EQ(touched(-0.95f), nullptr);
  }
}

TEST_F(MeshTest, TheNearerOneCoversTheOther) {
  auto show = [](float distance, Color color) {
    auto& renderer = SceneObject::New("square")->Add<MeshRenderer>();
    renderer.Transform()->SetPosition({0, 0, distance});
    renderer.SetMesh(Mesh::New(Square(0.4f)));
    Ref<Material> material = Material::New(FindShader("Character/Costume"));
    material->SetColor(color);
    renderer.SetSharedMaterials({material});
    return Ref<MeshRenderer>(renderer);
  };
  Ref<MeshRenderer> red = show(0, {1, 0, 0}), blue = show(1, {0, 0, 1});
  Draw();
  EXPECT_TRUE(IsLit(0, 0));
  // Only the distance changes, not the order in which the two were made.
  red->Transform()->SetPosition({0, 0, 2});
  Draw();
  EXPECT_FALSE(IsLit(0, 0));

  // Colours now stay from frame to frame. Red stands at 2, behind the place at 1 where blue was
  // drawn; depth left over from blue would hide it.
  _camera->SetClear(CameraClear::Nothing);
  blue->SetEnabled(false);
  Draw();
  EXPECT_TRUE(IsLit(0, 0)) << "no depth is left of the last frame";
}

TEST_F(MeshTest, BonesAndShapesBendIt) {
  auto figure = SceneObject::New("figure");
  auto bone = [&](const char* name) {
    auto object = SceneObject::New(name);
    object->Transform()->SetParent(figure->Transform());
    return object->Transform();
  };
  // Made in the other order than the mesh lists its bones, so that they must be found by name.
  // Matched by number, the left half would move instead.
  Ref<Transform> right = bone("right");
  bone("left");
  auto& renderer = figure->Add<SkinnedRenderer>();
  renderer.SetMesh(Mesh::New(Square(0.4f)));
  Draw();
  EXPECT_TRUE(IsLit(0, 0));
  EXPECT_FALSE(IsLit(0.5f, 0));
  // The right edge goes from 0.2 to 0.7 while the left one stays at −0.2.
  right->SetLocalPosition({0.5f, 0, 0});
  Draw();
  EXPECT_TRUE(IsLit(0.5f, 0)) << "stretched between the two";

  ASSERT_EQ(renderer.ShapeCount(), 2);
  EXPECT_EQ(renderer.ShapeName(1), "low");
  EXPECT_FALSE(IsLit(0, 0.3f));
  // The upper edge rises from 0.2 to 0.4 and the lower one stays at −0.2, so both places are lit.
  renderer.SetShape(0, 100);
  Draw();
  EXPECT_TRUE(IsLit(0, 0.3f));
  EXPECT_TRUE(IsLit(0, -0.1f));
  // The lower edge rises to 0, which leaves −0.1 dark.
  renderer.SetShape(1, 100);
  // There is no shape 7; setting it must do nothing, and asking for it gives 0.
  renderer.SetShape(7, 100);
  Draw();
  EXPECT_FALSE(IsLit(0, -0.1f)) << "both at once";
  EXPECT_EQ(renderer.Shape(7), 0);

  Ref<Mesh> other = Mesh::New(Square(0.2f));
  renderer.SetMesh(other);
  Draw();
  EXPECT_TRUE(IsLit(0.5f, 0.1f)) << "a new costume hangs on the same bones";

  // The root goes out of the picture and the bones are put back into it. Bounds taken from the
  // root would have the mesh left out.
  figure->Transform()->SetPosition({50, 0, 0});
  for (Transform* moved : figure->Transform()->Children()) moved->SetPosition({-0.5f, 0, 0});
  Draw();
  EXPECT_TRUE(IsLit(-0.5f, 0.1f)) << "far from its root";
  EXPECT_NEAR(renderer.Bounds().Center.x, -0.5f, 0.01f);
}

TEST_F(MeshTest, AShapeThatPrevailsTakesTheOthersAway) {
  MeshData square = Square(0.4f);
  // Without influences all hangs on the first bone, "left", which is the renderer's own object
  // here.
  square.Bones.pop_back();
  square.Influences.clear();
  square.Shapes[1].Prevails = true;
  auto& renderer = SceneObject::New("left")->Add<SkinnedRenderer>();
  renderer.SetMesh(Mesh::New(ReadMesh(WriteMesh(square))));
  renderer.SetShape(0, 100);
  Draw();
  EXPECT_TRUE(IsLit(0, 0.3f));
  renderer.SetShape(1, 100);
  Draw();
  // "low" prevails and takes "high" away: the square reaches from 0 to 0.2 instead of 0.4.
  EXPECT_FALSE(IsLit(0, 0.3f));
  EXPECT_TRUE(IsLit(0, 0.1f));

  square.Shapes[0].Prevails = true;
  // Both prevail now and "high" comes last. It wins, so the square reaches from −0.2 to 0.4.
  std::swap(square.Shapes[0], square.Shapes[1]);
  renderer.SetMesh(Mesh::New(square));
  Draw();
  EXPECT_TRUE(IsLit(0, 0.3f) && IsLit(0, -0.1f)) << "now the other is the later one";
}

TEST_F(MeshTest, SmallOnesAreDrawnCoarsely) {
  MeshData data = Square(1);
  data.Coarse = {{0.01f, {0, 1, 2}, {}}};
  SceneObject::New("square")->Add<SkinnedRenderer>().SetMesh(Mesh::New(data));
  // The square is now 0.05 of the half height to each side, and its upper left triangle alone is
  // drawn.
  _camera->SetOrthographicSize(10);
  Draw();
  EXPECT_TRUE(IsLit(-0.03f, 0.03f));
  EXPECT_FALSE(IsLit(0.03f, -0.03f));
  // The pose is the same as before, but the full mesh needs vertex 3, which the coarse level left
  // out.
  _camera->SetOrthographicSize(1);
  Draw();
  EXPECT_TRUE(IsLit(0.3f, -0.3f)) << "with the vertex that was not needed before";
}

}  // namespace
}  // namespace engine
