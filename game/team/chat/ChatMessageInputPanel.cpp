/*
 * Takes a message from the field and hands it to the post panel. Focus unfolds the field and moves
 * the foot to MessageInputing; SetDefaultInputPanel folds it again. The button and Ctrl+Enter
 * share SendInputMessage, which checks the text anew, so the shortcut does not depend on the
 * button being enabled.
 */
#include "game/team/chat/ChatMessageInputPanel.h"

#include "engine/text/Utf16.h"
#include "game/core/define/Chat.h"
#include "game/services/WebGlInputField.h"
#include "game/team/chat/ChatInputPanel.h"
#include "game/team/chat/ChatPostPanel.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/text/CountableInputField.h"
#include "game/widgets/text/InputFieldUtility.h"

REGISTER(ChatMessageInputPanel);

void ChatMessageInputPanel::OnInitialization() {
  _chatInputPanel = engine::As<ChatInputPanel>(Parent);
  SetParentAndRootAndInitializationUis(*this, {_countableInputField, _sendButton});
  _countableInputField->SetData(Define::Chat::ThreeDigitsLimit, Define::Chat::MaxCommentLength, true);
  SetInputFieldText("");
  _messageInputField->OnFocused().Subscribe(*this, [this] { ClickInputPanel(); });
  _countableInputField->OnValueChangedAsObservable().Subscribe(*this, [this] {
    _sendButton->SetInteractable(CanSend());
    // An edit takes back the error of the last attempt, as that was about another text.
    _errorObject->SetActive(false);
    _hintObject->SetActive(true);
  });
  // The field has no focus, and so no keys, while the chat is closed.
  _messageInputField->OnClickEnterWithCtrlAsObservable().Subscribe(*this, [this] { SendInputMessage(); });
  _sendButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { SendInputMessage(); });
}

void ChatMessageInputPanel::OnShow() {
  SetDefaultInputPanel(true);
  _sendButton->Show();
}

bool ChatMessageInputPanel::IsEmpty() const { return _messageInputField->CurrentTextLength == 0; }

bool ChatMessageInputPanel::CanSend() const {
  return !IsEmpty() && _messageInputField->CurrentTextLength <= Define::Chat::MaxCommentLength;
}

void ChatMessageInputPanel::SetDefaultInputPanel(bool changeState) {
  _countTextSceneObject->SetActive(false);
  _inputFieldRectTransform->SetHeight(_noInputHeight);
  // ChatInputPanel comes here with false while it is opening the stamps; setting Default below
  // would close them again.
  if (!changeState) return;
  _sendButton->SetInteractable(CanSend());
  _chatInputPanel->InputState.Set(ChatInputState::Default);
  _chatInputPanel->RefreshStamp();
}

void ChatMessageInputPanel::ClickInputPanel() {
  _countTextSceneObject->SetActive(true);
  _inputFieldRectTransform->SetHeight(_inputingHeight);
  _chatInputPanel->InputState.Set(ChatInputState::MessageInputing);
  _chatInputPanel->RefreshStamp();
}

void ChatMessageInputPanel::SetInputFieldText(const std::string& text) { _countableInputField->SetDefaultValue(text); }

// Ctrl+Enter ends no edit, so the field's own verdict may be about an earlier text.
void ChatMessageInputPanel::SendInputMessage() {
  // The rule may change the text, so emptiness and length are tested on its result. Length counts
  // UTF-16 units, not the bytes of the string: two Latin letters and one emoji outside the basic
  // plane make 4 units but 6 bytes.
  std::string text = InputFieldUtility::RegulateStringByInputRule(_countableInputField->InputedText);
  if (text.empty() || engine::Utf16Length(text) > Define::Chat::MaxCommentLength) return;
  bool isSafe = _countableInputField->IsSafeString(text);
  // A refused text stays in the field to be corrected, because it is the send that empties it.
  _errorObject->SetActive(!isSafe);
  _hintObject->SetActive(isSafe);
  if (isSafe) _chatInputPanel->PostPanel().SendInputMessage(text);
}
