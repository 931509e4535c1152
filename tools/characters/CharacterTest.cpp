#include "engine/layout/LayoutFile.h"
#include "engine/object/SceneObject.h"
#include "engine/render/Camera.h"
#include "engine/render/PictureTest.h"
#include "engine/render/SkinnedRenderer.h"

namespace engine {

namespace {

class CharacterTest : public PictureTest {
protected:
  void SetUp() override {
    PictureTest::SetUp();
    Screen::SetMultiSample(4);
  }
};

TEST_F(CharacterTest, TheWholeCastStandsInTheGallery) {
  SwitchScene("CharacterGallery");
  App::Step();
  App::Step();
  Save("characters");
  Ref<Camera> camera = Camera::Main();
  for (const char* name : {"lantern", "drizzle", "berry", "chime", "sprout", "petal"}) {
    Vec3 place = Find(std::string(name) + "_place")->Transform()->Position();
    camera->Transform()->SetPosition(place + Vec3{0, 1.95f, 9});
    camera->Transform()->SetEuler({0, 180, 0});
    Save(std::string("character_") + name);
  }
}

}  // namespace
}  // namespace engine
