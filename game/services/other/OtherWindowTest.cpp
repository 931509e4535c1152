/*
 * Checks the menu through a simulated player, and the invitation links directly. Offer puts an
 * invented server answer into the window's data and reads back which buttons can be seen, so the
 * sorting of codes into kinds is tested without a request. The share hosts live in the global
 * Config, so both tests empty those they have set; otherwise they would outlast the test.
 */
#include "game/services/other/OtherWindow.h"

#include <set>

#include "engine/files/Clipboard.h"
#include "engine/files/Config.h"
#include "engine/files/Url.h"
#include "engine/services/Recorder.h"
#include "game/data/DataManager.h"
#include "game/framework/window/MainCanvas.h"
#include "game/net/records/Common.h"
#include "game/services/ServicesTest.h"
#include "game/services/other/OtherData.h"
#include "game/services/other/OtherFirstScreenButton.h"
#include "game/services/other/invite/InviteLink.h"

class OtherWindowTest : public ServicesTest {
protected:
  using Kinds = std::set<std::string>;

  // Those of the buttons that can be seen.
  Kinds Offer(const std::vector<std::pair<int, const char*>>& entries) {
    using namespace CorvaneServer;
    auto menu = Rec<OtherFirstScreenResponse>::New();
    for (auto [listKind, code] : entries) {
      menu.Edit().OtherInformationList.emplace_back().Edit() = {
          listKind, "ui--banner--other--title",
          Rec<CommonButtonResponse>::New({.StateKind = CommonButtonStateKind::Enabled, .TransitionCode = code})};
    }
    // The menu follows this data, so the window must be open before Offer is called.
    Common::MainCanvas().Other()->OtherData()->OtherFirstScreenResponse.Set(menu);
    // Gives the menu time to rebuild its buttons before they are read.
    player.Pass(0.2f);
    // A set forgets order and duplicates: two visible buttons of one kind count as one.
    Kinds kinds;
    for (auto& button : engine::FindAll<OtherFirstScreenButton>()) {
      if (button->SceneObject()->IsActive()) kinds.insert(button->SceneObject()->Name());
    }
    return kinds;
  }
};

TEST_F(OtherWindowTest, TheServerNamesTheButtonsAndWhereTheyLead) {
  // Facebook alone gets a host, so its button works while those of Twitter and LINE must be grey.
  engine::Config::Set("Share.FacebookUrl", "https://share.example");
  Open("other");
  Play({"tap InviteCampaign", "tap リンクをコピー"});
  EXPECT_TRUE(engine::ReadClipboard().ends_with("/Invite?campaign=1/1&from=10000001"));
  Play({"see disabled Twitter", "see disabled LINE", "tap Facebook"});
  // The tap has already been recorded with its full address, so the host can go before the check.
  engine::Config::Set("Share.FacebookUrl", "");
  // The %3A shows that the link was escaped within the address.
  EXPECT_NE(engine::Recorder::Calls("browser").back().find("share.example/sharer.php?u=http%3A"), std::string::npos);
  Back();

  // Of the four entries, the one with an empty code and the one for myProfile must stay out of
  // sight.
  EXPECT_EQ(Offer({{1, "other/contact"}, {1, ""}, {3, "other/myProfile"}, {2, "other/jewelDetail"}}),
            (Kinds{"CustomerSupport", "PaymentJewelHistory"}));
  // With this flag the same jewelDetail entry no longer yields PaymentJewelHistory.
  Common::Data().IsReview = true;
  EXPECT_EQ(Offer({{1, "other/contact/x"}, {2, "other/jewelDetail"}}), Kinds{"Undefined"});
  // One code lacks its parameters, the other has x where the campaign's kind, a number, belongs. A
  // tap must then open neither the campaign nor a message.
  for (const char* code : {"other/inviteCampaign", "other/inviteCampaign/x/1"}) {
    Offer({{1, code}});
    Play({"tap InviteCampaign", "pass 0.5", "see not invite_campaign_popup", "see not info_popup"});
  }
  // A code that leads to another window has no kind of its own, yet its button must still take the
  // player there.
  Offer({{1, "help/dress"}});
  Play({"tap Undefined", "wait 限界突破"});
  Back();

  Open("other/x");
  player.Pass(2);
  EXPECT_EQ(Common::Window().CurrentWindowKind(), Define::Window::WindowKind::MyProfile);
}

TEST(InviteLinkTest, IsCopiedPlainAndSharedEscaped) {
  for (const char* service : {"Twitter", "Line", "Facebook"}) {
    engine::Config::Set("Share." + std::string(service) + "Url", "https://s.example");
  }
  const std::string text = engine::UrlEncode("一緒にルミヴェルやろうよ");
  struct Case {
    std::string Tracker, Url, Escaped;
  };
  // The first tracker is unescaped for copying and escaped again for sharing. The second has a
  // lone % that cannot be unescaped, so it stays 100% and is shared as 100%25. The last is empty
  // and leaves just the fixed parts of the addresses.
  for (const Case& c : {Case{"a%3A%2F%2Fb%3Fc%3D1%26d%23e", "a://b?c=1&d#e", "a%3A%2F%2Fb%3Fc%3D1%26d%23e"},
                        Case{"100%", "100%", "100%25"}, Case{}}) {
    InviteLink link(c.Tracker);
    EXPECT_EQ(link.Url(), c.Url);
    EXPECT_EQ(link.TwitterAddress(), "https://s.example/intent/tweet?text=" + text +
                                         "&hashtags=" + engine::UrlEncode("ルミヴェル") + "&url=" + c.Escaped);
    // LINE's text ends in a mark that the Twitter text lacks. Escaping it apart gives the same
    // result as escaping the whole message.
    EXPECT_EQ(link.LineAddress(), "https://s.example/R/msg/text/?" + text + engine::UrlEncode("！") + c.Escaped);
    EXPECT_EQ(link.FacebookAddress(), "https://s.example/sharer.php?u=" + c.Escaped);
  }
  for (const char* service : {"Twitter", "Line", "Facebook"}) {
    engine::Config::Set("Share." + std::string(service) + "Url", "");
  }
}
