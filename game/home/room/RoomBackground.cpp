/*
 * Fetches the material of the mesh once, colours it on request and destroys it on removal;
 * initialization must come before colouring.
 */
#include "game/home/room/RoomBackground.h"

#include "engine/render/Material.h"
#include "engine/render/MeshRenderer.h"

REGISTER(RoomBackground);

void RoomBackground::OnInitialization() { _material = _bgMesh->Material(); }

void RoomBackground::OnRemove() { engine::Destroy(_material); }

void RoomBackground::SetThemeColor(engine::Color color) { _material->SetColor(color); }
