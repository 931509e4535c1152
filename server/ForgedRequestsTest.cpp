// Every action, asked past the client: first with values that the server itself has shown, which get deep into its
// rule, then with one of them forged. A rule that throws anything but a refusal logs an error, which fails the test.
#include <climits>
#include <random>
#include <ranges>

#include "server/RulesTest.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Inventory.h"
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
    for (std::string end = Stem(name); end.size() > 2; end.erase(0, 1)) {
      if (auto found = _values.find(end); found != _values.end()) return &found->second;
    }
    return nullptr;
  }

private:
  static std::string Stem(std::string name) {
    if (name.ends_with("List")) name.resize(name.size() - 4);
    if (name.ends_with("Ids")) name.pop_back();
    return name;
  }

  std::map<std::string, std::vector<std::string>> _values;
};

// Writes a request of any type. Its numbers, texts and lists are counted as places; one of them may be forged.
class RequestMaker {
public:
  enum class Forgery { Negative, Lowest, Huge, Empty, Strangers };
  static constexpr Forgery Forgeries[] = {Forgery::Negative, Forgery::Lowest, Forgery::Huge, Forgery::Empty,
                                          Forgery::Strangers};

  RequestMaker(const SeenValues& own, const SeenValues& strangers, unsigned seed, int place = -1, Forgery forgery = {})
      : _own(own), _strangers(strangers), _random(seed), _forgedPlace(place), _forgery(forgery) {}

  JsonValue Make(const TypeInfo& type, const std::string& name = "") {
    switch (type.Kind) {
      case ValueKind::Record:
        return MakeRecord(type.Record());
      case ValueKind::Shared:
      case ValueKind::Optional:
        return Make(type.Element(), name);
      case ValueKind::List:
        return MakeList(type.Element(), name);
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

  int Places = 0;

private:
  JsonValue MakeRecord(const engine::RecordInfo& record) {
    JsonValue object = JsonValue::Object();
    for (const engine::FieldInfo& field : record.Fields) object.Set(field.Name, Make(*field.Type, field.Name));
    return object;
  }

  JsonValue MakeList(const TypeInfo& element, const std::string& name) {
    bool isForged = Places++ == _forgedPlace;
    JsonValue item = Make(element, name);
    size_t count = !isForged ? 1 : _forgery == Forgery::Empty ? 0 : _forgery == Forgery::Huge ? 1000 : 2;
    return JsonValue::List(std::vector(count, item));
  }

  JsonValue MakePlain(const std::string& name, bool isText) {
    size_t pick = _random();
    bool isForged = Places++ == _forgedPlace;
    if (isForged && _forgery != Forgery::Strangers) return isText ? ForgedText() : ForgedNumber();
    bool isAmount = name.ends_with("Amount") || name.ends_with("Count");
    auto* seen = isAmount ? nullptr : (isForged ? _strangers : _own).For(name);
    std::string text = seen && pick % 8 != 0 ? (*seen)[pick / 8 % seen->size()] : std::to_string(1 + pick / 8 % 3);
    return isText ? JsonValue(text) : JsonValue(std::atoi(text.c_str()));
  }

  JsonValue ForgedNumber() const {
    return _forgery == Forgery::Negative ? -1
           : _forgery == Forgery::Lowest ? INT_MIN
           : _forgery == Forgery::Huge   ? INT_MAX
                                         : 0;
  }
  JsonValue ForgedText() const {
    if (_forgery == Forgery::Huge) return std::string(5000, '9');
    return _forgery == Forgery::Negative ? "-1" : _forgery == Forgery::Lowest ? "../'\"<{0}%s_" : "";
  }

  const SeenValues &_own, &_strangers;
  std::mt19937 _random;
  int _forgedPlace;
  Forgery _forgery;
};

class ForgedRequestsTest : public RulesTest, public testing::WithParamInterface<const char*> {
protected:
  using Wealth = std::map<std::string, int64_t>;

  // Without the tools of development, and the probes that other tests register.
  ForgedRequestsTest() {
    std::erase_if(_actions,
                  [](auto* action) { return action->Options.IsForDevelopment || action->Path.starts_with("Probe/"); });
  }

  // Whether it was granted.
  bool Post(const Action& action, const JsonValue& request, SeenValues* seen = nullptr) {
    auto answer = engine::Json::Read<JsonValue>(SendText(action.Path, engine::Json::Write(request)));
    auto code = static_cast<ErrorCodeKind>(answer["ErrorResponse"]["ErrorCode"].AsInt());
    EXPECT_NE(code, ErrorCodeKind::Critical) << action.Path << " " << engine::Json::Write(request).substr(0, 300);
    if (seen) seen->Learn(answer);
    if (code == ErrorCodeKind::InvalidSession || !action.Options.NeedsLogin) LogIn();
    return code == ErrorCodeKind{};
  }

  // Asks what only tells, twice: the second time with the ids of the first.
  SeenValues LookAround() {
    SeenValues seen;
    for (unsigned round = 0; round < 2; round++) {
      for (const Action* action : _actions) {
        bool onlyTells = action->Path.find("/Get") != std::string::npos || action->Path.find('/') == std::string::npos;
        if (!onlyTells || !action->Options.NeedsLogin || (round > 0) != (action->RequestType != nullptr)) continue;
        Post(*action, round > 0 ? RequestMaker(seen, seen, 0).Make(*action->RequestType) : JsonValue::Object(), &seen);
      }
    }
    return seen;
  }

  Wealth WealthOf(const std::string& userId) {
    Call& call = Player().For(userId);
    Wealth wealth{{"cards", call.Mine<CardBox>().Cards.size()}, {"runes", call.Mine<RuneBox>().Runes.size()}};
    for (const ThingRow& row : call.Catalogue.All<ThingRow>()) {
      Thing thing;
      if (thing.FromText(row.Id) && thing.Kind.starts_with("item_")) wealth[row.Id] = Owned(call, thing);
    }
    return wealth;
  }

  // What has grown although nothing was paid; "" if there is none.
  static std::string FreeGain(const Wealth& before, const Wealth& after) {
    std::string gain;
    for (auto& [thing, amount] : after) {
      if (amount < before.at(thing)) return "";
      if (amount > before.at(thing)) gain = thing;
    }
    return gain;
  }

  void Forge(const Action& action, const SeenValues& own, const SeenValues& strangers, unsigned seed, int places) {
    Wealth before = WealthOf(_client.UserId);
    for (int place = 0; place < places; place++) {
      for (auto forgery : RequestMaker::Forgeries) {
        JsonValue request = RequestMaker(own, strangers, seed, place, forgery).Make(*action.RequestType);
        bool isGranted = Post(action, request);
        Wealth after = WealthOf(_client.UserId);
        SCOPED_TRACE(action.Path + " " + engine::Json::Write(request).substr(0, 300));
        if (!isGranted) EXPECT_EQ(after, before);
        if (forgery < RequestMaker::Forgery::Empty) EXPECT_EQ(FreeGain(before, after), "");
        before = after;
      }
    }
  }

  // The forgeries begin from a request that is granted, if one is found.
  void Try(const Action& action, SeenValues& own, const SeenValues& strangers) {
    Post(action, JsonValue::Object(), &own);
    for (unsigned seed = 1;; seed++) {
      RequestMaker maker(own, strangers, seed);
      bool isGranted = Post(action, maker.Make(*action.RequestType), &own);
      if (isGranted || seed == 60) return Forge(action, own, strangers, seed, maker.Places);
    }
  }

  std::vector<const Action*> _actions = ActionTable::All();
};

TEST_P(ForgedRequestsTest, NoRuleBreaksOrGivesAnythingAway) {
  Begin("regular");
  SeenValues strangers = LookAround();
  std::string stranger = std::exchange(_client, AddPlayer(GetParam())).UserId;
  SeenValues own = LookAround();
  Wealth strangersWealth = WealthOf(stranger);

  for (const Action* action : _actions | std::views::reverse) {  // so a captain gives up her post after using it
    if (action->RequestType && action->Options.NeedsLogin) Try(*action, own, strangers);
  }
  // These come later, since some leave the team, end the battle or move the account to another installation.
  for (const Action* action : _actions) {
    if (!action->RequestType) Post(*action, JsonValue::List());
  }
  for (const Action* action : _actions) {
    if (action->RequestType && !action->Options.NeedsLogin) Try(*action, own, strangers);
  }
  EXPECT_EQ(WealthOf(stranger), strangersWealth);
}

INSTANTIATE_TEST_SUITE_P(As, ForgedRequestsTest,
                         testing::Values("veteran", "captain", "teamless", "mid_quest", "broke"),
                         [](const auto& info) { return info.param; });

}  // namespace
}  // namespace server
