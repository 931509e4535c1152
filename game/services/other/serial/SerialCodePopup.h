/*
 * Declares the popup for serial codes. Sending is a routine, so the wait for the server needs no
 * state among the fields.
 */
#pragma once
#include "engine/stream/Routine.h"
#include "game/framework/popup/PopUp.h"

class SerialCodeController;

class SerialCodePopup : public PopUp {
public:
  void OnInitialization() override;
  void OnShow() override;

private:
  engine::Routine Send();

  engine::Ref<SerialCodeController> _controller;
  engine::Ref<engine::InputField> _input;
  engine::Ref<SimpleButton> _okButton;
  /* What the player is told about an empty field, a code that was taken and one that was not. */
  std::string _emptyText, _acceptedText, _refusedText;
  FIELDS_ON(PopUp, _controller, _input, _okButton, _emptyText, _acceptedText, _refusedText)
};
