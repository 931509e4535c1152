#include "engine/reflect/ClassInfo.h"
#include "game/core/LogUtility.h"
#include "game/widgets/button/SimpleButton.h"

// Beside a button: calls a METHOD of the sample on that object.
class SampleButton : public engine::Component {
public:
  void OnStart() override {
    SceneObject()->Get<SimpleButton>()->OnEnabledClickAsObservable().Subscribe(*this, [this] {
      if (!engine::CallByName(*Target, Method, Argument)) LogUtility::LogError("the sample has no method " + Method);
    });
  }

  engine::Ref<engine::SceneObject> Target;
  std::string Method, Argument;
  FIELDS(Target, Method, Argument)
};
REGISTER(SampleButton);
