/*
 * Puts the characters of home on its stage and runs their talks. SetUpPuppets closes the old
 * line-up and starts a routine for each new character, and the last to finish reports that all
 * stand. Talks run through the window's data: a new Sequence gives its first line to
 * CurrentSequence, which is spoken, and the end of a line takes the next or, when none is left,
 * starts the wait for another talk. Apart from this, an endless loop lets characters glance
 * around.
 */
#include "game/home/world/HomePuppetController.h"

#include "engine/math/Random.h"
#include "game/core/GenericUtility.h"
#include "game/core/define/DisplayName.h"
#include "game/core/define/Home.h"
#include "game/core/define/Name.h"
#include "game/data/DataManager.h"
#include "game/data/MasterManager.h"
#include "game/framework/Common.h"
#include "game/framework/guide/CommonMessageScreen.h"
#include "game/home/HomeApiController.h"
#include "game/home/HomeCharacterMaster.h"
#include "game/home/HomeData.h"
#include "game/home/HomeScreen.h"
#include "game/home/HomeWindow.h"
#include "game/home/menu/HomeCharacterSelectPanel.h"
#include "game/home/world/HomeBackgroundController.h"
#include "game/home/world/HomeWorldController.h"
#include "game/net/records/Common.h"
#include "game/net/records/Home.h"
#include "game/puppet/assets/ClientFacialPuppet.h"
#include "game/puppet/assets/Dresser.h"
#include "game/puppet/assets/LookAtRack.h"
#include "game/puppet/assets/PuppetManager.h"
#include "game/puppet/assets/Reference.h"
#include "game/puppet/model/body/LookAtController.h"
#include "game/puppet/model/humanoid/FacialPuppet.h"
#include "game/puppet/model/swing/SwingManager.h"
#include "game/stage/CameraManager.h"
#include "game/stage/EffectQuality.h"

REGISTER(HomePuppetController);

namespace {

constexpr const char* HomeLookAtSetting = "Home";
constexpr int StageLayer = 0;
// Seconds
constexpr float PauseAfterLine = 1;
// How long a line stays up when its speaker is not on the stage, as no voice then tells when it
// ends.
constexpr float UnspokenLineTime = 3;
constexpr int ShortestGlanceWait = 5, LongestGlanceWait = 9;

}  // namespace

void HomePuppetController::OnInitialization() {
  _homeWindow = engine::As<HomeWindow>(RootWindow);
  // Under another kind of window nothing is subscribed and the controller stays idle.
  if (!_homeWindow) return;
  _homeData = _homeWindow->HomeData();
  _backgroundController = _homeWindow->HomeBackgroundController();
  _messageScreen = _homeWindow->HomeScreen()->MessageScreen();
  engine::Start(*this, GlanceAround());
  EffectQuality().Subscribe(*this, [](const auto& quality) { Common::Swing().SetEnabled(quality.UseSwingBone); });
  // The stage is loaded for a scene, so that is there by then.
  _backgroundController->IsReadyAsObservable().Subscribe(*this, [this] { SetUpScene(*_homeData->Scene.Value()); });
  _homeData->Sequence.Subscribe(*this, [this] { PopHomeActionSequence(); });
  _homeData->CurrentSequence.Subscribe(*this, [this](const auto& line) {
    // Before the first line is taken there is nothing to speak, so an empty record is passed over.
    if (line.Has()) PlaySpeakAction(*line);
  });
  // That of an earlier visit must not be taken for the answer to this one.
  Common::Data().SelectableCharacters.Edit().clear();
}

void HomePuppetController::SetUpScene(const CorvaneServer::HomeSceneResponse& scene) {
  if (scene.Characters.empty()) LogUtility::LogError("HomeResponse.Scene.Characters is empty.", "API ERROR");
  _backgroundController->GetTalkingTransforms(_talkingTargetTransforms);
  // Ready is set when the whole first line-up is done, not when the first puppet stands.
  SetUpPuppets(scene.Characters, {*this, [this] { SetIsReady(true); }});
  Common::Data()
      .SelectableCharacters.Where([](const auto& characters) { return !characters.empty(); })
      .First()
      .Subscribe(*this, [this](const auto& characters) {
        // Runs once at the most: the cleared list is filtered out, and First lets a single filled
        // one through.
        _homeWindow->HomeScreen()->CharacterSelectPanel()->SetSelectableCharacters(characters);
      });
}

// The new puppets are made hidden and appear together once all are done. The callback runs right
// after the pause for the next talk has been started, not after that talk.
void HomePuppetController::SetCharacterBySelectPanel(const LineUp& characters, engine::Callback callback) {
  auto goOn = [this, callback] {
    ShowPuppets();
    // Drops what the old line-up still had to say; EndLine then finds no line, hides the message
    // and starts the wait for a new talk.
    _homeData->Sequence.Set({});
    ExecuteNextSpeakAction();
    callback();
  };
  _homeWindow->HomeApiController()->SetCharacter(characters).Subscribe(*this, [this, goOn](const auto& scene) {
    SetUpPuppets(scene->Characters, {*this, goOn});
  });
}

void HomePuppetController::SetUpPuppets(LineUp characters, engine::Callback allStand) {
  // The list is emptied before the first puppet is closed, so nothing that runs meanwhile finds a
  // closing one in it.
  for (const Character& puppet : std::exchange(_puppetList, {})) puppet->Close();
  // Being stable, the sort keeps characters with the same position in the order they came in.
  std::ranges::stable_sort(characters, {}, [](auto& character) { return character->Position; });
  _homeData->PositionList.clear();
  for (auto& character : characters) _homeData->PositionList.push_back(character->Position);
  _homeWindow->HomeScreen()->CharacterSelectPanel()->SetCharacterPositionList(characters);

  // Marks routines of earlier line-ups as outdated. If line-up 2 is ordered while 1 still loads,
  // those started with 1 see the difference after their wait and drop their puppets.
  _lineUpNumber++;
  // The count and the callback must stand before the routines start, since each routine counts
  // down and the last one calls back.
  _loadPuppetCount = static_cast<int>(characters.size());
  _allStand = std::move(allStand);
  // With nobody to load, no routine would count down to zero, so the callback is called here.
  if (characters.empty()) _allStand();
  for (auto& character : characters) engine::Start(*this, SetUpPuppet(character, _lineUpNumber));
}

// One who cannot be made counts as done: the others stand.
engine::Routine HomePuppetController::SetUpPuppet(engine::Rec<CorvaneServer::HomeSceneCharacterResponse> character,
                                                  int lineUpNumber) {
  auto made = co_await Common::Puppet().CreateClientFacialPuppet(
      {.Character = character->CharacterKind, .CostumeId = character->CostumeId});
  Character puppet = made.value_or(nullptr);
  bool isDressed = puppet && puppet->IsDressed();
  bool isWanted = lineUpNumber == _lineUpNumber;
  // Such a puppet will not enter _puppetList, through which the next line-up closes its
  // predecessors, so it has to be closed here.
  if (puppet && !(isDressed && isWanted)) puppet->Close();
  // Leaves before the countdown, because _loadPuppetCount by now belongs to the newer line-up.
  if (!isWanted) co_return;
  if (isDressed) {
    puppet->Initialization();
    puppet->SetRayCastCamera(Common::Camera().GetCamera(Define::Name::Camera::Main));
    puppet->StandOn({}, StageLayer);
    // The position picks the place: position 2 stands at "to_character2".
    _backgroundController->AttachCharacter("to_character" + std::to_string(character->Position), puppet->Transform());
    Pose(*puppet, character->HomeSeasonId);
    puppet->Hide();
    // The list grows in the order of finishing, not of position, so a puppet must be looked up by
    // its kind.
    _puppetList.push_back(puppet);
  }
  if (--_loadPuppetCount == 0) _allStand();
}

void HomePuppetController::Pose(ClientFacialPuppet& puppet, const std::string& seasonId) {
  // Replaced with each puppet that is posed, so the list is that of the season posed last.
  _birthdayCharacterKindList = Define::Home::Season::GetBirthdayCharacterKindList(seasonId);
  auto look = Common::Master().GetHomeCharacter(PuppetManager::GetPresetName(puppet.CharacterKind), seasonId);
  puppet.PlayIdle(look->IdleMotionAssetName);
  // An empty name means that there is no such motion or prop to apply.
  if (!look->FacialMotionAssetName.empty()) puppet.PlayFacialMotion(look->FacialMotionAssetName);
  if (!look->LeftHandProp.empty()) puppet.EquipPropOnLeftHand(look->LeftHandProp);
  if (!look->RightHandProp.empty()) puppet.EquipPropOnRightHand(look->RightHandProp);
  puppet.InitializationForFootShadow();
  if (auto eyes = puppet.Puppet->GetLookAt()) {
    eyes->InitializationForHome(Reference::Dresser().LookAt().PickUpSetting(HomeLookAtSetting));
  }
  if (auto root = puppet.JointRoot()) root->SetLocalPosition({0, 0, 0});
}

void HomePuppetController::ShowPuppets() {
  for (const Character& puppet : _puppetList) puppet->Show();
}

void HomePuppetController::HidePuppets() {
  for (const Character& puppet : _puppetList) puppet->Hide();
}

HomePuppetController::Character HomePuppetController::Find(CorvaneServer::CharacterKind kind) const {
  // A puppet without its model counts as not found, so whoever gets one from here can use its
  // Puppet without a test.
  auto found = std::ranges::find_if(_puppetList, [&](auto& one) { return one->CharacterKind == kind && one->Puppet; });
  return found == _puppetList.end() ? nullptr : *found;
}

// Characters on this list are left out of both the random glances and the turning to a listener.
bool HomePuppetController::HasBirthday(const ClientFacialPuppet& puppet) const {
  return std::ranges::count(_birthdayCharacterKindList, puppet.CharacterKind) > 0;
}

void HomePuppetController::LookAt(const ClientFacialPuppet& puppet, const engine::Ref<engine::Transform>& target,
                                  Glance glance) {
  if (!puppet.Puppet) return;
  if (auto eyes = puppet.Puppet->GetLookAt()) eyes->StartLookAtForHome(target, glance.Turn, glance.Return, glance.Hold);
}

engine::Routine HomePuppetController::GlanceAround() {
  while (true) {
    // The wait is drawn anew in each round and comes before the tests, so an empty stage skips a
    // round instead of spinning.
    co_await engine::Seconds(static_cast<float>(engine::Random::Int(ShortestGlanceWait, LongestGlanceWait + 1)));
    if (_puppetList.empty() || _talkingTargetTransforms.empty()) continue;
    Character puppet = GenericUtility::RandomAt(_puppetList);
    if (HasBirthday(*puppet)) continue;
    LookAt(*puppet, GenericUtility::RandomAt(_talkingTargetTransforms), {.Turn = 1.4f, .Return = 2.1f, .Hold = 2});
  }
}

// Talks

void HomePuppetController::GetAction(float waitTime) {
  // Both tests are made when the time is up, not when the wait begins. If lines are waiting, the
  // timer is not renewed, since the end of that talk starts a new one; without focus the same wait
  // begins again and the server is not asked.
  _callApiDisposable.Subscribe(engine::Timer(waitTime), *this, [this, waitTime] {
    if (!_homeData->Sequence.Value().empty()) return;
    if (!Common::Data().IsFocusOnApplication.Value()) return GetAction(waitTime);
    _homeWindow->HomeApiController()->GetSpeakAction();
    engine::As<HomeWorldController>(Parent)->SetRandomFlyThroughKind();
  });
}

void HomePuppetController::PopHomeActionSequence() {
  std::vector<HomeData::Line>& lines = _homeData->Sequence.Edit();
  if (lines.empty()) return;
  HomeData::Line line = lines.front();
  // The line leaves the list before it is announced, so whoever hears of it finds in Sequence just
  // what is still to come.
  lines.erase(lines.begin());
  _homeData->CurrentSequence.SetForced(line);
}

void HomePuppetController::PlaySpeakAction(const CorvaneServer::HomeSceneActionResponse& sequence) {
  const CorvaneServer::CommonVoiceResponse& voice = *sequence.Voice;
  std::string name = Define::DisplayName(sequence.Character->CharacterKind);
  // A missing text is logged but stops nothing: the screen is shown with an empty message and the
  // voice is still asked for.
  if (voice.Text.empty()) {
    LogUtility::LogError("(クライアントの問題の可能性が高い)ホーム会話のセリフがない：　" + name + " " +
                         voice.CueSheetAssetName + " " + voice.CueName);
  }
  // A pause left over from the line before would otherwise end this one too early.
  _pause.Clear();
  _messageScreen->SetName(name).SetMessage(voice.Text).SetBreakIcon(false).Show();
  Character speaker = Find(sequence.Character->CharacterKind);
  if (!speaker) {  // the line-up has changed while the talk was fetched
    _pause.Subscribe(engine::Timer(UnspokenLineTime), *this, [this] { EndLine(); });
    return;
  }
  // The next step waits for Speak to call back and then for PauseAfterLine, 1 second more.
  speaker->Speak(voice.CueSheetAssetName, voice.CueName, {*this, [this] { ExecuteNextSpeakAction(); }});
  if (!HasBirthday(*speaker)) TurnToListener(*speaker);
}

// The first of a talk speaks to the player, each later one to who spoke before.
void HomePuppetController::TurnToListener(const ClientFacialPuppet& speaker) {
  // Reading the field also empties it, and EndLine fills it again only when another line follows.
  // In a talk of A, B and A, the first A turns to the player, B to A and the last A to B.
  CorvaneServer::CharacterKind before = std::exchange(_firstTalkedCharacterKind, {});
  if (before == CorvaneServer::CharacterKind{}) {
    if (_talkingTargetTransforms.empty()) return;
    LookAt(speaker, _talkingTargetTransforms.front(), {.Turn = 0.7f, .Return = 1.4f, .Hold = 4});
  } else if (Character listener = Find(before); listener && listener.get() != &speaker) {
    // If the same character speaks twice in a row, or the one before has left the stage, no new
    // look is started.
    LookAt(speaker, listener->Puppet->Bones.Head->Transform(), {.Turn = 0.7f, .Return = 1.4f, .Hold = 2});
  }
}

void HomePuppetController::ExecuteNextSpeakAction() {
  _pause.Subscribe(engine::Timer(PauseAfterLine), *this, [this] { EndLine(); });
}

void HomePuppetController::EndLine() {
  if (!_homeData->Sequence.Value().empty()) {
    // Must be read before the next line is taken, which replaces CurrentSequence and with it the
    // name of who has just spoken.
    _firstTalkedCharacterKind = _homeData->CurrentSequence.Value()->Character->CharacterKind;
    return PopHomeActionSequence();
  }
  _messageScreen->Hide();
  // Announced once for the whole talk, after its last line, and not between lines.
  _homeData->LastSequenceEnded.Next(true);
  // Closes the circle: when this wait is over a new talk is fetched, whose last line leads back
  // here.
  GetAction(IntervalGetActionTime);
}
