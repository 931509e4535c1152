/*
 * Checks the room through its requests: that choices are kept by character, that things the player
 * lacks are refused, and that everybody has lines for the reactions. It also covers requests about
 * a character's bond. StateOf squeezes a room into one string, so that a single comparison covers
 * character, costume and background.
 */
#include "game/net/records/Characters.h"
#include "game/net/records/Common.h"
#include "game/net/records/Rooms.h"
#include "server/RulesTest.h"

namespace server {

namespace {

class RoomRulesTest : public RulesTest {
protected:
  // The two spaces are there even if a part is empty: "Iroha c_ur0c " has no background, "Ao  3"
  // no costume.
  static std::string StateOf(const Response& answer) {
    const RoomResponse& room = *answer.RoomResponse;
    return std::string(engine::NameOf(room.CharacterKind)) + " " + room.Costume3dId + " " + room.SelectedBackground2dId;
  }
};

TEST_F(RoomRulesTest, EachCharacterKeepsHerCardAndBackground) {
  Begin("veteran");
  EXPECT_EQ(StateOf(Ask("Room/SetCard", RoomSetCardRequest{1204})), "Iroha c_ur0c ");
  // Written for Ao while Iroha stands there, so the answer does not change until the next request
  // brings Ao in.
  EXPECT_EQ(StateOf(Ask("Room/SetBackground2d", RoomSetBackground2dRequest{CharacterKind::Ao, "3"})), "Iroha c_ur0c ");
  EXPECT_EQ(StateOf(Ask("Room/SetCharacter", RoomSetCharacterRequest{6})), "Ao  3");
  EXPECT_EQ(StateOf(Ask("Room/SetBackground2d", RoomSetBackground2dRequest{CharacterKind::Ao, ""})), "Ao  ");
  EXPECT_EQ(StateOf(Ask("Room/SetCharacter", RoomSetCharacterRequest{1})), "Iroha c_ur0c ");
  // Iroha's dress lasted through the change to Ao and back, and goes only here.
  EXPECT_EQ(StateOf(Ask("Room/SetDefaultCard")), "Iroha  ");
}

TEST_F(RoomRulesTest, RefusesWhatThePlayerDoesNotHave) {
  Begin("settled");
  auto refuses = [&](const std::string& path, const auto& request) {
    // Another error code counts as a failure too, not only a request that succeeds.
    return CodeOf(path, request) == ErrorCodeKind::InvalidRequest;
  };
  for (int kind : {0, 3, 13, -1}) EXPECT_TRUE(refuses("Room/SetCharacter", RoomSetCharacterRequest{kind})) << kind;
  for (int card : {0, 104, 999}) EXPECT_TRUE(refuses("Room/SetCard", RoomSetCardRequest{card})) << card;
  for (const char* id : {"1", "99"}) {
    EXPECT_TRUE(refuses("Room/SetBackground2d", RoomSetBackground2dRequest{CharacterKind::Iroha, id})) << id;
  }
  // The empty id would pass the check for ownership, so here it is the character that is refused.
  EXPECT_TRUE(refuses("Room/SetBackground2d", RoomSetBackground2dRequest{CharacterKind::Seira, ""}));
  EXPECT_TRUE(refuses("Character/GetKizunaRewardList", CharacterGetKizunaRewardListRequest{}));
  EXPECT_TRUE(refuses("Character/GetCharacterRelease", CharacterGetCharacterReleaseRequest{}));
  EXPECT_TRUE(refuses("Character/GetEpisodeRelease", CharacterGetEpisodeReleaseRequest{}));
  // After all the refusals the room is still as it was: Iroha, without card or background.
  EXPECT_EQ(StateOf(Ask("Room")), "Iroha  ");
}

TEST_F(RoomRulesTest, EverybodyHasAllSixKindsOfReactions) {
  Begin("veteran");
  for (int kind = 1; kind <= 12; kind++) {
    Rec<RoomRoomActionsResponse> all =
        Ask("Room/SetCharacter", RoomSetCharacterRequest{kind}).RoomResponse->RoomActions;
    for (auto& list :
         {all->SetDress, all->Wait, all->ClickBodyHead, all->ClickBodyBreast, all->ClickBodyOther, all->ClickOther}) {
      EXPECT_FALSE(list.empty()) << kind;
    }
    // Exactly one line must be marked as the first for a new dress, however many there are.
    EXPECT_EQ(std::ranges::count_if(all->SetDress, [](auto& one) { return one->IsPrimary; }), 1);
  }
}

TEST_F(RoomRulesTest, BondRewardsAreMarkedUpToHerLevel) {
  Begin("veteran");
  auto all = Ask("Character/GetKizunaRewardAllCharacterList").CharacterGetKizunaRewardAllCharacterListResponse->List;
  ASSERT_EQ(all.size(), 12);
  for (auto& her : all) {
    auto reached = std::ranges::count_if(her->RewardList, [](auto& level) { return level->IsAvailable; });
    // A level of 5 means four marked rewards, a level of 1 none.
    EXPECT_EQ(reached, her->Character->KizunaLevel - 1) << her->Character->Name;
  }
}

}  // namespace

}  // namespace server
