/*
 * Drives whole GameServers over HTTP, from the first login to asset downloads, in a temporary
 * folder that each test gets anew. Client encrypts a request, sends it and opens the answer,
 * carrying the session id from one call to the next, so the order of calls on one Client matters.
 * Most rules are tested by giving the server an order through Control and then looking at what the
 * next answers show. The fixture can end its server and start another on the same folder and port,
 * which is how lasting state is told from state of the process.
 */
#include "server/GameServer.h"

#include <gtest/gtest.h>
#include <httplib.h>
#include <sys/stat.h>

#include <filesystem>

#include "engine/files/Config.h"
#include "engine/files/Files.h"
#include "engine/files/Json.h"
#include "engine/files/Log.h"
#include "engine/files/Paths.h"
#include "engine/files/TestFolder.h"
#include "engine/testing/KeptPort.h"
#include "game/core/define/Api.h"
#include "game/net/ApiCrypto.h"
#include "game/net/ApiResult.h"
#include "game/net/records/Account.h"
#include "game/net/records/Arena.h"
#include "game/net/records/CommonResponse.h"
#include "game/net/records/Errors.h"
#include "game/net/records/Information.h"
#include "game/net/records/Login.h"
#include "game/net/records/Quests.h"
#include "game/net/records/Response.h"
#include "game/net/records/Tutorial.h"

namespace server {
namespace {

namespace fs = std::filesystem;
using namespace CorvaneServer;
using Corvane::Framework::ApiCrypto;

// The library gives up after 5 seconds. A busy machine may need more for a login.
httplib::Client PatientHttp(const std::string& address) {
  httplib::Client http(address);
  http.set_read_timeout(std::chrono::minutes(5));
  return http;
}

// Speaks to the server as the game does.
class Client {
public:
  explicit Client(const std::string& address) : _http(PatientHttp(address)) {
    // One connection serves all calls of a Client, so the restart test has an open one when its
    // server ends.
    _http.set_keep_alive(true);
    // Small requests leave at once instead of waiting for earlier data to be acknowledged.
    _http.set_tcp_nodelay(true);
  }

  // Null when no answer came.
  httplib::Result Send(const std::string& path, const std::string& text) {
    httplib::Headers headers;
    // Before the first answer there is no id, and the header is then left out rather than sent
    // empty.
    if (!Header.empty()) headers.emplace("lumiveil-sessid", Header);
    return _http.Post("/" + path, headers, ApiCrypto().Encrypt(text), "application/json");
  }

  template <class T = EmptyRequest>
  Response Post(const std::string& path, const T& request = {}) {
    // The id stands directly before the JSON: "{}" on the first call, "ab{}" once the id is "ab".
    // Send adds no such prefix, so a test that calls it with bare JSON is known by the header
    // alone.
    auto result = Send(path, SessionId + engine::Json::Write(request));
    // The comma records the failure and still returns an empty Response.
    if (!result || result->status != 200) return ADD_FAILURE() << path << " got no answer", Response();
    // Refusals pass through here too, so every answered Post renews both ids. A test that wants
    // another id has to set it again before each call.
    Header = SessionId = result->get_header_value("lumiveil-sessid");
    std::string text = ApiCrypto().Decrypt(result->body);
    // With an empty id the next check would accept any text that starts with a brace.
    EXPECT_FALSE(SessionId.empty());
    EXPECT_TRUE(text.starts_with(SessionId + "{")) << path;
    // Only what follows the id is JSON: with the id "ab", reading starts at index 2.
    return engine::Json::Read<Response>(text.substr(SessionId.size()));
  }
  Response LogIn(const std::string& uuid) { return Post("Login", MobileLoginRequest{.uuid = uuid}); }

  std::string SessionId;
  std::string Header;  // stays when the game returns to the title and forgets the session

private:
  httplib::Client _http;
};

class GameServerTest : public testing::Test {
protected:
  void SetUp() override { Start(); }
  void Start() {
    // Folder and port come from members that outlive the server, so a second Start finds the same
    // players at the same address.
    _server = std::make_unique<GameServer>(GameServerOptions{.DataPath = _folder,
                                                             .ContentPath = engine::Paths::BuiltContent(),
                                                             .Port = _port.Number(),
                                                             .IsForDevelopment = true});
  }
  Client NewClient() const { return Client(_server->Address()); }

  // Members go in reverse order: the server ends first, then the port is given up, and the folder
  // is the last to go. _folder is copied from _temporary and has to stay below it.
  const engine::TestFolder _temporary;
  const fs::path _folder = _temporary.Path;
  engine::KeptPort _port;
  std::unique_ptr<GameServer> _server;
};

TEST_F(GameServerTest, FirstRoadOfAPlayerLeadsToALogin) {
  Client client = NewClient();
  EXPECT_EQ(client.Post("ServerEnvironment").ServerEnvironmentResponse->ServerUrl, _server->Address());
  EXPECT_FALSE(client.Post("Login/GetLoginLimit").LoginGetLoginLimitResponse->Maintenance->IsUnderMaintenance);
  auto terms = client.Post("Help/GetUserPolicy").HelpGetUserPolicyResponse;
  EXPECT_EQ(terms->Version, "1");
  EXPECT_TRUE(terms->Item->Description.starts_with("<h1>"));

  // The first login with an installation id makes the player. The same id later leads to the same
  // one.
  Response answer = client.LogIn("a1");
  auto login = answer.MobileLoginResponse;
  EXPECT_EQ(login->userId.size(), 8u);
  // Post has just taken SessionId from the HTTP header, so this compares the id in the body with
  // the one in the header.
  EXPECT_EQ(login->sessionId, client.SessionId);
  EXPECT_EQ(login->mobile->startTransitionCode, "tutorial/1");
  EXPECT_EQ(login->mobile->application->serverUrl, _server->Address());
  auto header = answer.CommonResponse->Header;
  EXPECT_TRUE(header->Bell->IsUpdate && header->User->IsUpdate && header->Episode->IsUpdate);
  EXPECT_EQ(header->QuestStamina->Stamina, header->QuestStamina->Max);
  // Header parts are sent only when they are news to the session. The login brought them, and
  // nothing has changed since.
  EXPECT_FALSE(client.Post("Loading/GetTipsList").CommonResponse->Header.Has());
}

TEST_F(GameServerTest, SessionIsKnownByItsHeaderAndEndsWithTheNextLogin) {
  Client client = NewClient(), other = NewClient();
  EXPECT_EQ(client.Post("Setting").ErrorResponse->ErrorCode, ErrorCodeKind::InvalidSession);
  client.LogIn("a1");
  std::string first = client.SessionId;
  // Only the prefix of the body goes. Header still names the session, and that must be enough for
  // the server.
  client.SessionId = "";  // back at the title
  EXPECT_EQ(client.Post("ServerEnvironment").ErrorResponse->ErrorCode, ErrorCodeKind{});
  // The answer above has filled SessionId again.
  client.SessionId = "";
  client.LogIn("a1");
  EXPECT_NE(client.SessionId, first);
  EXPECT_TRUE(client.Post("Setting").SettingResponse->SoundOn);
  // Another connection with the older id in both places is refused, so it is the second login that
  // ended the session, not a missing prefix.
  other.SessionId = other.Header = first;
  EXPECT_EQ(other.Post("Setting").ErrorResponse->ErrorCode, ErrorCodeKind::InvalidSession);
}

TEST_F(GameServerTest, PlayersAreTheSameAfterARestart) {
  Client client = NewClient();
  std::string userId = client.LogIn("a1").MobileLoginResponse->userId;
  SettingSetRequest setting;
  // A quarter is exact in binary, so it can be compared with == after its way through JSON and the
  // store.
  setting.BgmVolume = 0.25f;
  client.Post("Setting/Set", setting);
  client.Post("Guide/Read", GuideReadRequest{"home"});

  _server.reset();  // with the connection still open
  // False stands for no answer at all, not for a refusal.
  EXPECT_FALSE(client.Send("Setting", "{}"));
  Start();
  // Sessions live in memory only: the old id means nothing to the new server, while the player
  // behind it is found again by the next login.
  EXPECT_EQ(client.Post("Setting").ErrorResponse->ErrorCode, ErrorCodeKind::InvalidSession);
  EXPECT_EQ(client.LogIn("a1").MobileLoginResponse->userId, userId);
  EXPECT_EQ(client.Post("Setting").SettingResponse->BgmVolume, 0.25f);
  EXPECT_TRUE(client.Post("Guide/GetList").GuideGetListResponse->List.at(0)->IsRead);
  EXPECT_NE(client.LogIn("b2").MobileLoginResponse->userId, userId);
  // The client is now logged in as b2, whose guides are unread whatever a1 has read.
  EXPECT_FALSE(client.Post("Guide/GetList").GuideGetListResponse->List.at(0)->IsRead);
}

TEST_F(GameServerTest, ScenariosShowWhatAPlayerCanComeInto) {
  Client client = NewClient();
  client.LogIn("a1");
  // Control is the order, Path the action asked before and after it, and IsShown tells whether the
  // answer bears the order's mark.
  struct Case {
    const char* Control;
    const char* Path;
    std::function<bool(const Response&)> IsShown;
  } cases[] = {
      {R"({"Scenario":{"IsUnderMaintenance":true}})", "Login/GetLoginLimit",
       [](auto& answer) { return answer.LoginGetLoginLimitResponse->Maintenance->IsUnderMaintenance; }},
      {R"({"Scenario":{"HasAccountLocked":true}})", "Login/GetLoginLimit",
       [](auto& answer) { return answer.LoginGetLoginLimitResponse->AcocountLocked->HasAccountLocked; }},
      {R"({"Scenario":{"TermsVersion":"2"}})", "Help/GetUserPolicy",
       [](auto& answer) { return answer.HelpGetUserPolicyResponse->Version == "2"; }},
      {R"({"Scenario":{"RequiresUpdate":true}})", "ServerEnvironment",
       [](auto& answer) { return answer.ErrorResponse->ErrorCode == ErrorCodeKind::RequireAppUpdate; }},
      {R"({"Scenario":{"IsBeforeRelease":true}})", "ServerEnvironment",
       [](auto& answer) { return answer.ErrorResponse->ErrorCode == ErrorCodeKind::PrepareRelease; }},
      {R"({"Scenario":{"HasDirectMessages":true}})", "DirectMessage/Get",
       [](auto& answer) { return answer.DirectMessageGetResponse->DirectMessageList.size() == 3; }},
      {R"({"Battle":{"Id":"waves"}})", "QuestSelector/GetNotFinished",
       [](auto& answer) { return answer.QuestSelectorGetNotFinishedResponse->Exists; }},
      {R"({"ArenaBattle":{}})", "Sabbath/GetNotFinished",
       [](auto& answer) { return answer.SabbathGetNotFinishedResponse->Exists; }},
  };
  for (const Case& c : cases) {
    // Without this check a mark that is there from the start would pass as the order's work. The
    // loop resets nothing between cases, so the two rows for ServerEnvironment look for different
    // error codes.
    EXPECT_FALSE(c.IsShown(client.Post(c.Path))) << c.Control;
    _server->Control(c.Control);
    EXPECT_TRUE(c.IsShown(client.Post(c.Path))) << c.Control;
  }
  // Ends the "waves" battle that the table has begun.
  client.Post("QuestBattle/Retire");
  EXPECT_FALSE(client.Post("QuestSelector/GetNotFinished").QuestSelectorGetNotFinishedResponse->Exists);
  // Of the three messages that the table brought, number 2 is no longer listed.
  client.Post("DirectMessage/Read", DirectMessageReadRequest{2});
  EXPECT_EQ(client.Post("DirectMessage/Get").DirectMessageGetResponse->DirectMessageList.size(), 2u);
}

TEST_F(GameServerTest, FaultsMeetTheActionThatTheyWaitFor) {
  Client client = NewClient();
  client.LogIn("a1");
  // The first fault waits for "Setting", the second names no path and meets whatever comes next.
  // Guide/GetList therefore gets the second, and the first is still there for the Setting call.
  _server->Control(R"({"FaultList":[{"Path":"Setting","ErrorCode":22002},{"ErrorCode":10005,"Message":"休み"}]})");
  EXPECT_EQ(client.Post("Guide/GetList").ErrorResponse->Message, "休み");
  Response refusal = client.Post("Setting");
  EXPECT_EQ(refusal.ErrorResponse->ErrorCode, ErrorCodeKind::GiftLimitOver);
  // The order gave no Message with 22002, yet the player has to be told something.
  EXPECT_FALSE(refusal.ErrorResponse->Message.empty());
  EXPECT_FALSE(refusal.SettingResponse.Has());
  EXPECT_FALSE(refusal.CommonResponse->ServerTime.empty());

  // Without paths the faults are used up in the order of the list, one for each request below. A
  // call added in between would shift them all.
  _server->Control(R"({"FaultList":[{"IsEmpty":true},{"IsBroken":true},{"Delay":0.1},{"IsCut":true}]})");
  // Even the empty answer passes the checks in Post: it has status 200, the session header and the
  // id before a JSON object.
  EXPECT_FALSE(client.Post("Setting").CommonResponse.Has());
  EXPECT_THROW(ApiCrypto().Decrypt(client.Send("Setting", "{}")->body), engine::ParseError);
  // A steady clock does not jump when the machine's time is set.
  auto start = std::chrono::steady_clock::now();
  EXPECT_TRUE(client.Post("Setting").SettingResponse.Has());
  // Delay is in seconds, so 0.1 means at least 100 ms. There is no upper bound, since a busy
  // machine may take longer.
  EXPECT_GE(std::chrono::steady_clock::now() - start, std::chrono::milliseconds(100));
  // What was cut off has happened all the same.
  EXPECT_FALSE(client.Send("Guide/Read", R"({"TransitionCode":"home"})"));
  EXPECT_TRUE(client.Post("Guide/GetList").GuideGetListResponse->List.at(0)->IsRead);
}

// The game takes up a connection that has rested for some three seconds. On a slow line its request comes much later,
// and must not meet one that is just being closed.
TEST_F(GameServerTest, AConnectionOutlivesTheRestsOfASlowLine) {
  httplib::Client http = PatientHttp(_server->Address());
  http.set_keep_alive(true);
  // The body is neither encrypted nor tied to a session, as only the Keep-Alive header of the
  // answer counts here.
  auto answer = http.Post("/Setting", "{}", "application/json");
  std::string life = answer->get_header_value("Keep-Alive");
  int seconds = 0;
  // Reads the number and ignores what follows: "timeout=30, max=100" gives 30.
  ASSERT_EQ(std::sscanf(life.c_str(), "timeout=%d", &seconds), 1) << life;
  EXPECT_GE(seconds, 20);
}

TEST_F(GameServerTest, ControlRouteTakesJsonFromThisMachineOnly) {
  httplib::Client http = PatientHttp(_server->Address());
  std::string control = R"({"Scenario":{"HasAccountLocked":true}})";
  // The order itself is good, so 415 can only come from the content type. The four after it have
  // the right type and fail by content: cut JSON, no time, an unknown situation, an unknown field.
  EXPECT_EQ(http.Post("/control", control, "text/plain")->status, 415);
  EXPECT_EQ(http.Post("/control", "{", "application/json")->status, 400);
  EXPECT_EQ(http.Post("/control", R"({"Time":"soon"})", "application/json")->status, 400);
  EXPECT_EQ(http.Post("/control", R"({"Situation":"king"})", "application/json")->status, 400);
  EXPECT_EQ(http.Post("/control", R"({"Unheard":1})", "application/json")->status, 400);
  // The connection still comes from this machine. Only the name in Host is foreign, and that is
  // enough for 403.
  EXPECT_EQ(http.Post("/control", {{"Host", "game.example"}}, control, "application/json")->status, 403);
  // Without IsForDevelopment the route does not exist, hence 404 and not 403. It needs a data
  // folder of its own, because the fixture's server holds _folder.
  GameServer forPlayers({.DataPath = _folder / "other", .ContentPath = engine::Paths::BuiltContent()});
  EXPECT_EQ(PatientHttp(forPlayers.Address()).Post("/control", control, "application/json")->status, 404);
  auto answer = http.Post("/control", control, "application/json");
  EXPECT_NE(answer->body.find(R"("HasAccountLocked":true)"), std::string::npos);
}

TEST_F(GameServerTest, AssetsComeInPartsAndFromTheirFolderOnly) {
  fs::create_directories(_folder / "content/Assets/pack");
  // The server gets its real data through the link, while Assets beside it is made by hand.
  fs::create_directory_symlink(engine::Paths::BuiltContent() + "/Server", _folder / "content/Server");
  engine::WriteText(_folder / "content/Assets/pack/night.bin", "0123456789");
  // Lies one level above Assets, just where the paths with ".." below would lead.
  engine::WriteText(_folder / "content/secret", "secret");
  GameServer server({.DataPath = _folder / "other", .ContentPath = _folder / "content"});
  httplib::Client http = PatientHttp(server.Address());
  EXPECT_EQ(http.Get("/assets/pack/night.bin")->body, "0123456789");
  // From byte 4 to the end, as -1 leaves the end open: six of the ten digits.
  auto part = http.Get("/assets/pack/night.bin", {httplib::make_range_header({{4, -1}})});
  EXPECT_EQ(part->status, 206);
  EXPECT_EQ(part->body, "456789");
  // A missing file, a plain and an encoded step upwards, and an absolute path all get the same
  // answer.
  for (const char* path : {"/assets/none", "/assets/../secret", "/assets/%2e%2e/secret", "/assets//etc/passwd"}) {
    EXPECT_EQ(http.Get(path)->status, 404) << path;
  }
}

TEST_F(GameServerTest, SecondServerKeepsOutOfTheFolder) {
  EXPECT_THROW(GameServer({.DataPath = _folder, .ContentPath = engine::Paths::BuiltContent()}), std::runtime_error);
  // The failed start must not disturb the server that holds the folder.
  EXPECT_EQ(NewClient().LogIn("a1").ErrorResponse->ErrorCode, ErrorCodeKind{});
}

TEST_F(GameServerTest, SettingsAndStoreAreTheOwnersAlone) {
  NewClient().LogIn("a1");
  // The "-wal" file is SQLite's log beside the database. It is looked at while the server still
  // has the store open.
  for (const char* name : {"settings.txt", "world.db", "world.db-wal"}) {
    struct stat info;
    ASSERT_EQ(stat((_folder / name).c_str(), &info), 0) << name;
    // The mask drops the bits for the file type; 0600 is reading and writing for the owner and
    // nothing for others.
    EXPECT_EQ(info.st_mode & 0777, 0600u) << name;
  }
}

}  // namespace
}  // namespace server
