/*
 * Turns the player's choices into requests, and the answers into what stands in the room.
 * GetAction and the choices all end in Apply, which stores the answer in RoomData and then starts
 * CreatePuppet, CreateBackGround or both, as the Change says. Each of the two routines sets its
 * own flag, and the controller becomes ready when both are set. Touches on her or on the room go
 * to RoomData::PlayAction, and the screen that plays the reaction comes back for its motion and
 * voice.
 */
#include "game/home/room/RoomController.h"

#include "engine/input/Input.h"
#include "engine/physics/Collider.h"
#include "engine/render/Camera.h"
#include "game/core/GenericUtility.h"
#include "game/core/LogUtility.h"
#include "game/core/TapUtility.h"
#include "game/core/define/Puppet.h"
#include "game/episode/actors/MotionScript.h"
#include "game/framework/Common.h"
#include "game/home/room/RoomBackground.h"
#include "game/home/room/RoomBackgroundController.h"
#include "game/home/room/RoomData.h"
#include "game/home/room/RoomWindow.h"
#include "game/home/room/RoomWorld.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
#include "game/puppet/assets/ClientFacialPuppet.h"
#include "game/puppet/assets/PuppetManager.h"
#include "game/puppet/model/body/CollisionController.h"
#include "game/puppet/model/humanoid/FacialPuppet.h"
#include "game/script/Engine.h"
#include "game/stage/CameraManager.h"

REGISTER(RoomController);

void RoomController::OnInitialization() {
  // The world comes before the first request, because the routines that an answer starts put her
  // and the background into it.
  _roomWorld = AddCorvaneBehaviour(_roomWorldPrefab);
  _episodeEngine = engine::Clone(_episodeEnginePrefab, Transform());
  _roomData = RootWindow->GetData<RoomData>();
  engine::EveryFrame().Subscribe(*this, [this] { CheckBackgroundTouch(); });
  GetAlbumList();  // first, or the list of cards would miss the one that she wears
  GetAction();
}

void RoomController::OnClose() {
  _backgroundChange.Stop();  // it would go on for a moment, without its world
  // The member is emptied before she is closed, so anything that asks for FacialPuppet() meanwhile
  // finds nobody.
  if (auto puppet = std::exchange(_facialPuppet, nullptr)) puppet->Close();
  if (!_roomWorld) return;
  _roomWorld->Close();
  Common::Camera().DeleteCamera(RoomDefine::RoomCameraName);
}

// Calls

void RoomController::GetAlbumList() {
  _cardCatalogApi.GetCatalog().Subscribe(
      *this, [this](const auto& catalog) { _roomData->CardGetCatalogResponse.Set(catalog); });
}

void RoomController::GetAction() {
  // The first answer counts as a change of everything: readiness needs both her and a background.
  _roomApi.GetAction().Subscribe(*this, [this](const auto& room) { Apply(room, Change::All); });
}

void RoomController::SetCharacter(CorvaneServer::CharacterKind kind) {
  Choose(_roomApi.SetCharacter({static_cast<int>(kind)}), Change::All);
}

void RoomController::SetCard(int cardId) { Choose(_roomApi.SetCard({cardId}), Change::Dress); }

void RoomController::SetDefaultCard() { Choose(_roomApi.SetDefaultCard(), Change::Dress); }

void RoomController::SetBackGround(CorvaneServer::CharacterKind characterKind, const std::string& backGroundId) {
  Choose(_roomApi.SetBackground2d({characterKind, backGroundId}), Change::Background);
}

// On failure the card id goes back to that of the last stored answer, and only then are the
// listeners told, so they read the restored value. A choice therefore needs an earlier answer in
// RoomResponse.
void RoomController::Choose(const RoomApi::Call& call, Change change) {
  auto takeBack = [this] {
    _roomData->SelectingCardId.Set(_roomData->RoomResponse.Value()->CardId);
    _choiceFailed.Next();
  };
  call.OnFailed(*this, takeBack).Subscribe(*this, [this, change](const auto& room) { Apply(room, change); });
}

// Dress rebuilds only her, Background only what is behind her, and All does both and also replaces
// the list of backgrounds.
void RoomController::Apply(engine::Rec<CorvaneServer::RoomResponse> room, Change change) {
  // This comes first, as CreateBackGround will read the colour that it stores, and BackgroundList
  // takes the list that it extends.
  UpdateCharacterDataFromResponseData(room);
  if (change != Change::Dress) _roomData->CurrentBackgroundId.Set(room->SelectedBackground2dId);
  if (change == Change::All) _roomData->BackgroundList.SetForced(room->Background2dList);
  if (change != Change::Background) engine::Start(*this, CreatePuppet(room->CharacterKind, room->Costume3dId));
  if (change == Change::Dress) return;
  // An older change must not go on beside the new one. CreatePuppet is not stopped like this; it
  // finds out by its turn that it was overtaken.
  _backgroundChange.Stop();
  _backgroundChange = engine::Start(*this, CreateBackGround(room->SelectedBackground2dId));
}

// Edits the caller's record, so that Apply hands on a list that already has the additional entry.
void RoomController::UpdateCharacterDataFromResponseData(engine::Rec<CorvaneServer::RoomResponse>& room) {
  std::vector<RoomData::Background>& backgrounds = room.Edit().Background2dList;
  std::string icon = backgrounds.empty() ? "" : backgrounds.front()->IconAssetName;
  // The entry for the plain room gets no id of its own and borrows the icon of the first
  // background. An answer with backgrounds 1 and 2 becomes a list of three: the room, 1, 2.
  backgrounds.insert(backgrounds.begin(), RoomData::Background::New({.IconAssetName = icon, .HasBackground2d = true}));
  _roomData->SetReaction(*room);
  _roomData->SelectingCardId.Set(room->CardId);
  _roomData->SelectingColorCode.Set(room->BackgroundColor);
  // Stored last, so whoever hears of the new answer finds the reactions, the card and the colour
  // up to date.
  _roomData->RoomResponse.SetForced(GenericUtility::DeepCopy(room));
}

// She and her background

engine::Routine RoomController::CreatePuppet(CorvaneServer::CharacterKind kind, std::string costumeId) {
  // Each call takes the next turn, and after the wait only the latest may place its puppet. If
  // three calls come in a row on a new controller, they hold 1, 2 and 3 while _puppetTurn is 3, so
  // the first two close what they made.
  int turn = ++_puppetTurn;
  if (costumeId.empty()) costumeId = PuppetManager::GetDefaultCostume(kind);
  auto made = co_await Common::Puppet().CreateClientFacialPuppet(
      {.Character = kind, .CostumeId = costumeId, .IsWhiteIn = true});
  std::shared_ptr<ClientFacialPuppet> puppet = made.value_or(nullptr);
  bool isWanted = turn == _puppetTurn;
  if (puppet && puppet->IsDressed() && isWanted) {
    TakePuppet(puppet);
  } else {
    // Whoever stood in the room before stays. An overtaken call leaves at once, as the later one
    // will see to the flag; a failed one goes on, so that the room can open even without her.
    if (puppet) puppet->Close();
    if (!isWanted) co_return;
    LogUtility::LogError("the room goes on without " + costumeId);
  }
  _isReadyPuppet = true;
  CheckReady();
}

void RoomController::TakePuppet(const std::shared_ptr<ClientFacialPuppet>& puppet) {
  if (auto previous = std::exchange(_facialPuppet, puppet)) {
    previous->Hide();  // she is drawn until the frame ends
    previous->Close();
  }
  puppet->Transform()->SetEuler({0, 180, 0});
  puppet->Initialization();
  puppet->SetRayCastCamera(Common::Camera().GetCamera(RoomDefine::RoomCameraName));
  puppet->PlayStandingIdle();
  puppet->StandOn(_roomWorld->CharacterRoot(), Define::Puppet::PuppetLayer);
  // Bound to her own object rather than to this controller, so that the subscription ends with
  // her.
  puppet->OnClickPuppetAsObservable().Subscribe(*puppet->Puppet, [this](const engine::Hit& hit) { TouchPuppet(hit); });
  puppet->LookAtCamera();
  puppet->Fight(_roomData->IsFightMode.Value());
  // By then the one before has gone, and her reaction with her. The first one greets when she can be seen.
  RootWindow->IsReadyAsObservable().First().Subscribe(*puppet->Puppet, [this] {
    engine::NextFrame().Subscribe(*this, [this] { _roomData->PlayAction(RoomDefine::ActionKind::SetDress); });
  });
}

engine::Routine RoomController::CreateBackGround(std::string backgroundId) {
  RoomData::BackgroundParam param = _roomData->GetBackgroundParam(backgroundId);
  if (param.BackgroundKind == RoomData::BackgroundKind::SpriteBackground) {
    co_await _roomWorld->Background()->SetSprite(param.RoomBackground2dResponse->BackgroundAssetName);
  } else {
    co_await _roomWorld->Background()->SetNormalBackGround(param.ColorCode);
  }
  // A run that Apply has stopped does not get here; the one started in its place sets the flag.
  _isReadyBackground = true;
  CheckReady();
}

void RoomController::CheckReady() {
  // The flags are not reset, so without the last condition each later change would report
  // readiness again.
  if (_isReadyPuppet && _isReadyBackground && !IsReady()) SetIsReady(true);
}

// Reactions

void RoomController::TouchPuppet(const engine::Hit& hit) {
  using enum RoomDefine::ActionKind;
  using Part = ColliderHolder::BodyPartsKind;
  // With nobody there, or a collider that is none of her parts, the touch has no answer.
  const ColliderHolder* touched = _facialPuppet ? _facialPuppet->Collision()->OrderWith(hit.Collider) : nullptr;
  if (!touched) return;
  _roomData->PlayAction(touched->Kind == Part::Head   ? ClickBodyHead
                        : touched->Kind == Part::Bust ? ClickBodyBreast
                                                      : ClickBodyOther);
}

void RoomController::CheckBackgroundTouch() {
  engine::Ref<engine::SceneObject> room = _roomWorld->Background()->BackgroundList()->SceneObject();
  // This runs every frame, so the ray waits until there is a tap in the world and the room's
  // object is active.
  if (!room->IsActive() || !TapUtility::HasTappedWorld()) return;
  auto hit = engine::Raycast(_roomWorld->BackgroundCamera()->ScreenRay(engine::Input::PointerPosition()));
  // A touch on her is hers to tell.
  if (hit && hit->Collider->SceneObject() == room) _roomData->PlayAction(RoomDefine::ActionKind::ClickOther);
}

// Needs a current action, as PlayVoice needs a puppet. RoomScreen calls both when CurrentAction is
// set, and PlayAction sets it only while somebody is there.
engine::Routine RoomController::PlayReaction() {
  return MotionScript::Play(*_episodeEngine, _roomData->CurrentAction.Value()->MotionAssetName, _facialPuppet);
}

engine::Stream<> RoomController::PlayVoice(const CorvaneServer::CommonVoiceResponse& voice) {
  return _facialPuppet->SpeakThrough(voice.CueSheetAssetName, voice.CueName);
}
