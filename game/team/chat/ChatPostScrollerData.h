#pragma once
#include <string>

#include "engine/files/DateTime.h"
#include "engine/fwd.h"
#include "game/team/chat/fwd.h"

enum class SenderKind { Myself, Others, System };
enum class PostKind { Message, Stamp, Date };

// One row of the chat. Its size follows from its text, so the list never measures a cell.
class ChatPostScrollerData {
public:
  static constexpr int DatePostId = -1;

  int PostId = 0;
  std::string OtherUserId;  // empty: of the game's staff, or a local row
  ::SenderKind SenderKind = ::SenderKind::Myself;
  ::PostKind PostKind = ::PostKind::Message;
  std::string Message;  // with the breaks of the wrap
  engine::DateTime PostTime;
  std::string OtherIconSpriteName, StampAssetName, OtherUserName;
  engine::Rec<CorvaneServer::ChatMessageClickActionResponse> ClickAction;

  float CellHeight = 0;
  float FillingHeight = 0;  // of the bubble
  float TextWidth = 0;      // of its longest line

  bool IsManager() const { return OtherUserId.empty(); }
  // Wraps the message and sets the three sizes.
  void RegulateCellView(const engine::Font& font);

private:
  // Gives the number of lines.
  int Wrap(const engine::Font& font, float wrapWidth);
};
