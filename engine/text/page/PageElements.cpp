#include "engine/text/page/PageElements.h"

#include <litehtml/el_div.h>
#include <litehtml/el_para.h>
#include <litehtml/el_td.h>

#include <algorithm>

namespace engine::detail {

namespace {

constexpr int MostSpanned = 100;
constexpr size_t StepsOfPlacing = 3;  // it takes that many times as long as to try a selector

// The library has classes of its own for these. Nothing can nest deeply by them alone.
constexpr std::string_view Special[] = {"a",    "base", "body",   "br",    "font",  "head",  "html", "img",
                                        "link", "li",   "script", "style", "table", "title", "tr"};

// Tells how often it is placed and compared.
template <class Tag>
class Counted : public Tag {
public:
  Counted(const litehtml::document::ptr& document, PageWork& work) : Tag(document), _work(work) {}

  int render(int x, int y, int width, bool isSecond) override {
    _work.Add(StepsOfPlacing * (1 + this->get_children_count()));
    return Tag::render(x, y, width, isSecond);
  }
  using Tag::select;
  int select(const litehtml::css_selector& selector, bool withPseudo) override {
    _work.Add(1 + this->m_class_values.size());
    return Tag::select(selector, withPseudo);
  }

private:
  PageWork& _work;
};

// A table keeps a record for each column that one of its cells claims, and writes before them for a negative count.
class Cell : public litehtml::el_td {
public:
  using el_td::el_td;
  void set_attr(const char* name, const char* value) override {
    bool isSpan = std::string_view(name).ends_with("span");
    int count = std::atoi(value);
    el_td::set_attr(name, isSpan && (count < 1 || count > MostSpanned) ? "1" : value);
  }
};

}  // namespace

litehtml::element::ptr MakePageElement(std::string_view tag, const litehtml::document::ptr& document, PageWork& work) {
  if (tag == "td" || tag == "th") return std::make_shared<Counted<Cell>>(document, work);
  if (tag == "p") return std::make_shared<Counted<litehtml::el_para>>(document, work);
  if (tag == "div") return std::make_shared<Counted<litehtml::el_div>>(document, work);
  if (std::ranges::count(Special, tag) > 0) return nullptr;
  return std::make_shared<Counted<litehtml::html_tag>>(document, work);
}

}  // namespace engine::detail
