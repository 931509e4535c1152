#include <set>

#include "engine/render/Camera.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/PictureTest.h"
#include "engine/render/SkinnedRenderer.h"

namespace engine {

namespace {

const char* const names[] = {"iroha", "ao", "aka", "seira", "kokoa", "kaori"};

void Collect(const Transform& transform, std::multiset<std::string>& found) {
  found.insert(transform.ObjectPointer()->Name());
  for (const Transform* child : transform.Children()) Collect(*child, found);
}

using CharacterTest = PictureTest;

TEST_F(CharacterTest, EachHasAllThatPuppetsLookFor) {
  Ref<Mesh> first = Resources::Load<Mesh>("character/iroha/body");
  for (const char* name : names) {
    std::string folder = std::string("character/") + name + "/";
    Ref<SceneObject> figure = Resources::Load<SceneObject>(folder + "figure");
    ASSERT_TRUE(figure) << name;
    EXPECT_TRUE(figure->Transform()->Find("Joint_root/hips/spine/chest/neck/head/look_target_puppet"));
    for (std::string side : {"_L", "_R"}) {
      std::string arm = "Joint_root/hips/spine/chest/shoulder" + side + "/upper_arm" + side + "/forearm" + side;
      EXPECT_TRUE(figure->Transform()->Find(arm + "/hand" + side + "/little" + side + "_1/little" + side + "_2"));
      EXPECT_TRUE(figure->Transform()->Find("Joint_root/hips/thigh" + side + "/shin" + side + "/foot" + side));
      EXPECT_TRUE(figure->Transform()->Find("Joint_root/hips/spine/chest/breast" + side));
    }
    std::multiset<std::string> objects;
    Collect(*figure->Transform(), objects);
    for (auto& object : objects) EXPECT_EQ(objects.count(object), 1u) << name << ": " << object;
    for (auto object : {"TargetTransferObject", "look_eye_R_grp", "look_eye_L_grp", "hig_R_mesh", "irs_L_mesh"}) {
      EXPECT_EQ(objects.count(object), 1u) << name << ": " << object;
    }

    std::map<std::string, int> shapes;
    for (auto& renderer : figure->GetBelow<SkinnedRenderer>(true)) {
      for (int i = 0; i < renderer->ShapeCount(); i++) {
        std::string shape = renderer->ShapeName(i);
        shapes[shape.substr(0, shape.find('.'))]++;
      }
    }
    EXPECT_EQ(shapes.size(), 7u) << name;
    EXPECT_GE(shapes["mouth_grp"], 22) << name;
    EXPECT_EQ(Resources::Load<Mesh>(folder + "body")->Data()->Bones, first->Data()->Bones)
        << "a costume fits every body";
  }
}

TEST_F(CharacterTest, TheGalleryBreathesAndBlinks) {
  Screen::SetMultiSample(4);
  SwitchScene("CharacterGallery");
  Steps(2);
  Save("characters");
  Draw();
  auto before = _picture.Data;
  auto eyes = As<SkinnedRenderer>(Find("eye_mesh")->Get<SkinnedRenderer>());
  float widest = 0;
  for (int i = 0; i < 170; i++) {
    App::Step();
    widest = std::max(widest, eyes->Shape(0));
  }
  EXPECT_GT(widest, 90);
  EXPECT_EQ(eyes->Shape(0), 0) << "open again";
  Draw();
  EXPECT_NE(_picture.Data, before);

  for (const char* name : names) {
    Vec3 place = Find(std::string(name) + "_place")->Transform()->Position();
    Camera::Main()->Transform()->SetPosition(place + Vec3{0, 0.975f, 4.5f});
    Camera::Main()->Transform()->SetEuler({0, 180, 0});
    Save(std::string("character_") + name);
  }
}

}  // namespace
}  // namespace engine
