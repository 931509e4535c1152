#pragma once
#include "game/framework/component/ComponentUiBase.h"
#include "game/widgets/fwd.h"

// One slot in a row of icons.
class IconColumnCell : public ComponentUiBase {
public:
  void OnInitialization() override;
  void SetData(int index, const std::string& assetName, bool isInUse);
  void ShowPick(int pickedIndex);
  // With the index that it shows at that time.
  engine::Stream<int> OnTapAsObservable() const;

private:
  engine::Ref<ImageLoader> _iconImage;
  engine::Ref<SimpleButton> _button;
  engine::Ref<engine::SceneObject> _selectedRoot;  // picked now
  engine::Ref<engine::SceneObject> _settingRoot;   // in use
  int _index = 0;
  FIELDS_ON(ComponentUiBase, _iconImage, _button, _selectedRoot, _settingRoot)
};
