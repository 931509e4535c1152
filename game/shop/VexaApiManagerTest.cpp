/*
 * Feeds answers to the portal bridge by hand, in place of the page's script, and records in _heard
 * which request received which answer.
 */
#include "game/shop/VexaApiManager.h"

#include "engine/testing/ExpectedErrors.h"
#include "game/framework/loading/ConnectingUi.h"
#include "game/framework/window/UiManager.h"
#include "game/net/OnlineTest.h"

class VexaApiManagerTest : public OnlineTest {
protected:
  static bool IsConnecting() { return Common::Ui().Connecting().PreloadImage->IsActiveSelf(); }
  std::vector<std::string> _heard;
};

TEST_F(VexaApiManagerTest, EachFetchTakesTheAnswerWithItsId) {
  VexaApiManager& portal = Common::VexaApi();
  for (std::string id : {"a", "b"}) {
    portal.Inspection().Fetch(id).Subscribe(portal, [=, this](auto& answer) { _heard.push_back(id + answer.Text); });
  }
  EXPECT_TRUE(IsConnecting());
  engine::ExpectError("the page's answer cannot be read");
  // The broken "{" is logged and reaches nobody. The first answer for "b" ends that fetch, so the
  // second goes unheard, and "a" still gets its own although it asked earlier.
  for (const char* message :
       {"{", R"({"TextId": "b", "Text": "1"})", R"({"TextId": "b", "Text": "2"})", R"({"TextId": "a", "Text": "3"})"}) {
    portal.ReceivedMessageFromInspectionFetchApi(message);
  }
  EXPECT_EQ(_heard, (std::vector<std::string>{"b1", "a3"}));
  EXPECT_FALSE(IsConnecting());
}

TEST_F(VexaApiManagerTest, ADummyPaymentAnswersTheLatestPaymentInTheNextFrame) {
  VexaApiManager& portal = Common::VexaApi();
  // Both payments are started before any answer; the second replaces the subject that the first
  // listens to.
  for (std::string name : {"old ", "new "}) {
    portal.Payment().ExecutePayment({}).Subscribe(
        portal, [=, this](auto& answer) { _heard.push_back(name + answer.PaymentId + " " + answer.ResponseCode); });
  }
  portal.ExecuteDummyPayment();
  // Still empty, because the dummy answer waits for the next frame.
  EXPECT_TRUE(_heard.empty());
  Step(2);
  EXPECT_EQ(_heard, std::vector<std::string>{"new dummy ok"});
}
