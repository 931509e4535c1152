// Every action, asked past the client: first with values that the server itself has shown, which get deep into its
// rule, then with one of them forged. A rule that throws anything but a refusal logs an error, which fails the test.
#include <climits>
#include <random>
#include <ranges>

#include "game/net/records/Account.h"
#include "game/net/records/Battle.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Episodes.h"
#include "game/net/records/Events.h"
#include "game/net/records/Quests.h"
#include "game/net/records/Runes.h"
#include "game/net/records/Shops.h"
#include "game/net/records/Teams.h"
#include "server/RulesTest.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Players.h"
#include "server/core/player/Runes.h"
#include "server/core/player/Stamina.h"

namespace server {
namespace {

using engine::JsonValue;
using engine::TypeInfo;
using engine::ValueKind;

// The numbers and texts that answers have held, by the name of their member.
class SeenValues {
public:
  // Walks the whole answer. Items of a list go by the name of the list, and four of them are
  // enough to keep the choice small. Numbers are kept as text, so that an id counts as the same
  // value whether it came as a number or as a text.
  void Learn(const JsonValue& value, const std::string& name = "") {
    for (auto& [member, inner] : value.Members()) Learn(inner, member);
    for (const JsonValue& item : value.Items() | std::views::take(4)) Learn(item, name);
    if (!value.IsNumber() && !value.IsText()) return;
    std::string text = value.IsText() ? value.AsText() : std::to_string(value.AsInt());
    auto& known = _values[Stem(name)];
    if (std::ranges::find(known, text) == known.end()) known.push_back(text);
  }

  // Of that name, else of the longest end of it that is known: "BaseUserCardId" takes a "UserCardId".
  const std::vector<std::string>* For(const std::string& name) const {
    // Cuts one letter at a time from the front and stops before two are left, so a bare "Id" finds
    // nothing and cannot stand for ids of every sort. The pointer leads into the map, and a later
    // Learn may change the list behind it.
    for (std::string end = Stem(name); end.size() > 2; end.erase(0, 1)) {
      if (auto found = _values.find(end); found != _values.end()) return &found->second;
    }
    return nullptr;
  }

private:
  // Brings a list and its single member under one key: "UserCardIdList", "UserCardIds" and
  // "UserCardId" all become "UserCardId".
  static std::string Stem(std::string name) {
    if (name.ends_with("List")) name.resize(name.size() - 4);
    if (name.ends_with("Ids")) name.pop_back();
    return name;
  }

  std::map<std::string, std::vector<std::string>> _values;
};

// Writes a request of any type with values that answers have held.
class RequestMaker {
public:
  // Keeps a reference, so the values must outlive the maker. The same seed and the same values
  // give the same request again, which makes a failure repeatable.
  RequestMaker(const SeenValues& seen, unsigned seed) : _seen(seen), _random(seed) {}

  // Follows the type description down to plain values. Optional parts are always filled and a list
  // gets one item, so that a rule has something to work on. The item takes the name of its list,
  // by which its value is looked up.
  JsonValue Make(const TypeInfo& type, const std::string& name = "") {
    switch (type.Kind) {
      case ValueKind::Record:
        return MakeRecord(type.Record());
      case ValueKind::Shared:
      case ValueKind::Optional:
        return Make(type.Element(), name);
      case ValueKind::List:
        return JsonValue::List({Make(type.Element(), name)});
      case ValueKind::Bool:
        return _random() % 2 == 0;
      case ValueKind::Int:
      case ValueKind::Float:
      case ValueKind::Double:
      case ValueKind::Text:
        return MakePlain(name, type.Kind == ValueKind::Text);
      default:
        return {};
    }
  }

private:
  JsonValue MakeRecord(const engine::RecordInfo& record) {
    JsonValue object = JsonValue::Object();
    for (const engine::FieldInfo& field : record.Fields) object.Set(field.Name, Make(*field.Type, field.Name));
    return object;
  }

  JsonValue MakePlain(const std::string& name, bool isText) {
    // One random number serves twice: its remainder by 8 decides whether a seen value is used, its
    // quotient which one. With 17 the remainder is 1 and the quotient 2, so of three seen values
    // the third is taken. With 16 the remainder is 0, and the text is 1 + 2 % 3 = "3".
    size_t pick = _random();
    // Amounts stay between 1 and 3, since one seen in an answer may be more than the player can
    // pay.
    bool isAmount = name.ends_with("Amount") || name.ends_with("Count");
    auto* seen = isAmount ? nullptr : _seen.For(name);
    std::string text = seen && pick % 8 != 0 ? (*seen)[pick / 8 % seen->size()] : std::to_string(1 + pick / 8 % 3);
    return isText ? JsonValue(text) : JsonValue(std::atoi(text.c_str()));
  }

  const SeenValues& _seen;
  std::mt19937 _random;
};

// The order matters: whatever stands before Empty must never bring a gain without payment, while
// the last two may leave a request that is rightly granted.
enum class Forgery { Negative, Lowest, Huge, Empty, Strangers };
constexpr Forgery Forgeries[] = {Forgery::Negative, Forgery::Lowest, Forgery::Huge, Forgery::Empty, Forgery::Strangers};

// Forges one place of a request. Its numbers, texts and lists are counted as places.
class Forger {
public:
  Forger(const SeenValues& strangers, int place, Forgery forgery)
      : _strangers(strangers), _place(place), _forgery(forgery) {}

  // Copies the value and counts places on the way, a list before its items. In {"A": 5, "B": [7,
  // 8]} place 0 is the 5, place 1 the list, and places 2 and 3 are its items. Booleans and nulls
  // are copied without being counted. The count is never reset, so each forger serves for one
  // request.
  JsonValue Forge(const JsonValue& value, const std::string& name = "") {
    if (value.IsObject()) {
      JsonValue object = JsonValue::Object();
      for (auto& [member, inner] : value.Members()) object.Set(member, Forge(inner, member));
      return object;
    }
    if (value.IsList()) return ForgeList(value, name);
    if (!value.IsNumber() && !value.IsText()) return value;
    if (_passed++ != _place) return value;
    if (_forgery == Forgery::Strangers) return StrangersValue(name, value.IsText());
    return value.IsText() ? ForgedText() : ForgedNumber();
  }
  // Has a meaning only after Forge. False says that the place lies beyond the last one, which
  // tells the caller to stop.
  bool HasForged() const { return _passed > _place; }

private:
  JsonValue ForgeList(const JsonValue& list, const std::string& name) {
    bool isForged = _passed++ == _place;
    std::vector<JsonValue> items;
    for (const JsonValue& item : list.Items()) items.push_back(Forge(item, name));
    // A forged list is emptied, blown up to 1000 items or brought to two. From [7] comes [], a
    // thousand sevens or [7, 7], which shows whether a rule counts the same thing twice. An empty
    // list has nothing to repeat and stays as it is.
    size_t count = _forgery == Forgery::Empty ? 0 : _forgery == Forgery::Huge ? 1000 : 2;
    if (isForged && !items.empty()) items.resize(count, JsonValue(items[0]));
    return JsonValue::List(std::move(items));
  }
  JsonValue StrangersValue(const std::string& name, bool isText) const {
    auto* seen = _strangers.For(name);
    // The place picks among the values, so that neighbouring members do not all take the first
    // one. A name that the stranger's answers never held gets "2".
    std::string text = seen ? (*seen)[_place % seen->size()] : "2";
    return isText ? JsonValue(text) : JsonValue(std::atoi(text.c_str()));
  }
  // The zero is for Empty. Strangers never comes here, as Forge deals with it before.
  JsonValue ForgedNumber() const {
    return _forgery == Forgery::Negative ? -1
           : _forgery == Forgery::Lowest ? INT_MIN
           : _forgery == Forgery::Huge   ? INT_MAX
                                         : 0;
  }
  JsonValue ForgedText() const {
    if (_forgery == Forgery::Huge) return std::string(5000, '9');
    // The text for Lowest mixes characters that have a meaning in paths, quotes, markup and format
    // strings.
    return _forgery == Forgery::Negative ? "-1" : _forgery == Forgery::Lowest ? "../'\"<{0}%s_" : "";
  }

  const SeenValues& _strangers;
  int _place, _passed = 0;
  Forgery _forgery;
};

// Sends requests as the current client and compares what the player owns before and after. Wealth
// is read from the server's own data and not from answers, so a gain shows even if no answer
// mentions it.
class ForgeryTest : public RulesTest {
protected:
  using Wealth = std::map<std::string, int64_t>;

  // Without the tools of development, and the probes that other tests register.
  ForgeryTest() {
    std::erase_if(_actions,
                  [](auto* action) { return action->Options.IsForDevelopment || action->Path.starts_with("Probe/"); });
  }

  // Whether it was granted.
  bool Post(const Action& action, const JsonValue& request, SeenValues* seen = nullptr) {
    auto answer = engine::Json::Read<JsonValue>(SendText(action.Path, engine::Json::Write(request)));
    auto code = static_cast<ErrorCodeKind>(answer["ErrorResponse"]["ErrorCode"].AsInt());
    EXPECT_NE(code, ErrorCodeKind::Critical) << action.Path << " " << engine::Json::Write(request).substr(0, 300);
    if (seen) seen->Learn(answer);
    // A forgery may have ended the session, and an action that needs no login may have touched it.
    // Without a new login the following requests could all be refused for that reason alone, and
    // the test would prove nothing.
    if (code == ErrorCodeKind::InvalidSession || !action.Options.NeedsLogin) LogIn();
    return code == ErrorCodeKind{};
  }

  // Asks what only tells, twice: the second time with the ids of the first.
  SeenValues LookAround() {
    SeenValues seen;
    for (unsigned round = 0; round < 2; round++) {
      for (const Action* action : _actions) {
        bool onlyTells = action->Path.find("/Get") != std::string::npos || action->Path.find('/') == std::string::npos;
        // Each action has its turn in one round only: those without a request type in the first,
        // the others in the second. By then there are values to fill their requests with, and
        // every answer adds more for the next.
        if (!onlyTells || !action->Options.NeedsLogin || (round > 0) != (action->RequestType != nullptr)) continue;
        Post(*action, round > 0 ? RequestMaker(seen, 0).Make(*action->RequestType) : JsonValue::Object(), &seen);
      }
    }
    return seen;
  }

  Wealth WealthOf(const std::string& userId) {
    Call& call = Player().For(userId);
    Wealth wealth{{"cards", call.Mine<CardBox>().Cards.size()}, {"runes", call.Mine<RuneBox>().Runes.size()}};
    for (const ThingRow& row : call.Catalogue.All<ThingRow>()) {
      Thing thing;
      // Items that the player has none of are entered too. So two wealths of one world have the
      // same keys, on which the lookup in FreeGain relies.
      if (thing.FromText(row.Id) && thing.Kind.starts_with("item_")) wealth[row.Id] = Owned(call, thing);
    }
    return wealth;
  }

  // What has grown although nothing was paid; "" if there is none.
  static std::string FreeGain(const Wealth& before, const Wealth& after) {
    std::string gain;
    for (auto& [thing, amount] : after) {
      // Anything that shrank counts as a payment and excuses every gain. If an item goes from 5 to
      // 4 while cards go from 3 to 4, the result is "". If only the cards grow, it is "cards".
      if (amount < before.at(thing)) return "";
      if (amount > before.at(thing)) gain = thing;
    }
    return gain;
  }

  // Posts the request with each of its places forged in each way.
  void Forge(const Action& action, const JsonValue& request, const SeenValues& strangers) {
    Wealth before = WealthOf(_client.UserId);
    // Nothing tells the number of places beforehand: the loop ends with the first place that the
    // forger does not reach. A request with three places is posted 15 times, once for each place
    // and forgery.
    for (int place = 0;; place++) {
      for (Forgery forgery : Forgeries) {
        Forger forger(strangers, place, forgery);
        JsonValue forged = forger.Forge(request);
        if (!forger.HasForged()) return;
        bool isGranted = Post(action, forged);
        Wealth after = WealthOf(_client.UserId);
        // Names the request in a failure of the checks below. It is cut because a forged text may
        // have 5000 characters.
        SCOPED_TRACE(action.Path + " " + engine::Json::Write(forged).substr(0, 300));
        // A refusal must leave everything as it was, so a rule may not take the price first and
        // refuse afterwards.
        if (!isGranted) EXPECT_EQ(after, before);
        if (forgery < Forgery::Empty) EXPECT_EQ(FreeGain(before, after), "");
        // A granted forgery may rightly change the wealth, so the next one is measured from here.
        before = after;
      }
    }
  }

  // A list of the test's own, from which the constructor removes entries without touching the
  // table.
  std::vector<const Action*> _actions = ActionTable::All();
};

class ForgedRequestsTest : public ForgeryTest, public testing::WithParamInterface<const char*> {
protected:
  // The forgeries begin from a request that is granted, if one is found.
  void Try(const Action& action, SeenValues& own, const SeenValues& strangers) {
    // The empty request comes first, as even its answer may hold values to learn. Then each seed
    // makes another request from all that is known by now. The first one granted is forged, or
    // else the sixtieth, so that an action without a lucky request is still tried.
    Post(action, JsonValue::Object(), &own);
    for (unsigned seed = 1;; seed++) {
      JsonValue request = RequestMaker(own, seed).Make(*action.RequestType);
      if (Post(action, request, &own) || seed == 60) return Forge(action, request, strangers);
    }
  }
};

TEST_P(ForgedRequestsTest, NoRuleBreaksOrGivesAnythingAway) {
  Begin("regular");
  SeenValues strangers = LookAround();
  // From here on the requests come from the new player, while the regular one stays in the same
  // world as the stranger whose ids are borrowed.
  std::string stranger = std::exchange(_client, AddPlayer(GetParam())).UserId;
  SeenValues own = LookAround();
  Wealth strangersWealth = WealthOf(stranger);

  for (const Action* action : _actions | std::views::reverse) {  // so a captain gives up her post after using it
    if (action->RequestType && action->Options.NeedsLogin) Try(*action, own, strangers);
  }
  // These come later, since some leave the team, end the battle or move the account to another installation.
  for (const Action* action : _actions) {
    // These expect no request, so they get a list where an object would be usual.
    if (!action->RequestType) Post(*action, JsonValue::List());
  }
  for (const Action* action : _actions) {
    if (action->RequestType && !action->Options.NeedsLogin) Try(*action, own, strangers);
  }
  // Whatever was done with the stranger's ids, the stranger must own exactly what was there
  // before.
  EXPECT_EQ(WealthOf(stranger), strangersWealth);
}

// Each situation is a test of its own with a new fixture. Its name becomes part of the test's
// name, so it may hold only letters, digits and underscores.
INSTANTIATE_TEST_SUITE_P(As, ForgedRequestsTest,
                         testing::Values("veteran", "captain", "teamless", "mid_quest", "broke"),
                         [](const auto& info) { return info.param; });

// What chance does not put together. Each begins in a world of its own, and is granted there.
TEST_F(ForgeryTest, NoForgeryOfAnInvolvedRequestGivesAnythingAway) {
  using namespace CorvaneServer;
  Begin("regular");
  const SeenValues strangers = LookAround();
  // The request is turned into text at once, but its world begins only when the returned function
  // is called. Text also lets requests of different types share one table.
  auto in = [this](const char* situation, const auto& request) {
    return [this, situation, json = engine::Json::Write(request)] {
      Begin(situation);
      return json;
    };
  };
  // Begins the world itself, because the id has to be looked up there. The world must hold a card
  // that fits, since the result is read without a check.
  auto cardIn = [this](auto isMeant) {
    Begin("veteran");
    return std::ranges::find_if(Player().Mine<CardBox>().Cards, isMeant)->Id;
  };
  // Registers both links as the settled player, then goes on as a new device, so that the request
  // comes from an installation other than the linked one.
  auto linked = [this](const auto& request) {
    return [this, json = engine::Json::Write(request)] {
      Begin("settled");
      Ask("Coordination/Register", CoordinationRegisterRequest{"Firefly22"});
      Ask("SocialConnect/Register", SocialConnectRegisterRequest{"ami"});
      _client = {.Uuid = "new-device"};
      LogIn();
      return json;
    };
  };
  const std::string box = "9_1", viceCaptain = SampleUserId(37);
  // The keys must be exact paths of actions, as the loop below looks each of them up without a
  // check. The map runs them in the order of their paths, which is harmless because each function
  // begins its own world.
  const std::map<std::string, std::function<std::string()>> samples{
      {"BoxGachaEvent", in("veteran", BoxGachaEventTopRequest{box})},
      {"BoxGachaEvent/GetBossBattleList", in("veteran", BoxGachaEventGetBossBattleListRequest{box})},
      {"BoxGachaEvent/GetNormalQuestList", in("veteran", BoxGachaEventGetNormalQuestListRequest{box})},
      {"BoxGachaEvent/GetGachaDetail", in("veteran", BoxGachaEventGetGachaDetailRequest{box})},
      {"BoxGachaEvent/ExecuteGacha", in("veteran", BoxGachaEventExecuteGachaRequest{box, "1", 2})},
      {"BoxGachaEvent/ResetGacha",
       [this, box] {
         Begin("veteran");
         // Puts the player at box 3 with one prize drawn, which is the box that the request then
         // names.
         Control(R"({"PrizeBox": {"Number": 3, "Drawn": {"item_109:1": 1}}})");
         return engine::Json::Write(BoxGachaEventResetGachaRequest{box, "3"});
       }},
      {"Card/Arousal",
       [=] {
         int id = cardIn([](auto& card) { return card.CardId % 10 == 3 && card.LimitBreaks == 0 && !card.IsStored; });
         return engine::Json::Write(
             CardArousalRequest{id, {}, {Rec<CardConsumeItemRequest>::New(CardConsumeItemRequest{"1", 1})}});
       }},
      {"CardContainer/Pull",
       [=] {
         return engine::Json::Write(CardContainerPullRequest{{cardIn([](auto& card) { return card.IsStored; })}});
       }},
      {"Coordination/Register", in("settled", CoordinationRegisterRequest{"Firefly22"})},
      {"Coordination/Verify", linked(CoordinationVerifyRequest{.Code = "10000001", .Password = "Firefly22"})},
      {"SocialConnect/Confirm", linked(SocialConnectConfirmRequest{.SocialId = "ami"})},
      {"Episode/Release", in("veteran", EpisodeReleaseRequest{EpisodeStoryKind::BirthDay, "twins", "2"})},
      {"Payment/RegisterDayOfBirth", in("regular", PaymentRegisterDayOfBirthRequest{1999, 5})},
      {"Payment/CanUsePayment",
       [this] {
         Begin("regular");
         Ask("Payment/RegisterDayOfBirth", PaymentRegisterDayOfBirthRequest{1999, 5});
         return engine::Json::Write(PaymentCanUsePaymentRequest{120});
       }},
      {"Payment/CheckPaymentAlert", in("regular", PaymentCheckPaymentAlertRequest{120, "jewels_120", 1})},
      {"QuestBattle/ExecuteSkill", in("mid_quest", BattleExecuteSkillRequest())},
      {"SabbathBattle/ExecuteSkill", in("mid_arena", BattleExecuteSkillRequest())},
      {"QuestSelector/UpdateClearTime",
       [this] {
         Begin("regular");
         Control(R"({"Battle": {"Id": "quick"}})");
         // Repeats the skill until the battle is no longer running, because a clear time can only
         // be reported for a battle that is over.
         while (Ask("QuestBattle/ExecuteSkill").BattleExecuteSkillResponse->BattleStateKind ==
                BattleStateKind::InBattle) {
         }
         return engine::Json::Write(QuestSelectorUpdateClearTimeRequest{QuestKind::Main, "quick", 30});
       }},
      {"RuneCraft/EnhanceMain",
       [this] {
         Begin("regular");
         // The id exists only once the rune has been added, so the request cannot be written
         // beforehand.
         int id = AddRune(Player(), {.RuneId = 11}).Id;
         auto stone = Rec<RuneCraftConsumeItemRequest>::New(RuneCraftConsumeItemRequest{ThingKind::Stone, "1", 1});
         return engine::Json::Write(RuneCraftEnhanceMainRequest{id, stone});
       }},
      {"RuneEvent/GenerateRune",
       in("veteran", RuneEventGenerateRuneRequest{Rec<RuneEventGenerateRuneConsumeItemRequest>::New(
                         RuneEventGenerateRuneConsumeItemRequest{ThingKind::Fragment, "3"})})},
      {"Shop/UnlockSlot", in("veteran", ShopUnlockSlotRequest{1, "1_1", "6"})},
      {"Shop/UpdateShopGoods",
       [this] {
         Begin("veteran");
         Ask("Shop/GetShopGoodsList", ShopGetShopGoodsListRequest{1, "1_1"});
         return engine::Json::Write(ShopUpdateShopGoodsRequest{1, "1_1"});
       }},
      {"Team/Admin/DismissViceCaptain", in("captain", TeamAdminDismissViceCaptainRequest{viceCaptain})},
      {"Team/JoinOffer/Cancel", in("teamless", TeamJoinOfferCancelRequest{"2"})},
      {"Team/Scout/Apply", in("teamless", TeamScoutApplyRequest{"1"})},
      {"Tower/ChangeDifficultyKind",
       in("veteran", TowerChangeDifficultyKindRequest{QuestKind::Tower, QuestDifficultyKind::Normal, "6_1"})},
  };
  for (auto& [path, arrange] : samples) {
    const auto request = engine::Json::Read<JsonValue>(arrange());
    const Action& action = **std::ranges::find(_actions, path, &Action::Path);
    Forge(action, request, strangers);
    // The forgeries may have used up or changed what the request needs, so the world begins anew.
    // The request from the first call is then posted as it is, so the functions must arrive at the
    // same ids each time. That it is granted shows that the forgeries started from a request that
    // passes the whole rule.
    arrange();
    EXPECT_TRUE(Post(action, request)) << path << " " << engine::Json::Write(request);
  }
}

}  // namespace
}  // namespace server
