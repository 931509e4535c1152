/*
 * Turns tags inside a UTF-16 text into a list of styles without moving a single unit. ReadTag
 * checks one tag, FindTags pairs opening and closing ones by kind and drops those left alone.
 * ParseMarkup then zeroes the remaining tags and keeps a stack for each kind, whose tops give the
 * look that holds from a tag's end on.
 */
#include "engine/text/Markup.h"

#include <algorithm>
#include <optional>

#include "engine/layout/Look.h"

namespace engine {

std::string EscapeMarkup(std::string_view text) {
  // An invisible word joiner behind "<" leaves no tag.
  std::string escaped;
  for (char c : text) {
    escaped += c;
    // U+2060 in UTF-8. Its unit is above 126, so ReadTag gives up right behind the "<".
    if (c == '<') escaped += "\xE2\x81\xA0";
  }
  return escaped;
}

namespace detail {

namespace {

constexpr size_t LongestTag = 40;
constexpr float LargestMarkupSize = 500;

enum class TagKind { Color, Size, Count };

struct Tag {
  size_t From = 0;
  size_t End = 0;
  TagKind Kind = TagKind::Color;
  bool IsOpening = false;
  bool HasPartner = false;
  engine::Color Color;
  float Size = 0;
};

std::string_view Unquote(std::string_view value) {
  if (value.size() >= 2 && value.front() == '"' && value.back() == '"') return value.substr(1, value.size() - 2);
  return value;
}

float ParseSize(std::string_view value) {
  // "16" gives 1 * 10 + 6 = 16. "999" is read but exceeds 500, so it gives 0, which ReadTag takes
  // for no tag.
  if (value.empty() || value.size() > 3) return 0;
  float size = 0;
  for (char digit : value) {
    if (digit < '0' || digit > '9') return 0;
    size = size * 10 + static_cast<float>(digit - '0');
  }
  return size <= LargestMarkupSize ? size : 0;
}

// The tag that starts at `from`, where a "<" stands.
std::optional<Tag> ReadTag(const std::u16string& text, size_t from) {
  std::string inside;
  size_t at = from + 1;
  for (; at < text.size() && text[at] != u'>'; at++) {
    // The length limit keeps the cost of each "<" constant, however far away the next ">" is.
    if (text[at] > 126 || inside.size() == LongestTag) return {};
    inside += static_cast<char>(text[at]);
  }
  if (at == text.size()) return {};

  Tag tag;
  tag.From = from;
  tag.End = at + 1;
  std::string_view name = inside;
  tag.IsOpening = !name.starts_with('/');
  std::string_view value;
  if (tag.IsOpening) {
    size_t equals = name.find('=');
    if (equals == name.npos) return {};
    value = Unquote(name.substr(equals + 1));
    name = name.substr(0, equals);
  } else {
    name.remove_prefix(1);
  }
  if (name == "color") {
    tag.Kind = TagKind::Color;
    std::optional<engine::Color> color = tag.IsOpening ? FindColor(value) : engine::Color();
    if (!color) return {};
    tag.Color = *color;
    return tag;
  }
  if (name != "size") return {};
  tag.Kind = TagKind::Size;
  // A closing tag has no value; the 1 only gets it past the check below.
  tag.Size = tag.IsOpening ? ParseSize(value) : 1;
  return tag.Size > 0 ? std::optional(tag) : std::nullopt;
}

std::vector<Tag> FindTags(const std::u16string& text) {
  std::vector<Tag> tags;
  std::vector<size_t> open[static_cast<int>(TagKind::Count)];
  for (size_t at = text.find(u'<'); at != text.npos; at = text.find(u'<', at)) {
    std::optional<Tag> tag = ReadTag(text, at);
    // After a failed read the search goes on one unit later, so "<<size=9>" still yields the inner
    // tag.
    at = tag ? tag->End : at + 1;
    if (!tag) continue;
    std::vector<size_t>& partners = open[static_cast<int>(tag->Kind)];
    if (tag->IsOpening) {
      partners.push_back(tags.size());
    } else if (!partners.empty()) {
      // A closing tag takes the latest open one of its own kind, so tags of different kinds may
      // cross.
      tags[partners.back()].HasPartner = tag->HasPartner = true;
      partners.pop_back();
    }
    tags.push_back(*tag);
  }
  // Only now, as the stacks hold indices into the list. With pairs alone left, pop_back in
  // ParseMarkup finds no empty stack.
  std::erase_if(tags, [](const Tag& tag) { return !tag.HasPartner; });
  return tags;
}

}  // namespace

std::vector<TextStyle> ParseMarkup(std::u16string& text) {
  std::vector<TextStyle> styles{{}};
  std::vector<engine::Color> colors;
  std::vector<float> sizes;
  for (const Tag& tag : FindTags(text)) {
    std::fill(text.begin() + tag.From, text.begin() + tag.End, u'\0');
    if (tag.Kind == TagKind::Color) {
      tag.IsOpening ? colors.push_back(tag.Color) : colors.pop_back();
    } else {
      tag.IsOpening ? sizes.push_back(tag.Size) : sizes.pop_back();
    }
    TextStyle style;
    style.First = static_cast<int>(tag.End);
    style.HasColor = !colors.empty();
    if (style.HasColor) style.Color = colors.back();
    if (!sizes.empty()) style.Size = sizes.back();
    styles.push_back(style);
  }
  return styles;
}

}  // namespace detail
}  // namespace engine
