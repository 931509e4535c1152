#include "game/audio/EffectManager.h"

#include "game/core/define/Name.h"
#include "game/framework/Common.h"
#include "game/framework/FrameworkTest.h"

namespace {

class EffectManagerTest : public FrameworkTest {
protected:
  static constexpr const char* Flash = Define::Name::Animation::MiddleFlash;

  // What the preload says: "value", "end".
  static std::string Preload(const std::string& name, int count) {
    auto said = std::make_shared<std::string>();
    Common::Effect()
        .Preload(name, count, true, true)
        .Subscribe(
            engine::App::Owner(), [said] { *said += "value "; }, {}, [said] { *said += "end"; });
    Steps(3);
    return *said;
  }
};

TEST_F(EffectManagerTest, FinishedEffectsAreUsedAgain) {
  EffectManager& effects = Common::Effect();
  EXPECT_FALSE(effects.Play(Flash));
  EXPECT_EQ(Preload(Flash, 1), "value end");
  EXPECT_EQ(Preload(Flash, 1), "value end");
  engine::Ref<engine::Transform> parent = engine::SceneObject::New("target")->Transform();
  auto first = effects.SetParent(parent).SetLocalPosition({1, 2, 3}).SetSpeed(2).SetSpeed(1).Play(Flash);
  ASSERT_TRUE(first);
  EXPECT_EQ(first->Transform()->Parent(), parent);
  EXPECT_EQ(first->Transform()->LocalPosition().z, 3);
  EXPECT_EQ(first->SimulationSpeed(), 2);
  auto second = effects.SetDelay(0.5f).Play(Flash);
  EXPECT_NE(first, second);
  EXPECT_TRUE(first->IsPlaying());
  EXPECT_FALSE(second->IsPlaying());
  Steps(32);
  EXPECT_FALSE(first->SceneObject()->IsActiveSelf());
  EXPECT_TRUE(second->IsPlaying());
  EXPECT_EQ(effects.Play(Flash), first);
}

TEST_F(EffectManagerTest, AMissingEffectAnswersToo) {
  EXPECT_EQ(Preload("no_such_effect", 2), "end");
  EXPECT_EQ(Preload("no_such_effect", 2), "end");
  EXPECT_FALSE(Common::Effect().Play("no_such_effect"));
}

}  // namespace
