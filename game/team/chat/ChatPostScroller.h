#pragma once
#include <memory>

#include "engine/ui/ListView.h"
#include "game/framework/component/ComponentUiBase.h"
#include "game/team/chat/fwd.h"
#include "game/widgets/fwd.h"

// The posts as rows, with a date before the first one of each new day.
class ChatPostScroller : public ComponentUiBase, public engine::ListSource {
public:
  static constexpr const char* PostDeleteText = "削除すると元には戻せません\nコメントを削除しますか？";
  using Row = std::shared_ptr<const ChatPostScrollerData>;

  void OnInitialization() override;

  // Local rows go. Where the list stands afterwards depends on the kind of the last answer.
  void SetData(const ChatPosts& postList);
  void AddLocalMessage(const std::string& message);
  void AddLocalStamp(const std::string& stampAssetName);
  void DeletePost(int postId);
  const std::vector<Row>& Rows() const { return _postDataList; }

  // From the next frame on, when the layout has settled.
  void JumpToBottom();
  bool IsBottom(float range) const;
  bool IsPullBack(float range) const;
  engine::Scrollbar& Scrollbar() const;

  int GetNumberOfCells(engine::ListView&) override { return static_cast<int>(_postDataList.size()); }
  float GetCellViewSize(engine::ListView& list, int dataIndex) override;
  engine::Ref<engine::ListCell> GetCellView(engine::ListView& list, int dataIndex, int cellIndex) override;

private:
  void MakeRows(const ChatPosts& postList);
  // None for a post without a readable time.
  Row RowOf(const CorvaneServer::ChatMessageResponse& post) const;
  Row Measure(ChatPostScrollerData row) const;
  void AddLocalRow(ChatPostScrollerData row);
  // The confirmed post keeps the place of its local row: what others sent before it comes in above.
  void JudgeJumpToBottom(bool isLastConfirmed);
  void SetClickDeleteCommentEvent(ChatPostCellView& cell);
  engine::Routine AskToDelete(int postId);

  engine::Ref<CorvaneEnhancedScroller> _postScroller;
  engine::Ref<engine::ListCell> _postCellViewTemplate;
  engine::Ref<ScrollInitializer> _scrollInitializer;
  engine::Ref<engine::SceneObject> _emptyObject;
  engine::Ref<engine::Font> _chatFont;  // that of the bubbles
  float _baseTweenTime = 0.5f;          // seconds from the top to the end
  std::vector<Row> _postDataList;
  engine::Ref<ChatData> _chatData;
  engine::SubscriptionSlot _jump;
  FIELDS_ON(ComponentUiBase, _postScroller, _postCellViewTemplate, _scrollInitializer, _emptyObject, _chatFont,
            _baseTweenTime)
};
