/*
 * Turns each room action into a post to the server and hands back the call, whose answer is a
 * RoomResponse. The two actions without a request object send only the action; the others pass the
 * caller's request on unchanged.
 */
#include "game/home/room/RoomApi.h"

#include "game/core/define/Api.h"
#include "game/net/records/Rooms.h"

RoomApi::Call RoomApi::GetAction() const { return Server().Post(Define::Api::RoomAction::Room); }

RoomApi::Call RoomApi::SetCharacter(const CorvaneServer::RoomSetCharacterRequest& request) const {
  return Server().Post(Define::Api::RoomAction::SetCharacter, request);
}

RoomApi::Call RoomApi::SetCard(const CorvaneServer::RoomSetCardRequest& request) const {
  return Server().Post(Define::Api::RoomAction::SetCard, request);
}

RoomApi::Call RoomApi::SetDefaultCard() const { return Server().Post(Define::Api::RoomAction::SetDefaultCard); }

RoomApi::Call RoomApi::SetBackground2d(const CorvaneServer::RoomSetBackground2dRequest& request) const {
  return Server().Post(Define::Api::RoomAction::SetBackground2d, request);
}
