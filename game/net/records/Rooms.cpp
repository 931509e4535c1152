/*
 * Expands RECORD once for each room record that Rooms.h lists under EXTERN_RECORD, so the two
 * lists have to match.
 */
#include "game/net/records/Rooms.h"

#include "game/net/records/Common.h"

RECORD(CorvaneServer::RoomBackground2dResponse);
RECORD(CorvaneServer::RoomResponse);
RECORD(CorvaneServer::RoomRoomActionResponse);
RECORD(CorvaneServer::RoomRoomActionsResponse);
RECORD(CorvaneServer::RoomSetBackground2dRequest);
RECORD(CorvaneServer::RoomSetCardRequest);
RECORD(CorvaneServer::RoomSetCharacterRequest);
