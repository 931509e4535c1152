/*
 * Opens a wave in one of three ways: a Sabbath, the first turn of a tower's last battle, or an
 * ordinary quest wave. Execute sets up the targets, speed, wave count and camera, and the chosen
 * opening then awaits its directions, ending in the shared camera work or a fade-in. The footer
 * appears on a timer of its own beside them. OnStateEnd brings footer, allies and HUD to their
 * final state, even if the opening was cut short.
 */
#include "game/battle/flow/states/start/BattleWaveStartBehaviour.h"

#include "game/audio/SoundManager.h"
#include "game/battle/direction/BattleTimelinePlayer.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/battle/direction/start/BattleStartMetamorphosisController.h"
#include "game/battle/direction/start/BattleStartTimelineController.h"
#include "game/battle/direction/start/PvPStartDirectionController.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/battle/flow/Converter.h"
#include "game/battle/flow/data/BattleQuery.h"
#include "game/battle/flow/session/BattleWindow.h"
#include "game/battle/hud/bars/BattleFooterScreen.h"
#include "game/battle/hud/bars/BattleHeaderScreen.h"
#include "game/battle/hud/select/BattleSkillSelectController.h"
#include "game/battle/hud/unit/PlayableHudController.h"
#include "game/core/define/DisplayName.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/net/records/Arena.h"
#include "game/net/records/Profiles.h"

REGISTER(BattleWaveStartBehaviour);

namespace {

// Seconds.
constexpr float SummitBgmDelay = 4;
constexpr float SummitBgmFadeTime = 1;
constexpr float SummitAllyFadeTime = 0.5f;
constexpr float DemoLabelDelay = 2;
constexpr auto SummitAllyFade = EasingUtility::EasingKind::EaseOutQuart;

}  // namespace

engine::Routine BattleWaveStartBehaviour::Execute() {
  PlayableHudController()->HideUnitHudComponents();
  BattleWindow()->BattleSkillSelectScreen();
  BattleSkillSelectController()->SkillTargetUnitInitialization(Query()->GetWaveUnits(Query()->GetCurrentWaveNumber()));
  // The opening runs at normal speed, whatever speed the player has chosen.
  BattleUtility::SendNotifyGameSpeed(Define::Battle::Const::NormalSpeed);
  Header()->SetCurrentWaveCount(Query()->GetCurrentWaveNumber());
  SetFixedPointCamera();
  if (Query()->IsSabbath()) {
    co_await OpenSabbath();
  } else if (Query()->IsTowerLastBattle() && Query()->GetCurrentTurnInWave() == 1) {
    co_await OpenTowerSummit();
  } else {
    co_await OpenQuestWave();
  }
  NextState();
}

void BattleWaveStartBehaviour::OnStateEnd() {
  // Nothing is to be waited for any longer: the fight begins, or it has been given up.
  if (_footerDelay.IsActive()) Footer()->Show();
  // Drops the pending timer, as the footer has just been shown and must not be triggered again
  // later.
  _footerDelay.Clear();
  // Brings back the allies that OpenTowerSummit hid. After an opening that hid nobody, the IsShown
  // test leaves them as they are.
  if (Query()->IsTowerLastBattle()) ShowAllies();
  ShowHeaderAndUnitHuds();
  if (Query()->GetBattleData()->IsDemo) {
    namespace Texts = Define::Battle::TextContent;
    Header()->PlayDemoBattleTextAnimation(
        DemoLabelDelay, Query()->IsSabbath() ? Texts::SabbathTestBattleLabel : Texts::TeamRaidDemoBattleLabel);
  }
  BattleStateBase::OnStateEnd();
}

engine::Routine BattleWaveStartBehaviour::OpenQuestWave() {
  bool isFirstTurn = Query()->GetCurrentTurnInWave() == 1;
  bool isFirst = isFirstTurn && Query()->GetCurrentWaveNumber() == 1;
  // A clock that is already running is left alone, so later waves do not restart it. The flag
  // tells whether this is the very first turn of the battle.
  if (!Query()->RecordTime()) Query()->StartRecordTime(isFirst);
  ShowDelayFooter();
  // Wave 1, turn 1 gets the transformation and the camera work; wave 2, turn 1 only the camera
  // work; wave 2, turn 3, as in a resumed battle, just the fade-in.
  if (isFirst) co_await PlayStartMetamorphosis();
  if (isFirstTurn) {
    co_await PlayBattleStartCameraWork();
    co_return;
  }
  engine::ResultSubject<bool> seen;
  BattleTimelinePlayer()->BattleStartTimelineController()->Fadein({*this, [seen]() mutable { seen.Set(true); }});
  co_await seen.AsStream();
}

engine::Routine BattleWaveStartBehaviour::OpenSabbath() {
  // A continued Sabbath skips the introduction of the two players but keeps the camera work.
  if (!Common::Data().IsContinueSabbath) co_await PlayPvPStartDirection();
  ShowDelayFooter();
  co_await PlayBattleStartCameraWork();
}

engine::Routine BattleWaveStartBehaviour::OpenTowerSummit() {
  for (auto& pawn : Query()->GetAllyPawns()) {
    // Broken allies are neither transformed nor hidden, and ShowAllies passes over them by the
    // same test.
    if (pawn->IsBreak.Value()) continue;
    // A summit that is the first wave has no transformation.
    BattleStartMetamorphosisController::Metamorphosis(pawn->Puppet,
                                                      Query()->GetUnitMaster(pawn->UnitId)->AfterMetamorphoseCostumeId);
    pawn->Puppet->Hide(SummitAllyFade, SummitAllyFadeTime);
  }
  co_await PlayBattleStartCameraWork();
  // Started after the camera work here, while the other openings start it before.
  ShowDelayFooter();
}

void BattleWaveStartBehaviour::ShowAllies() {
  for (auto& pawn : Query()->GetAllyPawns()) {
    if (!pawn->IsBreak.Value() && !pawn->Puppet->IsShown()) pawn->Puppet->Show(SummitAllyFade, SummitAllyFadeTime);
  }
}

engine::Routine BattleWaveStartBehaviour::PlayStartMetamorphosis() {
  BattleStartMetamorphosisController::Allies allies;
  for (auto& pawn : Query()->GetAllyPawns()) {
    // Dead allies take no part, so the list may be shorter than the party or empty.
    if (pawn->IsDead.Value()) continue;
    BattleRecords::UnitMaster master = Query()->GetUnitMaster(pawn->UnitId);
    allies.push_back({pawn->Puppet, master->BeforeMetamorphoseCostumeId, master->AfterMetamorphoseCostumeId,
                      master->ArousalCount, static_cast<CorvaneServer::OrvoElementKind>(master->Element)});
  }
  auto direction = BattleTimelinePlayer()->BattleStartMetamorphosisController();
  // With no costume to change from, the final ones are put on directly and no direction plays. An
  // empty list passes this test too. One ally with a costume before the change is enough to play
  // the direction for the whole list.
  if (std::ranges::all_of(allies, [](auto& ally) { return ally.BeforeCostumeId.empty(); })) {
    for (auto& ally : allies) direction->Metamorphosis(ally.Puppet, ally.AfterCostumeId);
    co_return;
  }
  engine::Stream<bool> finished = Expect(direction->OnFinished());
  direction->SetRandom(true, StartMetamorphosisKind::Multiple, 0, 1)
      .SetDirection(allies, Query()->GetRivalPuppets(),
                    Converter::CameraWork::GetBattleStartKind(Query()->GetStartCamera()))
      .Play();
  co_await finished;
}

engine::Routine BattleWaveStartBehaviour::PlayPvPStartDirection() {
  auto query = Query();
  auto direction = BattleTimelinePlayer()->PvPStartDirectionController();
  BattleQuery::Profile mine = query->GetSabbathMyUserProfile(), theirs = query->GetSabbathTargetUserProfile();
  CorvaneServer::SabbathUserKind kind = query->GetSabbathTargetUserKind();
  direction->SetScore(query->GetSabbathMyUserScore(), query->GetSabbathTargetUserScore(), kind)
      .SetAka(Define::DisplayAka(mine), Define::DisplayAka(theirs), kind)
      .SetUserName(query->GetSabbathMyUserName(), query->GetSabbathTargetUserName(), kind)
      .SetUserIcon(query->GetSabbathMyUserIcon(), query->GetSabbathTargetUserIcon())
      .SetRankIcon(mine->SabbathRank->SabbathRankAssetName, theirs->SabbathRank->SabbathRankAssetName);
  // Awaited before Play, so that both characters are loaded when the direction starts.
  co_await direction->LoadPuppet(
      {query->GetSabbathMyUserCharacterKind(), query->GetSabbathMyUserCostume(), query->GetSabbathMyUserArousal()},
      {query->GetSabbathTargetUserCharacterKind(), query->GetSabbathTargetCostume(),
       query->GetSabbathTargetUserArousal()});
  // Subscribed before Play, or an early finish could be missed and the wait would not end.
  engine::Stream<bool> finished = Expect(direction->OnFinishedAsObserverable());
  direction->Play();
  co_await finished;
}

engine::Routine BattleWaveStartBehaviour::PlayBattleStartCameraWork() {
  int wave = Query()->GetCurrentWaveNumber();
  auto direction = BattleTimelinePlayer()->BattleStartTimelineController();
  // Taken ahead of Play for the same reason as in the other directions.
  engine::Stream<bool> finished = Expect(direction->OnFinishAsObservable());
  direction
      ->SetTimeline(Query()->IsSabbath() ? Define::Timeline::BattleStartCameraKind::Humanoid
                                         : Converter::CameraWork::GetBattleStartKind(Query()->GetStartCamera()))
      .SetNextWave(wave)
      .SetStartEffect(!Query()->GetStartEffect().empty())
      .Play();
  // That of any other first wave plays already.
  bool isSummit = Query()->IsTowerLastBattle();
  // Wave 2 of a quest starts its music at once, with delay 0. A tower's last battle waits 4
  // seconds, even in wave 1, because the initial state left it silent.
  if (wave > 1 || isSummit) PlayBattleBgm(Query()->GetBgmAssetName(), isSummit ? SummitBgmDelay : 0);
  co_await finished;
  for (auto& puppet : Query()->GetAllPuppets()) puppet->RecoverStatusEffectInfluence();
}

void BattleWaveStartBehaviour::PlayBattleBgm(const std::string& name, float delay) {
  if (name.empty()) return;
  if (delay <= 0) return Common::Sound().PlayBgm(name);
  // The old music fades for 1 second of the 4, so about 3 seconds of quiet remain before the new
  // one. Loading starts now to use that time.
  Common::Sound().Bgm().FadeOutAll(SummitBgmFadeTime);
  Common::Sound().Load(name);
  auto play = [this, name] {
    // Checked when the delay is over, not when it starts, since the player may ask to withdraw in
    // between.
    if (!Query()->IsRequestedWithdraw) Common::Sound().PlayBgm(name);
  };
  // Counted in real time, so the battle speed does not shift the entry of the music.
  BattleUtility::DelayAction(delay, play, *this, /*isGameSpeed=*/false);
}

void BattleWaveStartBehaviour::ShowDelayFooter() {
  // Looks up the delay for this kind of battle. A kind without an entry gets 0 seconds.
  auto setting = std::ranges::find(_delaySettings, Query()->BattleKind(), &DelaySetting::BattleKind);
  // Kept in a member so that OnStateEnd can see whether the footer is still due and show it early.
  _footerDelay.Subscribe(Delay(setting == _delaySettings.end() ? 0 : setting->Delay).First(), *this,
                         [this] { Footer()->Show(); });
}
