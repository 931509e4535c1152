#pragma once
#include <map>

#include "game/framework/component/DataBase.h"
#include "game/home/room/RoomDefine.h"
#include "game/net/records/Rooms.h"

class RoomWindow;

class RoomData : public DataBase {
public:
  using Reaction = engine::Rec<CorvaneServer::RoomRoomActionResponse>;
  using Background = engine::Rec<CorvaneServer::RoomBackground2dResponse>;

  // The reactions of one kind.
  class RoomAction {
  public:
    explicit RoomAction(std::vector<Reaction> actions = {});
    // A primary one that has not come yet, else one by the odds. None when there is none.
    Reaction GetAction();
    // For a draw between 0 and the sum of the odds.
    Reaction ActionAt(float draw) const;

  private:
    std::vector<Reaction> _actions;
    float _oddsTotal = 0;
  };

  enum class BackgroundKind { NormalBackground, SpriteBackground };
  struct BackgroundParam {
    std::string BackgroundId;
    Background RoomBackground2dResponse;
    std::string ColorCode;
    RoomData::BackgroundKind BackgroundKind{};
  };

  engine::Rx<Reaction> CurrentAction;  // none while she is free
  engine::Rx<CorvaneServer::CharacterKind> CurrentCharacterKind;
  engine::Rx<engine::Rec<CorvaneServer::RoomResponse>> RoomResponse;
  engine::Rx<engine::Rec<CorvaneServer::CardGetCatalogResponse>> CardGetCatalogResponse;
  engine::Rx<int> SelectingCardId;  // 0: her everyday clothes
  bool IsOpenedTab = false;
  engine::Rx<bool> IsFightMode;
  engine::Rx<std::string> SelectingColorCode;
  engine::Rx<std::vector<Background>> BackgroundList;  // the first stands for the room itself
  engine::Rx<std::string> CurrentBackgroundId;

  engine::Ref<::RoomWindow> RoomWindow() const;
  void SetReaction(const CorvaneServer::RoomResponse& response);
  // Dropped while she reacts already, and while nobody is there.
  void PlayAction(RoomDefine::ActionKind kind);
  BackgroundParam GetBackgroundParam(const std::string& id) const;

private:
  std::map<RoomDefine::ActionKind, RoomAction> _actions;

  FIELDS_ON(DataBase)
};
