/*
 * Declares a window that also serves two interfaces, through which other code opens the popups
 * without knowing this class.
 */
#pragma once
#include "game/card/core/ICardGrowthWindow.h"
#include "game/card/core/ICardWindow.h"
#include "game/framework/window/WindowBase.h"

// The list of the player's cards, in which they are raised.
class CardWindow : public WindowBase, public ICardWindow, public ICardGrowthWindow {
public:
  void OnInitialization() override;
  void OnShow() override;
  void Return() override;

  // The method has the name of the class it returns, so the leading :: is needed to mean the
  // class.
  engine::Ref<::CardPopupScreen> CardPopupScreen();
  engine::Ref<RuneSettingPopupBase> RuneSettingPopup() override;

  void OpenLevelUp(const CardRecord& card) override;
  void OpenSkillLevelUp(const CardRecord& card) override;
  void OpenArousal(const CardRecord& card) override;
  void PlayArousal(const CardRecord& resultCard) override;

  FIELDS_ON(WindowBase)
};
