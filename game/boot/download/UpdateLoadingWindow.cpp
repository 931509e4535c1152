#include "game/boot/download/UpdateLoadingWindow.h"

#include "game/boot/UpdateLoadingController.h"
#include "game/boot/UpdateLoadingData.h"
#include "game/boot/download/UpdateLoadingScreen.h"
#include "game/core/TextManager.h"

REGISTER(UpdateLoadingWindow);

void UpdateLoadingWindow::OnInitialization() {
  AddTaskList({{*this, [this] { UpdateLoadingScreen(); }},
               {*this, [this] { GetController<UpdateLoadingController>(); }},
               {*this, [this] { GetData<UpdateLoadingData>(); }}});
}

void UpdateLoadingWindow::OnShow() { UpdateLoadingScreen()->Show(); }
void UpdateLoadingWindow::OnClose() { TextManager::Release("Loading"); }
engine::Ref<::UpdateLoadingScreen> UpdateLoadingWindow::UpdateLoadingScreen() {
  return GetScreen<::UpdateLoadingScreen>();
}
