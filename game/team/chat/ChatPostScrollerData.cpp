/*
 * Works out a row's size from its data alone, before any cell exists. RegulateCellView picks a
 * rule by the kind of post. For a text it first has Wrap write the line breaks into Message and
 * note the widest line, and then turns the number of lines into heights. Stamps and dates have
 * fixed heights and leave the bubble's size untouched.
 */
#include "game/team/chat/ChatPostScrollerData.h"

#include <algorithm>

#include "engine/text/Font.h"
#include "engine/text/Utf16.h"
#include "game/core/define/Chat.h"

void ChatPostScrollerData::RegulateCellView(const engine::Font& font) {
  using namespace Define::Chat;
  bool isOthers = SenderKind == ::SenderKind::Others;
  float nameHeight = isOthers ? OtherFillingMarginTop : 0;
  switch (PostKind) {
    case ::PostKind::Message: {
      int lines = Wrap(font, isOthers ? MaxOtherTextWidth : MaxMyselfTextWidth);
      // Space lies between lines but not after the last: one line gives 36, two give 64, three
      // give 92.
      FillingHeight = TextMarginHeight + (LineSpace + FontSize) * lines - LineSpace;
      CellHeight = nameHeight + FillingHeight;
      break;
    }
    case ::PostKind::Stamp:
      CellHeight = nameHeight + StampCellViewHeight;
      break;
    case ::PostKind::Date:
      CellHeight = DatePostHeight;
      break;
  }
}

// The character that reaches the width begins the next line, unless it is the first of its own.
int ChatPostScrollerData::Wrap(const engine::Font& font, float wrapWidth) {
  std::string wrapped;
  int lines = 1;
  float width = 0;
  auto breakLine = [&] {
    wrapped += '\n';
    lines++;
    width = 0;
  };
  TextWidth = 0;
  for (size_t place = 0; place < Message.size();) {
    char32_t sign = engine::detail::NextSign(Message, place);
    if (sign == U'\n') {
      breakLine();
      continue;
    }
    float advance = font.Advance(sign, Define::Chat::FontSize);
    // With signs 14 wide and a limit of 216, fifteen fill 210 and the sixteenth would make 224, so
    // it moves down. The test for a width above 0 keeps a sign wider than the limit from breaking
    // an empty line.
    if (width > 0 && width + advance >= wrapWidth) breakLine();
    engine::detail::AppendSign(wrapped, sign);
    width += advance;
    TextWidth = std::max(TextWidth, width);
  }
  Message = std::move(wrapped);
  return lines;
}
