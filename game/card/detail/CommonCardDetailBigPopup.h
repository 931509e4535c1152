/*
 * Declares a detail popup that takes its content from one card record; SetPopupData returns the
 * popup itself, so that calls can be chained.
 */
#pragma once
#include "game/card/fwd.h"
#include "game/framework/popup/PopUp.h"

// The same with the character herself, her line and her voice.
class CommonCardDetailBigPopup : public PopUp {
public:
  void OnInitialization() override;
  void OnShow() override;
  void OnHide() override;

  CommonCardDetailBigPopup& SetPopupData(const CardRecord& card);

private:
  engine::Ref<CardDetailParameterPanel> _cardParameterPanel;
  engine::Ref<SkillDetailPanel> _skillDetailPanel;
  engine::Ref<engine::TextGraphic> _flavorText;
  engine::Ref<SimpleButton> _voiceButton;
  engine::Ref<PuppetViewer> _puppetViewer;
  // Kept from the last card for the voice button; it is not among the FIELDS_ON parts.
  engine::Rec<CorvaneServer::CommonVoiceResponse> _voice;
  FIELDS_ON(PopUp, _cardParameterPanel, _skillDetailPanel, _flavorText, _voiceButton, _puppetViewer)
};
