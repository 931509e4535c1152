#pragma once
#include "game/framework/component/ComponentUiBase.h"
#include "game/widgets/fwd.h"

// The button beside a window's title: it plays the guide of that window.
class InformationButton : public ComponentUiBase {
public:
  void OnInitialization() override;
  void OnShow() override;

  void SetCsvName(const std::string& csvName) { _csvName = csvName; }
  void ForceShow() { Show(); }
  void ForceHide() { Hide(); }

private:
  engine::Ref<SimpleButton> _button;
  std::string _csvName;
  FIELDS_ON(ComponentUiBase, _button)
};
