#include "engine/render/Camera.h"
#include "engine/render/PictureTest.h"

namespace engine {

namespace {

class StageTest : public PictureTest {
protected:
  void Open(const std::string& name, const std::vector<std::string>& places) {
    const char* const cast[] = {"iroha", "kaori", "seira", "ao", "aka", "kokoa"};
    Screen::SetMultiSample(4);
    _stage = Clone(Resources::Load<SceneObject>("stage/" + name));
    for (size_t i = 0; i < places.size(); i++) {
      auto figure = Resources::Load<SceneObject>(std::string("character/") + cast[i % std::size(cast)] + "/figure");
      Clone(figure, Find(places[i])->Transform());
    }
    App::Step();
    for (int i = 0; i < 20; i++) App::Step(0.3f);
  }
  Ref<SceneObject> _stage;
};

TEST_F(StageTest, Home) {
  Open("home", {"place_1", "place_2", "place_3"});
  Save("stage_home");
}

TEST_F(StageTest, Battle) {
  Open("battle",
       {"ally_1", "ally_2", "ally_3", "ally_4", "ally_5", "enemy_1", "enemy_2", "enemy_3", "enemy_4", "enemy_5"});
  Save("stage_battle");
  for (int i = 0; i < 6; i++) {
    Transform& camera = *Camera::Main()->Transform();
    Vec3 target = Find(i % 2 ? "enemy_1" : "ally_1")->Transform()->Position() + Vec3(0, 1, 0);
    camera.SetPosition(target + Quat::AxisAngle({0, 1, 0}, -50 + 60 * i) * Vec3(0, i == 4 ? 2.5f : 0.2f, 4));
    camera.LookAt(target);
    Save("stage_battle_close" + std::to_string(i));
  }
}

}  // namespace
}  // namespace engine
