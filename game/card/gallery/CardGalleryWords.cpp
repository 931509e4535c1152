/*
 * Gives test roads the words "card gallery", which build the gallery's prefab under the current
 * window and show it as a popup. The gallery takes its cards from its window, so one that lists
 * cards must be open.
 */
#include "engine/testing/Player.h"
#include "engine/testing/Road.h"
#include "game/card/gallery/CardGallery.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/WindowBase.h"
#include "game/framework/window/WindowManager.h"

namespace {

void OpenCardGallery(engine::Player& player) {
  engine::Ref<WindowBase> window = Common::Window().CurrentWindow();
  Common::PopUp().Custom(window->AddCorvaneBehaviour<CardGallery>("Prefab/card/gallery", window->Transform())).Show();
  player.Pass(1);
}

const engine::RoadWords cardGalleryWords{{"card gallery", OpenCardGallery}};

}  // namespace
