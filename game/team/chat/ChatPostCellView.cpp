/*
 * Fills one row of the list from a ChatPostScrollerData and answers the taps on it. The list
 * reuses cells, so SetData may run many times on the same one: it sets shape, ids and click action
 * anew but subscribes once. The sender kind picks one of three boxes, and own and others' posts
 * share PostView::SetData for bubble or stamp.
 */
#include "game/team/chat/ChatPostCellView.h"

#include <cmath>

#include "engine/text/TextGraphic.h"
#include "engine/ui/Image.h"
#include "game/core/define/Chat.h"
#include "game/framework/Common.h"
#include "game/framework/edge/EdgeWindow.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/TransitionCode.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/records/Chat.h"
#include "game/team/chat/ChatPostScrollerData.h"
#include "game/team/chat/ChatTimeUtility.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(ChatPostCellView);

void ChatPostCellView::PostView::SetData(const ChatPostScrollerData& data) const {
  bool isStamp = data.PostKind == PostKind::Stamp;
  StampSceneObject->SetActive(isStamp);
  FillingRectTransform->SceneObject()->SetActive(!isStamp);
  (isStamp ? StampTimeText : MessageTimeText)->SetText(data.PostTime.Format("HH:mm"));
  // A stamp needs no bubble, so the text and size below are left as they were while hidden.
  if (isStamp) return StampImage->SetAnimation(false).Load(data.StampAssetName);
  MessageText->SetText(data.Message);
  // Rounded up before the margin is added, so the bubble is never a fraction too narrow: a text
  // 100.3 wide with a margin of 24 gives 101 + 24 = 125.
  FillingRectTransform->SetSize({std::ceil(data.TextWidth) + FillingMargin, data.FillingHeight});
}

engine::Stream<int> ChatPostCellView::OnClickDeleteAsObservable() const {
  // The id is read at the click, not at the subscription; otherwise a reused cell would offer to
  // delete the post it showed earlier.
  return _myselfPost.PostDeleteButton->OnClickAsObservable().Select([this] { return PostId; });
}

void ChatPostCellView::SetData(const ChatPostScrollerData& data) {
  // A reused cell comes with this subscription still active, so its buttons are set up only the
  // first time.
  if (!_clickActionDisposable.IsActive()) {
    ComponentUiBase::InitializationUis({_myselfPost.PostDeleteButton, _messageClickButton});
    _clickActionDisposable.Subscribe(_messageClickButton->OnEnabledClickAsObservable(), *this,
                                     [this] { DoClickAction(); });
  }
  OtherUserId = data.OtherUserId;
  PostId = data.PostId;
  _clickAction = data.ClickAction;
  _messageClickButton->SetVisible(_clickAction->ClickActionKind > CorvaneServer::ChatMessageClickActionKind::None);

  // All three are set each time, since the cell may have shown another shape before.
  _myselfPost.PostBox->SetActive(data.SenderKind == SenderKind::Myself);
  _otherPost.PostBox->SetActive(data.SenderKind == SenderKind::Others);
  _datePost.DatePostBox->SetActive(data.SenderKind == SenderKind::System);
  switch (data.SenderKind) {
    case SenderKind::Myself:
      return ShowOwnPost(data);
    case SenderKind::Others:
      return ShowOthersPost(data);
    case SenderKind::System:
      return ShowDate(data.PostTime);
  }
}

void ChatPostCellView::ShowOwnPost(const ChatPostScrollerData& data) {
  _myselfPost.SetData(data);
  // A local row has no id from the server yet, so there is nothing to delete by.
  _myselfPost.PostDeleteButton->SetVisible(data.PostId != Define::Chat::LocalPostId);
}

void ChatPostCellView::ShowOthersPost(const ChatPostScrollerData& data) {
  _otherPost.SetData(data);
  _otherPost.NameText->SetText(data.OtherUserName);
  _otherPost.UserIconImage->SetAnimation(false).Load(data.OtherIconSpriteName);
  _otherPost.Fillingimage->SetColor(data.IsManager() ? _otherPost.ManagerFillingColor : _otherPost.UserFillingColor);
}

void ChatPostCellView::ShowDate(engine::DateTime time) {
  // Month and day are not padded: the fifth of March 2024 starts as 2024/3/5.
  _datePost.DateText->SetText(std::to_string(time.Year()) + "/" + std::to_string(time.Month()) + "/" +
                              std::to_string(time.Day()) + "（" + ChatTimeUtility::GetDayOfWeek(time) + "）");
}

// Each kind reads its own field of the action: MoukoId, TransitionCode or UserRuneId.
void ChatPostCellView::DoClickAction() const {
  using enum CorvaneServer::ChatMessageClickActionKind;
  switch (_clickAction->ClickActionKind) {
    case CardPopup:
      Common::PopUp().CardByCardIdWithShow(_clickAction->MoukoId);
      break;
    case Transition:
      Common::MainCanvas().Edge()->HideGlobalPanels();  // the chat would cover where the link leads
      Common::Window().Leave(TransitionCode(_clickAction->TransitionCode));
      break;
    case RunePopup:
      Common::PopUp().RuneInfo(_clickAction->UserRuneId);
      break;
    case None:
      break;
  }
}
