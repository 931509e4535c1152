#pragma once
#include "game/framework/component/ComponentUiBase.h"
#include "game/home/fwd.h"
#include "game/net/records/fwd.h"
#include "game/widgets/fwd.h"

// The campaign's entry in the menu, with a picture that the server names.
class HomeCharacterSelectionButton : public ComponentUiBase {
public:
  void OnInitialization() override;
  void OnShow() override;

  engine::Ref<HomeButton> Body() const { return _button; }
  void SetData(const CorvaneServer::CommonIconButtonResponse& data);

private:
  engine::Ref<HomeButton> _button;
  engine::Ref<ImageLoader> _icon;
  FIELDS_ON(ComponentUiBase, _button, _icon)
};
