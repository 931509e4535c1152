#include "tools/week/WeekPlayer.h"

#include <algorithm>

#include "game/core/define/Api.h"
#include "game/core/define/Deck.h"
#include "game/core/define/Shop.h"
#include "game/net/records/Arena.h"
#include "game/net/records/Battle.h"
#include "game/net/records/Common.h"
#include "game/net/records/Events.h"
#include "game/net/records/Gacha.h"
#include "game/net/records/Items.h"
#include "game/net/records/Missions.h"
#include "game/net/records/Profiles.h"
#include "game/net/records/Shops.h"
#include "game/net/records/Teams.h"
#include "game/net/records/Tutorial.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Counters.h"
#include "server/core/player/GiftBox.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Levels.h"
#include "server/core/player/Players.h"
#include "server/core/player/Progress.h"
#include "server/core/player/Stamina.h"
#include "server/quest/QuestRules.h"
#include "server/story/Episodes.h"
#include "server/team/Teams.h"

using namespace server;
namespace BattlePaths = Define::Battle::Const::Uri;

namespace {

// Measured in the client at the third speed, in seconds.
constexpr double EpisodeTime = 100, BattleTime = 18, TurnTime = 1.75, MenuTime = 10, DrawTime = 30;
constexpr engine::TimeSpan EveningLength(1, 0, 0);
const engine::DateTime FirstEvening(2030, 1, 2, 19);  // a Wednesday

constexpr const char* ArenaPlace = "arena";
constexpr WeekPlayer::FightPaths QuestPaths{BattlePaths::QuestBattle::ApiGetBattleData,
                                            BattlePaths::QuestBattle::ApiExecuteSkill,
                                            BattlePaths::QuestBattle::ApiRetire};
constexpr WeekPlayer::FightPaths ArenaPaths{BattlePaths::SabbathBattle::ApiGetBattleData,
                                            BattlePaths::SabbathBattle::ApiExecuteSkill,
                                            BattlePaths::SabbathBattle::ApiRetire};
constexpr int WinsOfDailyMission = 10;
constexpr int RetryGrowth = 8;  // percent of the deck's power, after which a defeat is worth another try
constexpr int Courage = 15;     // levels by which enemies may be stronger than the best that she has beaten

bool HasEverOwned(Call& look, const ShopGoodsResponse& dress) {
  return look.Mine<CardBox>().HasEverOwned(std::stoi(dress.ItemList.front()->MoukoId));
}

bool IsRaid(QuestKind kind) { return kind == QuestKind::SoloRaid || kind == QuestKind::TeamRaid; }

// "Hard 2" of the story, "WeekDay 4" for a dungeon, else the kind of quests: another boss of a raid is no new place.
std::string PlaceOf(const QuestStageRow& stage) {
  if (stage.Kind == QuestKind::Tower) return "Tower " + engine::NameOf(stage.Difficulty);
  if (stage.Kind == QuestKind::WeekDay) return "WeekDay " + stage.ChapterId;
  if (stage.Kind != QuestKind::Main) return engine::NameOf(stage.Kind);
  return engine::NameOf(stage.Difficulty) + " " + stage.ChapterId;
}

std::string NameOfStage(const QuestStageRow& stage) {
  if (stage.Kind != QuestKind::Main) return PlaceOf(stage) + " " + stage.StageId();
  return PlaceOf(stage) + "-" + std::to_string(stage.Number);
}

}  // namespace

WeekPlayer::WeekPlayer(int luck) : _server(luck, FirstEvening) {}

Evening WeekPlayer::PlayEvening() {
  _evening = {.Day = _server.Now().Format("ddd")};
  _end = _server.Now() + EveningLength;
  _refused.clear();
  _triedTonight.clear();
  const engine::DateTime start = _server.Now();
  PlayTutorial();
  _server.Post(Define::Api::HomeAction::ExecuteLoginBonus);
  while (_server.Now() < _end) {
    TakeWhatIsDue();
    DrawDresses();
    DrawFromBoxes();
    GoShopping();
    _wardrobe.DressUp();
    if (!ReadEpisode() && !EnterNewPlace() && !FollowStory() && !FightForFree() && !ClimbFurther() && !Train()) break;
  }
  TakeWhatIsDue();

  Call look = _server.Look();
  const CardBox& box = look.Mine<CardBox>();
  _evening.Minutes = (_server.Now() - start).TotalMinutes();
  _evening.PlayerLevel = LevelOf(look);
  _evening.MainLevels = _wardrobe.MainLevels();
  _evening.Power = _wardrobe.DeckPower();
  _evening.Growth = _lastPower > 0 ? 100 * (_evening.Power - _lastPower) / _lastPower : 100;
  _evening.Dresses = static_cast<int>(box.Cards.size());
  _evening.Kinds = static_cast<int>(box.BestLevels.size());
  _evening.NewKinds = _evening.Kinds - _lastKinds;
  _evening.Jewels = Owned(look, Things::Jewels(1));
  _evening.Bells = Owned(look, Things::Bells(1));
  _lastPower = _evening.Power;
  _lastKinds = _evening.Kinds;
  _server.SetTime(start + engine::TimeSpan::FromDays(1));
  return _evening;
}

void WeekPlayer::Spend(double seconds) { _server.SetTime(_server.Now() + engine::TimeSpan::FromSeconds(seconds)); }

void WeekPlayer::Enter(const std::string& place) {
  if (_entered.insert(place).second) _evening.News.push_back(place);
}

void WeekPlayer::PlayTutorial() {
  if (_server.Look().Mine<Account>().HasFinishedTutorial) return;
  for (int step = 1;; step++) {
    Response begun = _server.Post(Define::Api::TutorialAction::Step + ("/" + std::to_string(step)));
    if (IsRefused(begun)) break;
    if (begun.TutorialEpisodeResponse->Episode->EpisodeAssetName.empty()) {
      PlayBattle(QuestPaths, "tutorial");
    } else {
      Spend(EpisodeTime);
      _evening.ReadingMinutes += EpisodeTime / 60;
      _server.Post(Define::Api::TutorialAction::Next);
    }
  }
  _server.Post(Define::Api::TutorialAction::Next);
}

// ---- What costs no time worth counting

void WeekPlayer::TakeWhatIsDue() {
  auto groups = _server.Post(Define::Api::MissionAction::GetMissionCategoryList);
  for (const auto& group : groups.MissionGetMissionCategoryListResponse->MissionCategoryList) {
    if (group->BadgeCount == 0) continue;
    std::string kind = std::to_string(static_cast<int>(group->MissionCategoryKind));
    _server.Post(Define::Api::MissionAction::ReceiveAll, MissionReceiveAllRequest{kind, group->MissionGroupId});
  }
  if (_server.Look().Mine<GiftBox>().Gifts.empty()) return;
  for (GiftCategoryKind kind : engine::EnumValues<GiftCategoryKind>()) {
    _server.Post(Define::Api::Gift::ReceiveBatch, GiftReceiveBatchRequest{kind, GiftSortKind::TimeDesc});
  }
}

// Tens of the week's pickup, and every ticket.
void WeekPlayer::DrawDresses() {
  constexpr int pickup = 2, tickets = 3;
  for (int kind : {pickup, tickets}) {
    while (true) {
      auto detail = _server.Post(Define::Api::GachaAction::GetGachaDetail, GachaGetGachaDetailRequest{kind, "1"});
      const GachaButtonResponse& button = *detail.GachaGetGachaDetailResponse->GachaButtonList.back();
      if (!button.IsEnabled || button.OwnAmount < button.ConsumeAmount) break;
      Response drawn =
          _server.Post(Define::Api::GachaAction::ExecuteGacha,
                       GachaExecuteGachaRequest{kind, "1", button.GachaButtonGroupId, button.GachaButtonId});
      if (IsRefused(drawn)) break;
      _evening.Draws += button.DrawCount;
      Spend(kind == pickup ? DrawTime : DrawTime / 3);
    }
  }
}

// With every ticket of the lottery. A box is changed once it is empty.
void WeekPlayer::DrawFromBoxes() {
  namespace Box = Define::Api::BoxGachaEventAction;
  const std::string event = std::to_string(static_cast<int>(QuestKind::BoxGacha)) + "_1";
  while (true) {
    auto answer = _server.Post(Box::GetGachaDetail, BoxGachaEventGetGachaDetailRequest{event});
    if (IsRefused(answer)) break;
    const BoxGachaEventGetGachaDetailResponse& detail = *answer.BoxGachaEventGetGachaDetailResponse;
    const GachaButtonResponse& button = *detail.GachaButtonList.front();
    if (button.OwnAmount == 0) break;
    if (button.IsEnabled) {
      _server.Post(Box::ExecuteGacha, BoxGachaEventExecuteGachaRequest{event, detail.BoxId, button.OwnAmount});
      Spend(DrawTime / 3);
    } else {
      _server.Post(Box::ResetGacha, BoxGachaEventResetGachaRequest{event, detail.BoxId});
    }
  }
}

// In the shops for points the first thing that is left, once there is enough for it. At the bell shop whatever takes no
// more than half of the bells.
void WeekPlayer::GoShopping() {
  using Define::Shop::ShopKind;
  for (ShopKind kind :
       {ShopKind::Sabbath, ShopKind::Team, ShopKind::Event, ShopKind::Seal, ShopKind::SelectTicket, ShopKind::Bell}) {
    const int number = static_cast<int>(kind);
    const std::string id = std::to_string(number) + "_1";
    auto list = _server.Post(Define::Api::ShopAction::GetShopGoodsList, ShopGetShopGoodsListRequest{number, id});
    if (IsRefused(list)) continue;
    for (const auto& goods : list.ShopGetShopGoodsListResponse->ShopGoodsList) {
      if (goods->IsSoldOut || goods->ConsumeMoukoList.empty()) continue;
      const auto& price = goods->ConsumeMoukoList.front();
      Call look = _server.Look();
      if (kind == ShopKind::SelectTicket && HasEverOwned(look, *goods)) continue;
      const int owned = Owned(look, {price->ConsumeMoukoKind, price->ConsumeMoukoId});
      if (kind == ShopKind::Bell ? price->ConsumeMoukoAmount > owned / 2 : price->ConsumeMoukoAmount > owned) {
        if (kind == ShopKind::Bell) continue;
        break;
      }
      _server.Post(Define::Api::ShopAction::PurchaseShopGoods,
                   ShopPurchaseShopGoodsRequest{number, id, goods->ShopGoodsId, 1});
    }
  }
}

void WeekPlayer::JoinTeam() {
  constexpr const char* openTeam = "1";  // takes everyone
  _server.Post(Define::Api::TeamAction::JoinOfferCategory::Send, TeamJoinOfferSendRequest{openTeam});
}

// ---- What fills the evening

bool WeekPlayer::ReadEpisode() {
  Call look = _server.Look();
  for (const EpisodeRow& episode : look.Catalogue.All<EpisodeRow>()) {
    if (!IsWaiting(look, episode)) continue;
    EpisodeReadEpisodeRequest request{episode.Story, episode.ChapterId, episode.EpisodeId};
    if (IsRefused(_server.Post(Define::Api::EpisodeAction::ReadEpisode, request))) continue;
    Spend(EpisodeTime);
    _evening.ReadingMinutes += EpisodeTime / 60;
    return true;
  }
  return false;
}

std::vector<const QuestStageRow*> WeekPlayer::OpenStages(bool isCleared, const std::function<bool(QuestKind)>& ofKind) {
  Call look = _server.Look();
  std::vector<const QuestStageRow*> stages;
  for (const QuestStageRow& stage : look.Catalogue.All<QuestStageRow>()) {
    // By hand she does not play.
    if (!ofKind(stage.Kind) || !stage.IsBattle() || stage.Control == BattleControl::Manual) continue;
    const std::string& unlock = look.Catalogue.Get<QuestKindRow>(stage.Kind).Unlock;
    if (!unlock.empty() && !IsUnlocked(look, unlock)) continue;
    if (stage.Kind == QuestKind::TeamRaid && TeamIdOf(look).empty()) continue;
    if (!IsRaid(stage.Kind) && LevelOfEnemies(stage) > _bestLevel + Courage) continue;
    const auto record = QuestRules::Of(stage.Kind).DescribeStage(look, stage);
    if (record->HasReleased && record->HasCleared == isCleared) stages.push_back(&stage);
  }
  std::ranges::stable_sort(stages, {}, &QuestStageRow::Level);
  return stages;
}

int WeekPlayer::LevelOfEnemies(const QuestStageRow& stage) {
  Call look = _server.Look();
  return QuestRules::Of(stage.Kind).EncounterOf(look, stage).Level;
}

// A defeat is worth another try on the next evening, or once she has grown.
bool WeekPlayer::HasHope(const std::string& place) {
  if (_refused.contains(place)) return false;
  auto defeat = _powerAtDefeat.find(place);
  if (defeat == _powerAtDefeat.end() || !_triedTonight.contains(place)) return true;
  return _wardrobe.DeckPower() * 100 >= defeat->second * (100 + RetryGrowth);
}

bool WeekPlayer::CanPay(const QuestStageRow& stage) {
  for (const char* tea : {"1", "2"}) {
    if (HasStamina(StaminaKind::Quest, stage.Stamina)) return true;
    Call look = _server.Look();
    if (Owned(look, {ThingKind::Tea, tea}) > 0)
      _server.Post(Define::Api::ItemAction::UseStaminaItem, ItemUseItemRequest{tea});
  }
  return HasStamina(StaminaKind::Quest, stage.Stamina);
}

bool WeekPlayer::HasStamina(StaminaKind kind, int amount) {
  Call look = _server.Look();
  return StaminaOf(look, kind).Stamina >= amount;
}

bool WeekPlayer::PlayBattle(const FightPaths& paths, const std::string& place) {
  // Some are over before she can choose anything.
  BattleStateKind state = _server.Post(paths.Data).BattleGetBattleDataResponse->BattleStateKind;
  double time = BattleTime + MenuTime;
  while (state == BattleStateKind::InBattle) {
    Response answer = _server.Post(paths.Execute, BattleExecuteSkillRequest{});
    if (IsRefused(answer)) throw std::runtime_error("the battle in " + place + " cannot go on");
    state = answer.BattleExecuteSkillResponse->BattleStateKind;
    time += TurnTime;
  }
  Spend(time);
  _evening.Battles++;
  _triedTonight.insert(place);
  if (state == BattleStateKind::Victory) return true;
  _server.Post(paths.Retire);
  if (place.find("Raid") != place.npos) return false;  // where the damage counts
  _evening.Defeats++;
  if (place != ArenaPlace) _evening.Walls[place]++;  // there it is somebody else each time
  _powerAtDefeat[place] = _wardrobe.DeckPower();
  return false;
}

bool WeekPlayer::Fight(const QuestStageRow& stage) {
  const std::string name = NameOfStage(stage);
  const bool isForTeam = stage.Kind == QuestKind::TeamRaid;
  if (isForTeam) _wardrobe.PrepareRaidDeck();
  QuestSelectorInitializeStageRequest request{.DeckNumber = isForTeam ? Define::Deck::TeamRaidDeckNumber : 1,
                                              .QuestKind = stage.Kind,
                                              .StageId = stage.StageId()};
  if (IsRefused(_server.Post(Define::Api::QuestSelectAction::InitializeStage, request))) {
    _refused.insert(name);
    return false;
  }
  Enter(PlaceOf(stage));
  // The events begin anew each week; she remembers them, unless the enemies have become stronger than all so far.
  const int level = LevelOfEnemies(stage);
  const bool isRepetition = _won.contains(name) && (level <= _bestLevel || IsRaid(stage.Kind));
  const engine::DateTime start = _server.Now();
  if (PlayBattle(QuestPaths, name) && !isRepetition) {
    _won.insert(name);
    if (!IsRaid(stage.Kind)) _bestLevel = std::max(_bestLevel, level);
    _evening.Steps++;
    if (stage.Kind == QuestKind::Main) _evening.Farthest = name;
  }
  if (isRepetition && !IsRaid(stage.Kind)) _evening.RepetitionMinutes += (_server.Now() - start).TotalMinutes();
  return true;
}

// Against whoever seems weakest.
bool WeekPlayer::FightInArena() {
  if (!HasStamina(StaminaKind::Arena, 1)) return false;
  auto list = _server.Post(Define::Api::SabbathAction::GetOpponentList);
  if (IsRefused(list)) return false;
  const auto& opponents = list.SabbathGetOpponentListResponse->OpponentList;
  for (auto opponent = opponents.rbegin(); opponent != opponents.rend(); ++opponent) {
    const SabbathResultKind result = (*opponent)->ResultKind;
    if (result == SabbathResultKind::Win || result == SabbathResultKind::OverLoseLimit) continue;
    SabbathInitializeSabbathRequest request{.DeckNumber = 1,
                                            .OpponentUserId = std::stoi((*opponent)->UserInfo->UserId),
                                            .SabbathUserKind = (*opponent)->SabbathUserKind};
    if (IsRefused(_server.Post(Define::Api::SabbathAction::InitializeSabbath, request))) continue;
    Enter(ArenaPlace);
    PlayBattle(ArenaPaths, ArenaPlace);
    return true;
  }
  return false;
}

bool WeekPlayer::EnterNewPlace() {
  if (!_entered.contains(ArenaPlace) && FightInArena()) return true;
  auto isOther = [](QuestKind kind) { return kind != QuestKind::Main; };
  for (const QuestStageRow* stage : OpenStages(false, isOther)) {
    if (!_entered.contains(PlaceOf(*stage)) && HasHope(NameOfStage(*stage)) && CanPay(*stage) && Fight(*stage))
      return true;
  }
  return false;
}

bool WeekPlayer::FollowStory() {
  for (const QuestStageRow* stage : OpenStages(false, [](QuestKind kind) { return kind == QuestKind::Main; })) {
    if (HasHope(NameOfStage(*stage)) && CanPay(*stage) && Fight(*stage)) return true;
  }
  return false;
}

// The arena and both raids.
bool WeekPlayer::FightForFree() {
  if (FightInArena()) return true;
  JoinTeam();
  for (bool isCleared : {false, true}) {
    for (const QuestStageRow* stage : OpenStages(isCleared, IsRaid)) {
      bool isOver = isCleared && stage->Kind == QuestKind::TeamRaid;
      if (!isOver && !_refused.contains(NameOfStage(*stage)) && Fight(*stage)) return true;
    }
  }
  return false;
}

// The events, the tower, the dungeons of the day and the challenges.
bool WeekPlayer::ClimbFurther() {
  auto isHere = [](QuestKind kind) { return kind != QuestKind::Main && !IsRaid(kind); };
  for (const QuestStageRow* stage : OpenStages(false, isHere)) {
    if (HasHope(NameOfStage(*stage)) && CanPay(*stage) && Fight(*stage)) return true;
  }
  return false;
}

// With what is left of the stamina, for what is short.
bool WeekPlayer::Train() {
  const QuestStageRow* stage = BestTraining();
  return stage && CanPay(*stage) && Fight(*stage);
}

const QuestStageRow* WeekPlayer::BestTraining() {
  Call look = _server.Look();
  if (!_wardrobe.CanGrow() && CountOf(look, Counter::Win, Period::Day) >= WinsOfDailyMission) return nullptr;
  const char* shortOf = Owned(look, Things::Bells(1)) < 5000 ? ThingKind::Bell : ThingKind::Sweet;
  auto isTraining = [](QuestKind kind) { return kind == QuestKind::Main || kind == QuestKind::WeekDay; };
  const QuestStageRow* best = nullptr;
  auto worthOf = [&](const QuestStageRow& stage) { return (10 + stage.Level) * (stage.Triples == shortOf ? 3 : 1); };
  for (const QuestStageRow* stage : OpenStages(true, isTraining)) {
    if (HasHope(NameOfStage(*stage)) && (!best || worthOf(*stage) > worthOf(*best))) best = stage;
  }
  return best;
}
