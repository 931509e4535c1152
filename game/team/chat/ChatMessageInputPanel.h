#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/team/chat/fwd.h"
#include "game/widgets/fwd.h"

class WebGlInputField;

// The field for a message: one line at rest, several with a counter while the player writes.
class ChatMessageInputPanel : public SimplePanel {
public:
  void OnInitialization() override;
  void OnShow() override;
  void Refresh() override { SetDefaultInputPanel(true); }

  bool IsEmpty() const;
  bool CanSend() const;
  // Folds the field; with `changeState` the whole foot comes to rest.
  void SetDefaultInputPanel(bool changeState);
  void SetDefaultInputPanelView() { SetDefaultInputPanel(false); }
  void SetInputFieldText(const std::string& text);
  void ExecuteComplete() { SetInputFieldText(""); }

private:
  void ClickInputPanel();
  void SendInputMessage();

  engine::Ref<CountableInputField> _countableInputField;
  engine::Ref<engine::SceneObject> _countTextSceneObject;
  engine::Ref<WebGlInputField> _messageInputField;
  engine::Ref<engine::RectTransform> _inputFieldRectTransform;
  engine::Ref<SimpleButton> _sendButton;
  engine::Ref<engine::SceneObject> _hintObject, _errorObject;  // below the field; the second says why nothing was sent
  float _noInputHeight = 30;
  float _inputingHeight = 74;
  engine::Ref<ChatInputPanel> _chatInputPanel;
  FIELDS_ON(SimplePanel, _countableInputField, _countTextSceneObject, _messageInputField, _inputFieldRectTransform,
            _sendButton, _hintObject, _errorObject, _noInputHeight, _inputingHeight)
};
