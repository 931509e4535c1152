/*
 * Five buttons act on one generator controller. Each click finds that controller afresh by way of
 * the window's SampleController, so the panel keeps no reference to it and a closed one is
 * replaced at the next click.
 */
#include "game/debug/samples/framework/SampleBottomPanel.h"

#include "game/core/LogUtility.h"
#include "game/debug/samples/framework/SampleController.h"
#include "game/debug/samples/framework/SampleGenerateController.h"
#include "game/debug/samples/framework/SampleWindow.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(SampleBottomPanel);

void SampleBottomPanel::OnInitialization() {
  auto bind = [this](SimpleButton& button, void (*act)(SampleGenerateController&)) {
    button.Initialization();
    button.Show();
    button.OnClickAsObservable().Subscribe(*this, [this, act] {
      // The cast is a test only: under a root window of another kind the click does nothing.
      if (engine::As<SampleWindow>(RootWindow)) act(*RootWindow->GetController<SampleController>()->Generator());
    });
  };
  bind(*HideButton, [](SampleGenerateController& cubes) { cubes.Hide(); });
  bind(*ShowButton, [](SampleGenerateController& cubes) { cubes.Show(); });
  bind(*CloseButton, [](SampleGenerateController& cubes) { cubes.Close(); });
  bind(*InitializeButton, [](SampleGenerateController& cubes) { cubes.Add(); });
  bind(*WaitButton, [](SampleGenerateController& cubes) {
    // First ends the subscription after one finish, so one press logs at most once.
    cubes.Finish().First().Subscribe(cubes, [] { LogUtility::Log("Finish"); });
  });
}
