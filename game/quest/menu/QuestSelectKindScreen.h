/*
 * Joins the panel of quest kinds with a background that follows the chosen kind.
 */
#pragma once
#include "game/framework/window/ScreenBase.h"

class BackgroundImageLoader;
class QuestSelectBackgroundPanel;
class QuestSelectKindPanel;

// The first screen of the quest window: which kind of quest.
class QuestSelectKindScreen : public ScreenBase {
public:
  void OnInitialization() override;
  void OnShow() override;
  void OnHide() override;

private:
  std::string _title;
  engine::Ref<QuestSelectKindPanel> _selectKindPanel;
  // Loads a picture for later screens and is then cleared; the menu's own picture is in
  // _backgroundPanel.
  engine::Ref<BackgroundImageLoader> _background;
  engine::Ref<QuestSelectBackgroundPanel> _backgroundPanel;
  FIELDS_ON(ScreenBase, _title, _selectKindPanel, _background, _backgroundPanel)
};
