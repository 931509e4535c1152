/*
 * Copies a page from front to back in a single pass and leaves out what is too costly to lay out.
 * Text goes over unchanged up to the next '<', where TakeTag decides whether the tag is kept,
 * dropped alone or skipped with its element. The place reached, the depth of open tags and the
 * number of dropped ones carry over from tag to tag, so a Taming serves for one page.
 */
#include "engine/text/page/TameHtml.h"

#include <algorithm>

#include "engine/text/page/PageStyle.h"

namespace engine::detail {

namespace {

constexpr size_t LongestPage = 500000;
constexpr size_t LongestSelector = 200;
constexpr int DeepestTag = 100;

// Tags without an end, and those that end at the next of their kind.
constexpr std::string_view Flat[] = {"area",   "base",  "br",   "col",   "dd",     "dt",    "embed", "hr",    "img",
                                     "input",  "li",    "link", "meta",  "option", "p",     "param", "rp",    "rt",
                                     "source", "tbody", "td",   "tfoot", "th",     "thead", "tr",    "track", "wbr"};

char Lower(char c) { return c >= 'A' && c <= 'Z' ? static_cast<char>(c - 'A' + 'a') : c; }
bool IsLetter(char c) { return Lower(c) >= 'a' && Lower(c) <= 'z'; }
bool IsDigit(char c) { return c >= '0' && c <= '9'; }

class Taming {
public:
  explicit Taming(std::string_view html) : _html(html) { _result.reserve(html.size()); }

  // Ends because TakeTag moves _at on by at least one character, even for a '<' that begins no
  // tag.
  std::string Tame() {
    while (_at < _html.size()) {
      size_t tag = std::min(_html.find('<', _at), _html.size());
      Keep(tag);
      if (tag < _html.size()) TakeTag();
    }
    return std::move(_result);
  }

private:
  void Keep(size_t end) {
    _result += _html.substr(_at, end - _at);
    _at = end;
  }
  // Gives the end of the page when the text is not found, so an unclosed comment is kept whole.
  size_t After(std::string_view what) const {
    size_t found = _html.find(what, _at);
    return found == _html.npos ? _html.size() : found + what.size();
  }

  void TakeTag() {
    if (_html.substr(_at).starts_with("<!--")) return Keep(After("-->"));
    bool isEnd = _html.substr(_at).starts_with("</");
    size_t nameEnd = _at + (isEnd ? 2 : 1);
    std::string name;
    while (nameEnd < _html.size() && (IsLetter(_html[nameEnd]) || IsDigit(_html[nameEnd])))
      name += Lower(_html[nameEnd++]);
    // A '<' without a name, as in "a < b" or a doctype, is copied as text.
    if (name.empty()) return Keep(_at + 1);
    if (name == "script" || (name == "style" && !isEnd && HasEndlessSelector())) return SkipElement(name);

    size_t end = EndOfTag(nameEnd);
    bool isFlat = std::find(std::begin(Flat), std::end(Flat), name) != std::end(Flat);
    // With 100 tags open the next one is dropped and _left becomes 1. The following end tag is
    // then dropped too, and only the one after it lowers _depth to 99. The text between them
    // stays.
    bool isTooDeep = !isFlat && (isEnd ? _left > 0 : _depth >= DeepestTag);
    if (isTooDeep) {
      _left += isEnd ? -1 : 1;
      _at = end;
      return;
    }
    // Stray end tags must not take the depth below 0, or later tags could nest deeper than the
    // limit.
    if (!isFlat) _depth = std::max(0, _depth + (isEnd ? -1 : 1));
    Keep(end);
  }

  // The end may not stand inside quotes.
  size_t EndOfTag(size_t from) const {
    // Holds the quote that is open, or 0. In title="it's > that" neither the apostrophe nor the
    // '>' ends anything.
    char quote = 0;
    for (size_t i = from; i < _html.size(); i++) {
      char c = _html[i];
      if (quote ? c == quote : c == '"' || c == '\'') {
        quote = quote ? 0 : c;
      } else if (!quote && c == '>') {
        return i + 1;
      }
    }
    return _html.size();
  }

  // Of the element that begins here and holds no others.
  size_t EndOfText(std::string_view name) const {
    for (size_t end = _html.find("</", _at + 1); end != _html.npos; end = _html.find("</", end + 1)) {
      std::string found(_html.substr(end + 2, name.size()));
      std::transform(found.begin(), found.end(), found.begin(), Lower);
      if (found == name) return end;
    }
    return _html.size();
  }

  void SkipElement(std::string_view name) {
    size_t end = EndOfText(name);
    // Without an end tag the rest of the page is left out.
    _at = end >= _html.size() ? _html.size() : EndOfTag(end);
  }

  // Measures the pieces between braces, semicolons and commas. In "h1,h2{" they end at ',' and '{'
  // and count; a piece that ends at ';' or '}' is a declaration and may be long.
  bool HasEndlessSelector() const {
    std::string_view sheet = _html.substr(_at, EndOfText("style") - _at);
    for (size_t start = 0, end; (end = sheet.find_first_of("{};,", start)) != sheet.npos; start = end + 1) {
      bool isSelector = sheet[end] == '{' || sheet[end] == ',';
      if (isSelector && end - start > LongestSelector) return true;
    }
    return false;
  }

  std::string_view _html;
  size_t _at = 0;
  std::string _result;
  int _depth = 0;
  int _left = 0;  // tags left out that have not ended
};

}  // namespace

std::string TameHtml(std::string_view html) { return html.size() > LongestPage ? FailedPage : Taming(html).Tame(); }

}  // namespace engine::detail
