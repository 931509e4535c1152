/*
 * Describes the data that travels for the room screen: the state of the room, the choices on offer
 * and the three requests that change character, card or background. RoomResponse is the root and
 * reaches the other response records through Rec, which works with the forward declarations of
 * fwd.h, so a record may be named above its definition. FIELDS repeats the members of its struct
 * in order; a new member belongs in both places.
 */
#pragma once
#include "engine/reflect/Fields.h"
#include "game/net/records/Kinds.h"
#include "game/net/records/fwd.h"

namespace CorvaneServer {

struct RoomBackground2dResponse {
  std::string Background2dId;
  std::string IconAssetName;
  std::string ThumbnailAssetName;
  std::string BackgroundAssetName;
  bool HasBackground2d = false;
  FIELDS(Background2dId, IconAssetName, ThumbnailAssetName, BackgroundAssetName, HasBackground2d)
};

// Answers "Room" and every action that changes the room.
struct RoomResponse {
  // The type is qualified because the member has the same name; inside the struct the bare name
  // means the member.
  CorvaneServer::CharacterKind CharacterKind{};
  int CardId = 0;               // 0: no card
  std::string Costume3dId;      // empty: the default costume of the character
  std::string BackgroundColor;  // hexadecimal, without "#"
  Rec<RoomRoomActionsResponse> RoomActions;
  // Needs the qualified type for the same reason as CharacterKind above.
  std::vector<CorvaneServer::CharacterKind> SelectableCharacters;
  std::vector<Rec<RoomBackground2dResponse>> Background2dList;  // owned or not
  std::string SelectedBackground2dId;                           // empty: the 3D room
  FIELDS(CharacterKind, CardId, Costume3dId, BackgroundColor, RoomActions, SelectableCharacters, Background2dList,
         SelectedBackground2dId)
};

// One candidate of a RoomRoomActionsResponse list. Odds is a weight and not a percentage: with
// weights 1 and 3 the second is drawn three times in four.
struct RoomRoomActionResponse {
  bool IsPrimary = false;  // played first, once, before any random choice
  float Odds = 0;          // weight in the random choice
  Rec<CommonVoiceResponse> Voice;
  std::string MotionAssetName;  // a motion script
  FIELDS(IsPrimary, Odds, Voice, MotionAssetName)
};

struct RoomRoomActionsResponse {
  std::vector<Rec<RoomRoomActionResponse>> SetDress;
  std::vector<Rec<RoomRoomActionResponse>> Wait;
  std::vector<Rec<RoomRoomActionResponse>> ClickBodyHead;
  std::vector<Rec<RoomRoomActionResponse>> ClickBodyBreast;
  std::vector<Rec<RoomRoomActionResponse>> ClickBodyOther;
  std::vector<Rec<RoomRoomActionResponse>> ClickOther;
  FIELDS(SetDress, Wait, ClickBodyHead, ClickBodyBreast, ClickBodyOther, ClickOther)
};

struct RoomSetBackground2dRequest {
  CorvaneServer::CharacterKind CharacterKind{};
  std::string Background2dId;
  FIELDS(CharacterKind, Background2dId)
};

struct RoomSetCardRequest {
  int CardId = 0;
  FIELDS(CardId)
};

// The kind is a plain int here, while RoomSetBackground2dRequest uses the CharacterKind type.
struct RoomSetCharacterRequest {
  int CharacterKind = 0;
  FIELDS(CharacterKind)
};

}  // namespace CorvaneServer

// These stand outside the namespace, hence the qualified names.
EXTERN_RECORD(CorvaneServer::RoomBackground2dResponse);
EXTERN_RECORD(CorvaneServer::RoomResponse);
EXTERN_RECORD(CorvaneServer::RoomRoomActionResponse);
EXTERN_RECORD(CorvaneServer::RoomRoomActionsResponse);
EXTERN_RECORD(CorvaneServer::RoomSetBackground2dRequest);
EXTERN_RECORD(CorvaneServer::RoomSetCardRequest);
EXTERN_RECORD(CorvaneServer::RoomSetCharacterRequest);
