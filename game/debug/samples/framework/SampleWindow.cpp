/*
 * Makes the screens and the controller of the sample window in a list of tasks, one part to a
 * task, and shows them in the list's closing callback, so nothing appears before all of it exists.
 */
#include "game/debug/samples/framework/SampleWindow.h"

#include "game/debug/samples/framework/SampleBottomScreen.h"
#include "game/debug/samples/framework/SampleController.h"
#include "game/debug/samples/framework/SampleLoadingScreen.h"
#include "game/debug/samples/framework/SampleTopScreen.h"

REGISTER(SampleWindow);
REGISTER(Sample2Window);

// Asking for a part makes it.
void SampleWindow::OnInitialization() {
  // The loading screen is made here but not shown; the generator controller shows it when it adds
  // cubes.
  AddTaskList({{*this, [this] { GetScreen<SampleBottomScreen>(); }},
               {*this, [this] { GetScreen<SampleTopScreen>(); }},
               {*this, [this] { GetScreen<SampleLoadingScreen>(); }},
               {*this, [this] { GetController<SampleController>(); }}},
              {*this, [this] {
                 GetScreen<SampleTopScreen>()->Show();
                 GetScreen<SampleBottomScreen>()->Show();
                 GetController<SampleController>()->Show();
               }});
}
