/*
 * Passes the world's opening and closing on to the background controller it holds.
 */
#include "game/home/room/RoomWorld.h"

#include "engine/render/Camera.h"
#include "game/home/room/RoomBackgroundController.h"

REGISTER(RoomWorld);

void RoomWorld::OnInitialization() { _background->Initialization(); }

void RoomWorld::OnClose() { _background->Close(); }
