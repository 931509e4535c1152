#pragma once
#include "game/net/ApiBase.h"

// Each answer is the whole state of the room.
class RoomApi : public ApiBase {
public:
  using Call = ApiCall<CorvaneServer::RoomResponse>;

  Call GetAction() const;
  Call SetCharacter(const CorvaneServer::RoomSetCharacterRequest& request) const;
  Call SetCard(const CorvaneServer::RoomSetCardRequest& request) const;
  Call SetDefaultCard() const;
  Call SetBackground2d(const CorvaneServer::RoomSetBackground2dRequest& request) const;
};
