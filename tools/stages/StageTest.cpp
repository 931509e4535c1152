#include "engine/render/Camera.h"
#include "engine/render/PictureTest.h"
#include "engine/render/Renderer.h"

namespace engine {

namespace {

class StageTest : public PictureTest {
protected:
  // With its lights afloat.
  void Open(const std::string& name) {
    Screen::SetMultiSample(4);
    _stage = Clone(Resources::Load<SceneObject>("stage/" + name));
    for (int i = 0; i < 20; i++) App::Step(0.3f);
  }
  Transform& Place(const std::string& name) { return *_stage->Transform()->Find(name); }
  void Fill(const std::string& kind, const std::vector<std::string>& cast) {
    for (size_t i = 0; i < cast.size(); i++) {
      Clone(Resources::Load<SceneObject>("character/" + cast[i] + "/figure"), Place(kind + std::to_string(i + 1)));
    }
    Steps(2);
  }
  // Pixels where the camera sees past everything.
  int CountHoles() {
    Camera::Main()->SetBackground(Color::Black());
    Draw();
    std::vector<uint8_t> before = _picture.Data;
    Camera::Main()->SetBackground({0, 1, 0});
    Draw();
    int holes = 0;
    for (size_t green = 1; green < before.size(); green += 4) holes += _picture.Data[green] != before[green];
    return holes;
  }

  Ref<SceneObject> _stage;
};

TEST_F(StageTest, HomeFillsWideAndNarrowScreens) {
  Open("home");
  Fill("place_", {"iroha", "kaori", "seira"});
  Save("stage_home");
  for (int width : {853, 1493}) {
    Screen::SetResolution(width, 640);
    Save("stage_home_" + std::to_string(width));
    EXPECT_EQ(CountHoles(), 0) << width;
  }
}

TEST_F(StageTest, BothPartiesFaceEachOtherBetweenHeaderAndFooter) {
  Open("battle");
  Fill("ally_", {"iroha", "kaori", "seira", "ao", "aka"});
  Fill("enemy_", {"en01", "kokoa", "en01", "riri", "en01"});
  Save("stage_battle");
  const Camera& camera = *Camera::Main();
  const Rect free{50, 130, 1038, 420};
  for (std::string number : {"1", "2", "3", "4", "5"}) {
    Transform &ally = Place("ally_" + number), &enemy = Place("enemy_" + number);
    EXPECT_LT(Angle(ally.Forward(), enemy.Position() - ally.Position()), 35) << number;
    EXPECT_LT(Angle(enemy.Forward(), ally.Position() - enemy.Position()), 35) << number;
    EXPECT_LT(Angle(ally.Forward(), camera.Transform()->Position() - ally.Position()), 60) << "her face is seen";
    for (Vec3 point : {ally.Position(), enemy.Position(), ally.ToWorld({0, 1.7f, 0}), enemy.ToWorld({0, 1.7f, 0})}) {
      EXPECT_TRUE(free.Contains(camera.WorldToScreen(point).XY())) << number;
    }
  }
}

TEST_F(StageTest, TheClearingIsWholeFromAllSides) {
  Open("battle");
  Fill("ally_", {"iroha"});
  Screen::SetMultiSample(1);
  Transform& camera = *Camera::Main()->Transform();
  Vec3 target = Place("ally_1").ToWorld({0, 0.9f, 0});
  const float heights[] = {0.2f, -0.7f, 0.3f, 4, 0.2f, 1.2f};
  for (int i = 0; i < 6; i++) {
    camera.SetPosition(target + Quat::AxisAngle({0, 1, 0}, 60.0f * i) * Vec3(0, heights[i], 4));
    camera.LookAt(target);
    Save("stage_battle_close" + std::to_string(i));
    EXPECT_EQ(CountHoles(), 0) << i;
  }
}

TEST_F(StageTest, BrightnessDimsAllOfAStage) {
  for (const char* name : {"home", "battle"}) {
    Open(name);
    for (auto& renderer : _stage->GetBelow<Renderer>()) renderer->Material()->SetFloat("_Brightness", 0);
    Draw();
    uint8_t brightest = 0;
    for (size_t green = 1; green < _picture.Data.size(); green += 4)
      brightest = std::max(brightest, _picture.Data[green]);
    EXPECT_LT(brightest, 8) << name;
    DestroyNow(_stage);
  }
}

}  // namespace
}  // namespace engine
