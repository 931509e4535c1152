/*
 * Checks that a part left uninitialised is switched off and later reported with its path, while
 * one initialised late or inactive from the start is not.
 */
#include "game/framework/component/CorvaneBehaviour.h"

#include "game/framework/FrameworkTest.h"

using CorvaneBehaviourTest = FrameworkTest;

TEST_F(CorvaneBehaviourTest, AForgottenPartIsNamed) {
  engine::ExpectError("SimplePanel is switched off, since nobody has initialised it: popup/lost");
  auto popup = Make<CorvaneBehaviour>(R"(<SimplePanel name="popup"><SimplePanel name="lost"/><SimplePanel name="late"/>
      <SimplePanel name="waiting" active="false"/></SimplePanel>)");
  // Initialises the popup alone; the parts below it are left to OnStart.
  popup->Initialization();
  Steps(2);
  for (auto& part : popup->SceneObject()->GetBelow<CorvaneBehaviour>(true)) {
    const std::string& name = part->SceneObject()->Name();
    EXPECT_EQ(part->SceneObject()->IsActive(), name == "popup") << name;
    // Happens before the report is due, so the timer finds this part initialised.
    if (name == "late") part->Initialization();
  }
  // Has to outlast the three seconds that OnStart allows.
  Steps(200);
  EXPECT_TRUE(IsLogged("popup/lost"));
  EXPECT_FALSE(IsLogged("popup/late") || IsLogged("popup/waiting"));
}
