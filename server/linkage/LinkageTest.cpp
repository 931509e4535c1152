/*
 * Checks both ways of moving a player to another device: by user id and password, and by a
 * platform account. The fixture's client stands for the device in use, so a test changes devices
 * by replacing it and comes back by restoring the old one. Most checks compare the error code of
 * an answer, where the zero value means success. The tests also cover what must outlast a restart
 * and what must not be readable in the stored files.
 */
#include "server/linkage/Linkage.h"

#include <filesystem>

#include "engine/files/Files.h"
#include "game/net/records/Account.h"
#include "game/net/records/Common.h"
#include "game/net/records/Profiles.h"
#include "server/RulesTest.h"
#include "server/core/player/Players.h"

namespace server {
namespace {

using enum ErrorCodeKind;

class LinkageRulesTest : public RulesTest {
protected:
  LinkageRulesTest() { Begin("settled"); }

  ErrorCodeKind Verify(const std::string& userId, const std::string& password) {
    return CodeOf("Coordination/Verify", CoordinationVerifyRequest{.Code = userId, .Password = password});
  }
  ErrorCodeKind Submit(const std::string& password) {
    return CodeOf("Coordination/Submit",
                  CoordinationSubmitRequest{.Uuid = _client.Uuid, .Code = Owner, .Password = password});
  }
  // Gives the number of jewels that the link was rewarded with, 0 if none.
  int Link(const std::string& socialId) {
    auto answer = Ask("SocialConnect/Register", SocialConnectRegisterRequest{socialId});
    return answer.SocialConnectRegisterResponse->Item->Amount;
  }
  // "" when it is not linked.
  std::string PlayerOf(const std::string& socialId) {
    auto answer = Send("SocialConnect/Confirm", SocialConnectConfirmRequest{.SocialId = socialId});
    return answer.SocialConnectConfirmResponse->TargetUserProfile->UserId;
  }

  // The player begun in the constructor. Submit asks for this one whichever client is set.
  static constexpr const char* Owner = "10000001";
  static constexpr ErrorCodeKind Success{};
};

TEST_F(LinkageRulesTest, TheLatestPasswordMovesTheAccountOnce) {
  // Seven characters are too few and thirteen too many. The last is a valid password with a line
  // break after it, which the pattern must not let through.
  for (const char* password : {"short12", "thirteen12345", "with space", "lantern1\n"}) {
    EXPECT_EQ(CodeOf("Coordination/Register", CoordinationRegisterRequest{password}), CoordinationInvalidRequest);
  }
  for (const char* password : {"lantern1", "Firefly22"})
    Ask("Coordination/Register", CoordinationRegisterRequest{password});
  // The new device first logs in and gets a player of its own. Then its session is dropped and its
  // id kept, as if the game had been started again.
  Client oldDevice = std::exchange(_client, {.Uuid = "new-device"});
  LogIn();
  std::string abandoned = std::exchange(_client, {.Uuid = "new-device"}).UserId;
  // Registering the second password has replaced the first.
  EXPECT_EQ(Submit("lantern1"), CoordinationInvalidRequest);
  // Verifying must not use the password up, since the takeover follows it.
  EXPECT_EQ(Verify(Owner, "Firefly22"), Success);
  EXPECT_EQ(Submit("Firefly22"), Success);
  EXPECT_EQ(Submit("Firefly22"), CoordinationAlreadyUsed);
  EXPECT_EQ(LogIn().MobileLoginResponse->userId, Owner);
  // The takeover binds the device to another player but does not delete the one it had.
  EXPECT_TRUE(PlayerExists(Player(), abandoned));

  _client = oldDevice;
  Send("Chat/GetUnreadCount");  // the game asks in the background, and shows no refusal of that
  auto refusal = Send("Setting").ErrorResponse;
  EXPECT_EQ(refusal->ErrorCode, InvalidSession);
  EXPECT_TRUE(refusal->Message.starts_with("このゲームデータは、ほかの端末に")) << refusal->Message;
  // The old device is bound to nobody now, so its login starts a new player at the tutorial.
  EXPECT_EQ(LogIn().MobileLoginResponse->mobile->startTransitionCode, "tutorial/1");
  Stop();
  // Neither the password nor the id of the device may stand in the files as plain text.
  for (const auto& file : std::filesystem::directory_iterator(_folder.Path)) {
    std::string bytes = engine::ReadBytes(file.path()).value();
    for (const char* secret : {"Firefly22", "new-device"}) EXPECT_EQ(bytes.find(secret), bytes.npos) << secret;
  }
}

TEST_F(LinkageRulesTest, GuessingIsStoppedForAWhileWhetherOrNotThePlayerExists) {
  Ask("Coordination/Register", CoordinationRegisterRequest{"Firefly22"});
  for (const char* userId : {Owner, "55555555"}) {
    // Only the case of one letter is wrong. After five such tries the right password is refused as
    // well, and an id without a player answers the same.
    for (int i = 0; i < 5; i++) EXPECT_EQ(Verify(userId, "firefly22"), CoordinationInvalidRequest);
    EXPECT_EQ(Verify(userId, "Firefly22"), CoordinationInvalidByPenalty);
  }
  // The count is stored, so a restart does not clear it, and Submit shares it with Verify.
  Restart();
  EXPECT_EQ(Submit("Firefly22"), CoordinationInvalidByPenalty);
  // Exactly fifteen minutes are enough, as the limit itself counts as over.
  Pass(engine::TimeSpan(0, 15, 0));
  EXPECT_EQ(Verify(Owner, "Firefly22"), Success);
}

TEST_F(LinkageRulesTest, APlatformAccountHasOnePlayerAndEachPlayerOneReward) {
  EXPECT_EQ(Link("ami"), 100);
  // A second account gives this player no second reward, and it takes the place of the first.
  EXPECT_EQ(Link("ben"), 0);
  EXPECT_EQ(PlayerOf("ami"), "");
  Client other = AddPlayer("settled");
  std::swap(_client, other);
  // The other player takes the account over and gets a first reward. The former owner loses the
  // link.
  EXPECT_EQ(Link("ben"), 100);
  EXPECT_EQ(PlayerOf("ben"), _client.UserId);
  EXPECT_TRUE(HasSocialConnect(Player()));
  EXPECT_FALSE(HasSocialConnect(Player().For(Owner)));
  Ask("SocialConnect/UnRegister");
  EXPECT_EQ(PlayerOf("ben"), "");
  // Unlinking does not bring the reward back.
  EXPECT_EQ(Link("ben"), 0);
}

TEST_F(LinkageRulesTest, APlatformAccountMovesItsPlayerToAnotherDevice) {
  Link("ami");
  auto submit = [&](const std::string& socialId) {
    return CodeOf("SocialConnect/Submit", SocialConnectSubmitRequest{.SocialId = socialId, .Uuid = _client.Uuid});
  };
  // This device already plays the player that the account is linked to.
  EXPECT_EQ(submit("ami"), SocialConnectSameUser);
  _client = {.Uuid = "new-device"};
  for (const char* socialId : {"ben", ""}) EXPECT_EQ(submit(socialId), SocialConnectConfirmNotLink);
  EXPECT_EQ(submit("ami"), Success);
  EXPECT_EQ(LogIn().MobileLoginResponse->userId, Owner);
}

}  // namespace
}  // namespace server
