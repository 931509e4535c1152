/*
 * Makes and shows the generator controller from a template, in queued steps.
 */
#include "game/debug/samples/framework/SampleController.h"

#include "game/debug/samples/framework/SampleGenerateController.h"

REGISTER(SampleController);

void SampleController::OnInitialization() {
  // The first callback only asks for the generator, so that it exists by the time the second one
  // shows it.
  AddTask({*this, [this] { Generator(); }}, {*this, [this] { Generator()->Show(); }});
}

engine::Ref<SampleGenerateController> SampleController::Generator() {
  return engine::As<SampleGenerateController>(ControllerShelf.SetBook(_generatorTemplate));
}
