/*
 * Turns the common part of each server answer into session state. OnInitialization subscribes to
 * Response, so setting that property runs Apply, which moves the clock offset first and then hands
 * out user data, toasts, unlock notices and pop-ups. Now() adds the offset to the local time, and
 * the day, deadline and countdown streams poll it frame by frame. Separately, ApplyGameQuality
 * copies table rows into one shared record, tells its observers and then sets up the screen;
 * ClearWithError uses it after rolling the settings back.
 */
#include "game/data/DataManager.h"

#include "engine/app/Focus.h"
#include "engine/files/Device.h"
#include "engine/render/Screen.h"
#include "engine/stream/Sources.h"
#include "game/boot/ReviewManager.h"
#include "game/core/LogUtility.h"
#include "game/core/define/Path.h"
#include "game/data/NewFlagEntity.h"
#include "game/data/SettingManager.h"
#include "game/data/UserDataHolder.h"
#include "game/data/UserEpisodeReleaseData.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/toast/ToastManager.h"
#include "game/framework/tooltip/TipsManager.h"
#include "game/framework/window/UiManager.h"
#include "game/net/CorvaneSetting.h"
#include "game/net/records/CommonResponse.h"
#include "game/net/records/Home.h"
#include "game/net/records/Login.h"
#include "game/net/records/Response.h"
#include "game/shop/jewel/JewelCollectPopup.h"

REGISTER(DataManager);

using namespace CorvaneServer;

namespace {

// Compared for equality with the device's graphics name, so it has to match the whole reported
// text.
constexpr const char* SoftwareRenderer = "Google SwiftShader";
constexpr const char* QualityLoweredText = "ハードウェアアクセラレーションがオフのため、クオリティ設定を低にします";

// Outlives the hub: the first screen's cover goes once in a run.
engine::BehaviourSubject<bool>& StartingAppSubject() {
  static engine::BehaviourSubject<bool> subject;
  return subject;
}
// Puts a fresh subject in place at shutdown, so a second run in the same process does not inherit
// the value of the first.
const engine::App::OnShutdown resetStartingApp([] { StartingAppSubject() = engine::BehaviourSubject<bool>(); });

// Copies a table row into its place. A missing row is logged and leaves the former values
// standing.
template <class Row>
void Take(Row& place, const Row* row, const char* name) {
  if (row) {
    place = *row;
  } else {
    LogUtility::LogError(std::string("the quality table has no row for this ") + name);
  }
}

}  // namespace

DataManager::DataManager()
    : CurrentQuality(std::make_shared<GameQualitySetting>()),
      _newFlagEntity(std::make_unique<NewFlagEntity>()),
      _userEpisodeReleaseData(std::make_unique<::UserEpisodeReleaseData>()),
      _user(std::make_unique<UserDataHolder>()) {}

DataManager::~DataManager() = default;

void DataManager::OnCreate() {
  CorvaneSingletonBehaviour::OnCreate();
  Initialization();
}

void DataManager::OnInitialization() {
  _newFlagEntity->Initialization();
  // Seeds the property with the present focus; OnFocus overwrites it later.
  IsFocusOnApplication.Set(engine::App::HasFocus());
  Response.Subscribe(*this, [this](const engine::Rec<CorvaneServer::Response>& response) {
    if (response.Has()) Apply(*response->CommonResponse);
  });
}

void DataManager::OnFocus(bool hasFocus) { IsFocusOnApplication.Set(hasFocus); }

// With the server at 10:30 and this machine at 10:00 the offset is 30 minutes, so five local
// minutes later this gives 10:35.
engine::DateTime DataManager::Now() const { return engine::DateTime::Now() + _serverTimeSpan; }

// These three rest once the manager is gone, since who listens may live longer.

// Each answer sets the clock anew, also back by a moment.
engine::Stream<engine::DateTime> DataManager::NewDay() {
  // Keeps the latest date seen. If an answer sets the clock from 00:00:00 back to 23:59:59, the
  // date stays at the new day and midnight is not told twice. Skip(1) drops the day on which the
  // listening began.
  auto today = [this, day = engine::DateTime::Min]() mutable { return day = std::max(day, Now().Date()); };
  return engine::UpdateOf(*this).Select(today).Distinct().Skip(1);
}

engine::Stream<> DataManager::Reaches(engine::DateTime time) {
  // Compares with >=, so a time already past fires at the next update.
  return engine::UpdateOf(*this).Where([=, this] { return Now() >= time; }).First();
}

engine::Stream<float> DataManager::Countdown(engine::DateTime time) {
  auto rest = [=, this] { return static_cast<float>((time - Now()).TotalSeconds()); };
  // The first value that is zero or less ends the stream and is not passed on. A time already past
  // therefore ends it without any value.
  return engine::UpdateOf(*this).Select(rest).TakeWhile([](float seconds) { return seconds > 0; });
}

bool DataManager::StartingApp() { return StartingAppSubject().Value(); }
void DataManager::SetStartingApp(bool isStarting) { StartingAppSubject().Next(isStarting); }
engine::Stream<bool> DataManager::StartingAppAsObservable() {
  return StartingAppSubject().Where([](bool isStarting) { return isStarting; }).First();
}

void DataManager::Apply(const CommonResponse& common) {
  // A time that does not parse leaves the old offset. This comes before the rest so that whatever
  // asks Now() below gets the time of this answer.
  if (auto serverTime = engine::DateTime::Parse(common.ServerTime)) {
    _serverTimeSpan = *serverTime - engine::DateTime::Now();
  }
  UserEpisodeReleaseData().Update(common.Episode);
  User().UpdateUserData(common.Header);
  ExecuteMissionToast(common.MissionProgressList);
  _unlockNotices.Add(common.UnlockedContentsList);
  if (common.IsUpdateTips) Common::Tips().UpdateTips();
  if (common.PaymentGoogleRepaymentCollect->NeedCollectPaymentJewelAmount >= 1) {
    JewelCollectPopup::ShowWhenPossible(*this, common.PaymentGoogleRepaymentCollect);
  }
  // Only ever raised here; an answer without the mark does not take it back.
  if (common.ReviewGuidanceStart) ReviewManager::Instance().CanReview = true;
}

void DataManager::ExecuteMissionToast(const std::vector<engine::Rec<CommonMissionProgressResponse>>& list) {
  for (auto& mission : list) Common::Toast().Mission(mission->Title, mission->Description);
}

// The switch itself stays on during other kinds of battle, so repetition resumes with the next
// quest.
bool DataManager::IsAutoQuest() const {
  return _isAutoQuestProperty.Value() && BattleKind == Define::Battle::BattleKind::Quest;
}
void DataManager::SetIsAutoQuest(bool isAutoQuest) { _isAutoQuestProperty.Set(isAutoQuest); }
// The exchange empties the saved settings while testing them, so a second error in a row finds
// nothing to roll back.
void DataManager::ClearWithError() {
  SetIsAutoQuest(false);
  // Between two battles of a repetition nobody else puts the player's own settings back.
  if (!std::exchange(AutoQuestTempSettings, {}).IsUpdate) return;
  // Has to precede ApplyGameQuality, which reads the settings restored here.
  Common::Setting().RollBack();
  ApplyGameQuality();
}

engine::Ref<::CorvaneSetting> DataManager::CorvaneSetting() {
  // Loaded at the first request and kept from then on.
  if (!_corvaneSetting) {
    _corvaneSetting = engine::Resources::Load<::CorvaneSetting>(Define::Path::CorvaneSettingPath);
  }
  return _corvaneSetting;
}

CorvaneServer::ServerEnvironmentStoreKind DataManager::ServerEnvironmentStoreKind() const {
  return CorvaneServer::ServerEnvironmentStoreKind::GooglePlayStore;
}

int DataManager::GetOsVersion() { return engine::Device::OsVersion(); }

void DataManager::ApplyGameQuality() {
  SettingManager& setting = Common::Setting();
  auto effectKind = static_cast<EffectQualityKind>(setting.SettingData.EffectQuality);
  // Lowers just the kind applied now. The stored setting keeps its higher value, so each further
  // call on such a renderer shows the notice again.
  if (effectKind != EffectQualityKind::Low && engine::Device::GraphicsName() == SoftwareRenderer) {
    effectKind = EffectQualityKind::Low;
    Common::Ui().FrontPopup(QualityLoweredText).Show();
  }
  auto graphicKind = static_cast<GraphicQualityKind>(setting.SettingData.GraphicQuality);
  GameQualitySetting& quality = *CurrentQuality.Value();
  Take(quality.EffectQualitySetting, setting.GetEffectQualitySetting(effectKind), "effect quality");
  Take(quality.GraphicQualitySetting, setting.GetGraphicQualitySetting(graphicKind), "graphic quality");
  Take(quality.EnergySavingSetting, setting.GetEnergySavingSetting(setting.SettingData.EnergySaving), "energy saving");
  // The rows were replaced inside the same record, so the pointer is unchanged and the
  // notification has to be forced.
  CurrentQuality.SetForced(CurrentQuality.Value());
  ApplyToScreen(quality);
}

void DataManager::ApplyToScreen(const GameQualitySetting& quality) {
  engine::Screen::SetMultiSample(static_cast<int>(quality.EffectQualitySetting.Antialias));
  // With vertical sync off, the frame rate of the energy saving row below sets the pace.
  engine::Screen::SetVSync(false);
  engine::Screen::SetTargetFrameRate(quality.EnergySavingSetting.FrameRate);
  engine::Screen::SetResolutionRatio(quality.GraphicQualitySetting.ResolutionRatio);
}

void DataManager::AddNewFlag(int id) { _newFlagEntity->AddNewFlag(id); }
void DataManager::RemoveNewFlag(int id) { _newFlagEntity->RemoveNewFlag(id); }
bool DataManager::GetNewFlag(int id) const { return _newFlagEntity->GetNewFlag(id); }
