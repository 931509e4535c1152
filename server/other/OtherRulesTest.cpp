/*
 * Tests serial codes and invitations by the answers given and the gifts that arrive. Both run for
 * a number of days counted for each player, so the tests let time pass and add a new player for
 * whom the days begin again.
 */
#include "game/net/records/Campaigns.h"
#include "game/net/records/Common.h"
#include "game/net/records/Information.h"
#include "server/RulesTest.h"
#include "server/core/player/GiftBox.h"
#include "server/core/player/Levels.h"

namespace server {

class OtherRulesTest : public RulesTest {
protected:
  bool Enter(const std::string& code) {
    return Ask("SerialCodeCampaign/Entry", SerialCodeCampaignEntryRequest{code})
        .SerialCodeCampaignEntryResponse->IsSuccess;
  }
  Response Invitation(const std::string& id = "1") {
    // Send returns the whole response, so that the tests can read a refusal too.
    return Send("InviteCampaign/GetInviteCampaignDetail", InviteCampaignGetInviteCampaignDetailRequest{1, id});
  }
  size_t Gifts() { return Player().Mine<GiftBox>().Gifts.size(); }
};

TEST_F(OtherRulesTest, ARunningCodePaysEachPlayerOnce) {
  Begin("settled");
  // Lower case and a space inside the code are refused, while the space at the end below is
  // accepted.
  for (const char* wrong : {"", "　", "hoshimatsuri", "HOSHI MATSURI"}) EXPECT_FALSE(Enter(wrong)) << wrong;
  EXPECT_TRUE(Enter("HOSHIMATSURI "));
  EXPECT_FALSE(Enter("HOSHIMATSURI"));
  ASSERT_EQ(Gifts(), 1u);
  EXPECT_EQ(Player().Mine<GiftBox>().Gifts[0].Thing, Things::Jewels(300));

  Pass(engine::TimeSpan::FromDays(7));
  EXPECT_FALSE(Enter("HAJIMEMASHITE"));
  _client = AddPlayer("settled");
  // Full-width letters and a full-width space in front count as the same code.
  EXPECT_TRUE(Enter("　ＨＯＳＨＩＭＡＴＳＵＲＩ"));
  EXPECT_TRUE(Enter("HAJIMEMASHITE"));
}

TEST_F(OtherRulesTest, EachStepOfAnInvitationIsPaidOnceWhileItRuns) {
  Begin("settled");
  EXPECT_TRUE(Invitation().InviteCampaignDetailResponse->InviteCompletedUserList.empty());
  EXPECT_EQ(Gifts(), 0u);
  while (LevelOf(Player()) < 20) AddExperience(Player(), 100);
  for (int i = 0; i < 2; i++) {
    // The second round gives the same four friends and still two gifts, because the steps are
    // already paid.
    EXPECT_EQ(Invitation().InviteCampaignDetailResponse->InviteCompletedUserList.size(), 4u);
    EXPECT_EQ(Gifts(), 2u);
  }

  EXPECT_EQ(Invitation("2").ErrorResponse->ErrorCode, ErrorCodeKind::OutOfTerm);
  Pass(engine::TimeSpan::FromDays(90));
  EXPECT_EQ(Invitation().ErrorResponse->ErrorCode, ErrorCodeKind::OutOfTerm);
}

}  // namespace server
