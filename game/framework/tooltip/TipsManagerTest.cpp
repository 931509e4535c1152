/*
 * Checks the tips against the server's own answer. The test logs in, which makes the manager fetch
 * its tips, then posts the same request itself and keeps the reply in _answer. TextsOf builds the
 * expected texts from that reply and GetTexts reads the actual ones from the manager.
 */
#include "game/framework/tooltip/TipsManager.h"

#include "game/framework/window/TransitionCode.h"
#include "game/net/OnlineTest.h"
#include "game/net/records/Tutorial.h"

namespace {

class TipsManagerTest : public OnlineTest {
protected:
  // The kinds' tips in the server's order.
  std::vector<std::string> TextsOf(const std::vector<CorvaneServer::LoadingTipsKind>& kinds) {
    // Needs _answer, so the request must have been answered before. The outer loop runs over the
    // kinds because GetTips joins its tips in that order too.
    std::vector<std::string> texts;
    for (CorvaneServer::LoadingTipsKind kind : kinds) {
      for (auto& list : _answer->TipsList) {
        if (list->LoadingTipsKind != kind) continue;
        for (auto& tip : list->TipsList) texts.push_back(tip->Text);
      }
    }
    return texts;
  }
  std::vector<std::string> GetTexts(const std::string& code, const std::string& scene = "") {
    std::vector<std::string> texts;
    for (auto& tip : Common::Tips().GetTips(TransitionCode(code), scene)) texts.push_back(tip->Text);
    return texts;
  }
  engine::Rec<CorvaneServer::LoadingGetTipsListResponse> _answer;
};

TEST_F(TipsManagerTest, KnowsTheServersTipsFromTheLoginOn) {
  using enum CorvaneServer::LoadingTipsKind;
  TipsManager& tips = Common::Tips();
  // Nothing has been fetched yet, so the fallback to the Boot scene finds no tips either.
  EXPECT_TRUE(GetTexts("home").empty());
  LogIn();
  Step();
  ASSERT_TRUE(tips.IsReady());
  Server::Instance().Post("Loading/GetTipsList").Unguarded().Subscribe(engine::App::Owner(), [&](const auto& result) {
    _answer = result.Response->LoadingGetTipsListResponse;
  });
  Step();
  const auto general = TextsOf({CharacterLong, CharacterShort, WorldViewLong, WorldViewShort, OutGame});
  // Two empty lists would be equal, and the comparisons below would then prove nothing.
  EXPECT_FALSE(general.empty());
  EXPECT_EQ(GetTexts("other"), general);
  tips.SetBattleKind(Define::Battle::BattleKind::Sabbath);
  EXPECT_EQ(GetTexts("other", "Battle"), TextsOf({Sabbath}));
  EXPECT_EQ(GetTexts("other", "Battle"), general);  // the kind counted once
}

}  // namespace
