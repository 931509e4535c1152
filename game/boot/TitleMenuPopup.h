/*
 * Declares the title's menu popup, which leads to the news after a call to the server, and to two
 * other popups of the same screen.
 */
#pragma once
#include "game/framework/popup/PopUp.h"

// The menu of the title: news, downloads, support.
class TitleMenuPopup : public PopUp {
public:
  using PopUp::Show;
  void OnInitialization() override;

private:
  void ShowInformation();

  engine::Ref<SimpleButton> _informationButton;
  engine::Ref<SimpleButton> _clearCacheButton;
  engine::Ref<SimpleButton> _contactButton;
  engine::Ref<engine::SceneObject> _contactButtonRoot;
  FIELDS_ON(PopUp, _informationButton, _clearCacheButton, _contactButton, _contactButtonRoot)
};
