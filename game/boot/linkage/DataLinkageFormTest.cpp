#include "game/boot/linkage/DataLinkageInputPopup.h"
#include "game/boot/linkage/DataLinkagePasswordIssueInputPopup.h"
#include "game/boot/linkage/DataLinkagePopupScreen.h"
#include "game/net/OnlinePictureTest.h"
#include "game/services/WebGlInputField.h"

namespace {

class DataLinkageFormTest : public OnlinePictureTest {
protected:
  struct Case {
    const char *First, *Second;
    bool IsAccepted;
  };

  DataLinkagePopupScreen& Screen() {
    Common::Window().Change(TransitionCode("other"));
    Settle();
    return *Common::Window().CurrentWindow()->GetScreen<DataLinkagePopupScreen>();
  }
  // The last case stays in the form.
  void Try(DataLinkagePopupBase& form, const std::vector<Case>& cases) {
    form.Open();
    player.Pass(0.3f);
    auto fields = form.SceneObject()->GetBelow<WebGlInputField>();
    for (const Case& c : cases) {
      fields[0]->SetText(c.First);
      fields[1]->SetText(c.Second);
      EXPECT_NO_THROW(player.SeeEnabled("_okButton", c.IsAccepted)) << c.First << " " << c.Second;
    }
  }
};

TEST_F(DataLinkageFormTest, TheIdHasEightDigitsAndThePasswordEightToTwelveLettersOrDigits) {
  Try(*Screen().InputPopup, {{"10000001", "lantern1", true},
                             {"1000001", "lantern1", false},
                             {"1000000a", "lantern1", false},
                             {"１０００００００", "lantern1", false},
                             {"10000001", "lantern", false},
                             {"10000001", "Lantern12345", true},
                             {"10000001", "Lantern123456", false},
                             {"10000001", "lantern!", false}});
}

TEST_F(DataLinkageFormTest, ANewPasswordIsTypedTwiceAndNeverReported) {
  Try(*Screen().PasswordIssueInputPopup,
      {{"short", "short", false}, {"Firefly22", "firefly22", false}, {"Firefly22", "Firefly22", true}});
  for (const char* button : {"発行する", "保存した"}) {
    player.Pass(0.5f);
    player.See("Firefly22");
    EXPECT_EQ(engine::Player::DescribeScreen().find("Firefly22"), std::string::npos);
    player.Tap(button);
  }
  EXPECT_FALSE(HasLogged("Firefly22"));
  EXPECT_FALSE(HasLogged(Common::PlayerPrefs().UuId()));
}

}  // namespace
