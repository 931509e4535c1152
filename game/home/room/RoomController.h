#pragma once
#include "game/card/catalog/CardCatalogApi.h"
#include "game/framework/component/ControllerBase.h"
#include "game/home/room/RoomApi.h"
#include "game/net/records/Kinds.h"

class ClientFacialPuppet;
class RoomData;
class RoomWorld;
namespace ScriptEngine {
class Engine;
}

// Sends the player's choices, builds what the answers say and hears the touches. Ready once she and her background are
// there.
class RoomController : public ControllerBase {
public:
  void OnInitialization() override;
  void OnClose() override;

  void GetAlbumList();
  void GetAction();
  void SetCharacter(CorvaneServer::CharacterKind kind);
  void SetCard(int cardId);
  void SetDefaultCard();
  void SetBackGround(CorvaneServer::CharacterKind characterKind, const std::string& backGroundId);
  // The room is as it was, and the lists that have marked the choice must take that back.
  engine::Stream<> OnChoiceFailedAsObservable() const { return _choiceFailed; }

  // Null while nobody stands there.
  const std::shared_ptr<ClientFacialPuppet>& FacialPuppet() const { return _facialPuppet; }
  // The motion script of the current reaction.
  engine::Routine PlayReaction();
  // Tells when she has spoken.
  engine::Stream<> PlayVoice(const CorvaneServer::CommonVoiceResponse& voice);

private:
  enum class Change { Dress, Background, All };

  void Choose(const RoomApi::Call& call, Change change);
  void Apply(engine::Rec<CorvaneServer::RoomResponse> room, Change change);
  void UpdateCharacterDataFromResponseData(engine::Rec<CorvaneServer::RoomResponse>& room);
  engine::Routine CreatePuppet(CorvaneServer::CharacterKind kind, std::string costumeId);
  void TakePuppet(const std::shared_ptr<ClientFacialPuppet>& puppet);
  engine::Routine CreateBackGround(std::string backgroundId);
  void CheckReady();
  void TouchPuppet(const engine::Hit& hit);
  void CheckBackgroundTouch();

  engine::Ref<RoomWorld> _roomWorldPrefab, _roomWorld;
  engine::Ref<ScriptEngine::Engine> _episodeEnginePrefab, _episodeEngine;
  RoomApi _roomApi;
  CardCatalogApi _cardCatalogApi;
  engine::Ref<RoomData> _roomData;
  std::shared_ptr<ClientFacialPuppet> _facialPuppet;
  bool _isReadyPuppet = false, _isReadyBackground = false;
  int _puppetTurn = 0;  // of the latest creation
  engine::Run _backgroundChange;
  engine::Subject<> _choiceFailed;

  FIELDS_ON(ControllerBase, _roomWorldPrefab, _episodeEnginePrefab)
};
