#pragma once
#include "engine/render/MeshFile.h"

// Plain surfaces that carry a painted picture.
namespace stages {

engine::MeshData DaisTop();
// The ground of the battle. Its picture covers 16 m about the middle; the colour of its edge goes on from there.
engine::MeshData Clearing();
// Stands on the edge of the clearing and looks inwards.
engine::MeshData Hedge();
// All around and closed above. The picture is repeated, so its left edge must fit its right one.
engine::MeshData Sky();
// A band before the sky, as often repeated as that. Its picture is 5 m high and stands on y 0.
engine::MeshData Clouds();
// 2.5 m wide and deep, with its gable at z 0. Its picture shows front, side, roof and trims side by side.
engine::MeshData House();
// Of the characters' room, which the game has with it.
engine::MeshData RoomWall();
engine::MeshData RoomFloor();

}  // namespace stages
