/*
 * Runs the face-off before an arena battle: the setters fill texts and icons, LoadPuppet shows the
 * scene and brings in both puppets, and Play starts the director. A playing director ends in
 * Finish through its Stopped stream, whether it ran out or was cut short; the other cases call
 * Finish directly. The time scale, the lights and the puppet viewer world are shared with the rest
 * of the game, so what is changed here has to be undone at the end.
 */
#include "game/battle/direction/start/PvPStartDirectionController.h"

#include "engine/layout/Look.h"
#include "engine/text/Label.h"
#include "engine/text/RichText.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "game/battle/direction/DirectionUtility.h"
#include "game/core/define/Name.h"
#include "game/core/define/Sabbath.h"
#include "game/framework/Common.h"
#include "game/net/records/Arena.h"
#include "game/puppet/assets/PuppetViewer.h"
#include "game/puppet/assets/PuppetViewerManager.h"
#include "game/stage/LightManager.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(PvPStartDirectionController);

namespace {

PuppetRenderCamera::CameraPosition CameraAt(const engine::Transform& place) {
  return {PuppetRenderCamera::ViewKind::Manual, place.Position(), place.Euler()};
}

}  // namespace

void PvPStartDirectionController::OnInitialization() {
  for (const auto& canvas : _directionObject->GetBelow<engine::Canvas>(true))
    DirectionUtility::UseBattleUiCamera(*canvas);
  _directionObject->SetActive(false);
  ComponentUiBase::InitializationUis({_leftPuppetViewer, _rightPuppetViewer});
  // Read once, from transforms placed in the scene. LoadPuppet uses these copies, so moving the
  // transforms later changes nothing, while setting the public fields does.
  LeftCameraSetting = CameraAt(*_leftCameraSetting);
  RightCameraSetting = CameraAt(*_rightCameraSetting);
  _speedUpButton->SceneObject()->SetActive(false);
  // Sets a fixed scale and does not multiply, so pressing twice still gives 3 with the default.
  _speedUpButton->OnClick().Subscribe(*this, [this] { engine::Time::SetScale(_speedUptimeScale); });
  _stopped.Subscribe(_director->Stopped(), *this, [this] { Finish(); });
}

void PvPStartDirectionController::OnShow() { ComponentUiBase::ShowUis({_leftPuppetViewer, _rightPuppetViewer}); }

void PvPStartDirectionController::OnClose() {
  // From here on a stopping director no longer reaches Finish. The speed must therefore be reset
  // here if the direction is still playing.
  _stopped.Clear();
  if (_director->State() == engine::DirectorState::Playing) engine::Time::SetScale(1);
}

PvPStartDirectionController& PvPStartDirectionController::SetScore(int leftScore, int rightScore,
                                                                   UserKind rightUserKind) {
  _leftScoreText->SetText(std::to_string(leftScore));
  // For an NPC the number passed in is ignored.
  _rigthScoreText->SetText(rightUserKind == UserKind::Npc ? "NPC" : std::to_string(rightScore));
  return *this;
}

PvPStartDirectionController& PvPStartDirectionController::SetAka(const std::string& leftAka,
                                                                 const std::string& rightAka, UserKind rightUserKind) {
  _leftAkaText->SetText(leftAka);
  _rightAkaText->SetText(rightUserKind == UserKind::Npc ? "" : rightAka);
  return *this;
}

PvPStartDirectionController& PvPStartDirectionController::SetUserName(const std::string& leftUserName,
                                                                      const std::string& rightUserName,
                                                                      UserKind rightUserKind) {
  const engine::Color white{1, 1, 1, 1};
  _leftUserNameText->SetText(leftUserName);
  _rightUserNameText->SetText(rightUserName);
  // The colour is set in both cases, so a player does not inherit the NPC colour of an earlier
  // call. A colour code that yields no colour falls back to white.
  _rightUserNameText->SetColor(rightUserKind == UserKind::Npc
                                   ? engine::FindColor(Define::Sabbath::Color::NpcTextColorCode).value_or(white)
                                   : white);
  return *this;
}

PvPStartDirectionController& PvPStartDirectionController::SetUserIcon(const std::string& leftUserIcon,
                                                                      const std::string& rightUserIcon) {
  _leftUserIcon->Load(leftUserIcon);
  _rightUserIcon->Load(rightUserIcon);
  return *this;
}

PvPStartDirectionController& PvPStartDirectionController::SetRankIcon(const std::string& leftRankIcon,
                                                                      const std::string& rightRankIcon) {
  _leftRankIcon->Load(leftRankIcon);
  _rightRankIcon->Load(rightRankIcon);
  return *this;
}

engine::Stream<> PvPStartDirectionController::LoadPuppet(const Leader& left, const Leader& right) {
  constexpr int sides = 2;
  // A Finish just before may still have its hiding due in the next frame; it would switch off the
  // object activated below.
  _closing.Clear();
  _directionObject->SetActive(true);
  engine::BehaviourSubject<int> standing(0);  // a viewer may call back at once
  // Runs once for each puppet. The first finds 0 + 1 = 1 and only counts; the second finds 1 + 1 =
  // 2 and changes the lights before the count goes out, so whoever waits for both already sees the
  // arena's light.
  auto arrive = [standing]() mutable {
    if (standing.Value() + 1 == sides) {
      Common::Light().DeleteLight(Define::Name::Light::PuppetView);
      Common::Light().HideLight(Define::Name::Light::Battle);
      Common::Light().ShowLight(Define::Name::Light::PvPStart);
    }
    standing.Next(standing.Value() + 1);
  };
  auto load = [&](PuppetViewer& viewer, const Leader& leader, const auto& camera, PvPPuppetSideKind side) {
    viewer.SetCameraPosition(camera).SetWithWeapon(true).SetIsWhiteIn(false).SetIsPvP(true).SetLookAtSideKind(side);
    viewer.LoadPuppet({leader.Character, leader.Costume, PuppetViewer::ViewKind::Manual, leader.Arousal, ""},
                      {*this, arrive});
  };
  load(*_leftPuppetViewer, left, LeftCameraSetting, PvPPuppetSideKind::Left);
  load(*_rightPuppetViewer, right, RightCameraSetting, PvPPuppetSideKind::Right);
  // The subject repeats its latest value to a new subscriber, so the signal is not lost when both
  // puppets arrived during the calls above. The count itself is dropped.
  return standing.Where([](int count) { return count == sides; }).First().Select([](int) {});
}

void PvPStartDirectionController::Play() {
  _speedUpButton->SceneObject()->SetActive(true);
  _director->Play();
  // With no timeline there is nothing to run out. Finishing a frame later lets a caller who
  // subscribes right after Play still hear the end.
  if (!_director->Timeline()) engine::NextFrame().Subscribe(*this, [this] { Finish(); });
}

void PvPStartDirectionController::Stop() {
  // Stopping a playing director already leads to Finish through _stopped; calling it here too
  // would send the end twice.
  _director->State() == engine::DirectorState::Playing ? _director->Stop() : Finish();
}

void PvPStartDirectionController::Finish() {
  engine::Time::SetScale(1);
  _speedUpButton->SceneObject()->SetActive(false);
  // What follows begins in the next frame. Until then its dark end hides the field.
  _closing.Subscribe(engine::NextFrame(), *this, [this] { _directionObject->SetActive(false); });
  // The viewers let go of their puppets before the world is unloaded. With the flag off both stay
  // loaded.
  if (_unloadViewWorldAfterPlay) {
    _leftPuppetViewer->Clear();
    _rightPuppetViewer->Clear();
    Common::PuppetViewer().UnloadPuppetViewerWorld();
  }
  Common::Light().ShowLight(Define::Name::Light::Battle);
  Common::Light().HideLight(Define::Name::Light::PvPStart);
  // Sent last, so listeners find speed and lights restored, though the scene object itself stays
  // active until the next frame.
  _onFinishedSubject.Next();
}
