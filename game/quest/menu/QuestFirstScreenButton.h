/*
 * A menu entry that joins a button, a banner and a notice for the closed state, filled from one
 * server record.
 */
#pragma once
#include "game/framework/component/CorvaneBehaviour.h"
#include "game/quest/fwd.h"
#include "game/widgets/button/SimpleButton.h"

// One entry of the quest menu, as the server offers it.
class QuestFirstScreenButton : public CorvaneBehaviour {
public:
  // Holds the enum's zero value until SetData has run.
  CorvaneServer::QuestKind QuestKind{};

  void OnInitialization() override;
  void OnShow() override;
  void SetData(const engine::Rec<CorvaneServer::QuestSelectorQuestInformationResponse>& data);
  void SetState(SimpleButton::SimpleButtonState state);

private:
  void Open();
  void TellWhyClosed();

  engine::Ref<FirstScreenButton> _body;
  engine::Ref<ImageLoader> _bannerImage;
  engine::Ref<engine::TextGraphic> _questNameText;
  // Active while the button can't be pressed, with the reason in the text below.
  engine::Ref<engine::SceneObject> _closedObject;
  engine::Ref<engine::TextGraphic> _closedReasonText;
  // Kept from SetData for a later click; Main and WeekDay don't use it.
  std::string _transitionCode;
  FIELDS_ON(CorvaneBehaviour, _body, _bannerImage, _questNameText, _closedObject, _closedReasonText)
};
