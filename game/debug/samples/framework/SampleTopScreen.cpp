/*
 * Four buttons drive the animation of the panel on the bottom screen. The panel is looked up
 * through the root window at each click, so this screen needs no reference to the other.
 */
#include "game/debug/samples/framework/SampleTopScreen.h"

#include "game/debug/samples/framework/SampleBottomPanel.h"
#include "game/debug/samples/framework/SampleBottomScreen.h"
#include "game/debug/samples/framework/SampleWindow.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(SampleTopScreen);

void SampleTopScreen::OnInitialization() {
  auto bind = [this](SimpleButton& button, void (*act)(SampleBottomPanel&)) {
    button.Initialization();
    button.Show();
    button.OnClickAsObservable().Subscribe(*this, [this, act] {
      if (engine::As<SampleWindow>(RootWindow)) act(*RootWindow->GetScreen<SampleBottomScreen>()->SampleBottomPanel);
    });
  };
  // The panel is shown first, so that the animation plays on something visible.
  bind(*ShowButton, [](SampleBottomPanel& panel) {
    panel.Show();
    panel.ShowAnimation();
  });
  // The panel is hidden in the callback at the animation's end; hidden right away, it would vanish
  // before the animation could be seen.
  bind(*HideButton, [](SampleBottomPanel& panel) { panel.HideAnimation({panel, [&panel] { panel.Hide(); }}); });
  bind(*PauseButton, [](SampleBottomPanel& panel) { panel.PauseAnimation(); });
  bind(*ResumeButton, [](SampleBottomPanel& panel) { panel.ResumeAnimation(); });
}
