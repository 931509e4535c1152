#pragma once
#include "engine/ui/ListView.h"
#include "game/team/chat/fwd.h"
#include "game/widgets/fwd.h"

// A row of the chat in any of its three shapes: an own post, another's, or a date.
class ChatPostCellView : public engine::ListCell {
public:
  struct PostView {
    engine::Ref<engine::SceneObject> PostBox;
    engine::Ref<engine::TextGraphic> MessageText, MessageTimeText, StampTimeText;
    engine::Ref<engine::RectTransform> FillingRectTransform;  // the bubble
    engine::Ref<engine::SceneObject> StampSceneObject;
    engine::Ref<ImageLoader> StampImage;
    float FillingMargin = 24;  // what the bubble is wider than its text

    void SetData(const ChatPostScrollerData& data) const;
    FIELDS(PostBox, MessageText, MessageTimeText, StampTimeText, FillingRectTransform, StampSceneObject, StampImage,
           FillingMargin)
  };
  struct MyselfPostView : PostView {
    engine::Ref<SimpleButton> PostDeleteButton;
    FIELDS_ON(PostView, PostDeleteButton)
  };
  struct OtherPostView : PostView {
    engine::Ref<ImageLoader> UserIconImage;
    engine::Ref<engine::TextGraphic> NameText;
    engine::Ref<engine::Image> Fillingimage;
    engine::Color ManagerFillingColor, UserFillingColor;
    FIELDS_ON(PostView, UserIconImage, NameText, Fillingimage, ManagerFillingColor, UserFillingColor)
  };
  struct DatePostView {
    engine::Ref<engine::SceneObject> DatePostBox;
    engine::Ref<engine::TextGraphic> DateText;
    FIELDS(DatePostBox, DateText)
  };

  std::string OtherUserId;
  int PostId = 0;
  engine::SubscriptionSlot DeleteDisposable;  // for whoever listens to the next

  // With the id of the post that it shows then.
  engine::Stream<int> OnClickDeleteAsObservable() const;
  void SetData(const ChatPostScrollerData& data);

private:
  void ShowOwnPost(const ChatPostScrollerData& data);
  void ShowOthersPost(const ChatPostScrollerData& data);
  void ShowDate(engine::DateTime time);
  void DoClickAction() const;

  MyselfPostView _myselfPost;
  OtherPostView _otherPost;
  DatePostView _datePost;
  engine::Ref<SimpleButton> _messageClickButton;  // over a post that leads somewhere
  engine::Rec<CorvaneServer::ChatMessageClickActionResponse> _clickAction;
  engine::SubscriptionSlot _clickActionDisposable;
  FIELDS_ON(ListCell, _myselfPost, _otherPost, _datePost, _messageClickButton)
};
