/*
 * Gives tests a minimal home window. UseBareHome parses a layout under the home window's name, and
 * the window in it reports ready during initialization and sets up the frame once it is shown.
 */
#include "game/home/BareHomeTest.h"

#include "engine/layout/LayoutFile.h"
#include "game/core/define/Window.h"
#include "game/framework/Common.h"
#include "game/framework/edge/EdgeWindow.h"
#include "game/framework/window/MainCanvas.h"
#include "game/shop/JewelPanel.h"

class BareHomeWindow : public WindowBase {
public:
  void OnInitialization() override { SetIsReady(true); }
  void OnShow() override {
    // First takes a single Finish signal, so the header is set up once for each time the window is
    // shown.
    Common::MainCanvas().Finish().First().Subscribe(*this, [] {
      EdgeWindow& edge = *Common::MainCanvas().Edge();
      edge.SetHeaderDefault().SetMenu(true).Show();
      edge.CommonHeaderScreen()->JewelPanel->SetVisiblePlusButton(true);
    });
  }
  FIELDS_ON(WindowBase)
};
REGISTER(BareHomeWindow);

void UseBareHome() {
  engine::detail::ParseLayout(Define::Window::HomeWindow, R"(
    <BareHomeWindow stretch="0 0 0 0" active="0">
      <Image stretch="0 0 0 0" Sprite="background/night" Fit="Cover"/>
    </BareHomeWindow>)");
}
