#include "engine/text/LineBreak.h"

#include <algorithm>
#include <string>
#include <string_view>

namespace engine::detail {

namespace {

constexpr std::u32string_view NeverFirst =
    U"、。，．・：；？！‼⁇⁈⁉）］｝〉》」』】〕〟’”»〙〗ーヽヾゝゞ々〻゛゜〜～゠‐–％℃°′″"
    U"ぁぃぅぇぉっゃゅょゎゕゖァィゥェォッャュョヮヵヶㇰㇱㇲㇳㇴㇵㇶㇷㇸㇹㇺㇻㇼㇽㇾㇿ"
    U"｡､｣･ｧｨｩｪｫｬｭｮｯｰﾞﾟ,.!?)]}:;%";
constexpr std::u32string_view NeverLast = U"（［｛〈《「『【〔〝‘“«〘〖｢￥＄￡＃＠([{$£¥";
constexpr std::u32string_view Inseparable = U"…‥—―";

// Letters, digits and signs of scripts that put blanks between their words, with the apostrophe.
bool IsOfWord(char32_t c) { return (c > U' ' && c < 0x2000 && !(c >= 0x1100 && c < 0x1200)) || c == U'’'; }

// What belongs to the character before it: accents, joiners, variation selectors.
bool IsAttached(char32_t c) {
  return (c >= 0x300 && c < 0x370) || c == 0x3099 || c == 0x309A || (c >= 0x200B && c < 0x2010) || c == 0x2060 ||
         (c >= 0xFE00 && c < 0xFE10) || (c >= 0x1F3FB && c < 0x1F400) || (c >= 0xE0100 && c < 0xE01F0);
}

// The lists are in reading order, which people can check; the program looks into sorted ones.
class CharacterSet {
public:
  explicit CharacterSet(std::u32string_view characters) : _sorted(characters) {
    std::sort(_sorted.begin(), _sorted.end());
  }
  bool Has(char32_t c) const { return std::binary_search(_sorted.begin(), _sorted.end(), c); }

private:
  std::u32string _sorted;
};

}  // namespace

bool IsBlank(char32_t c) { return c == U' ' || c == U'\t' || c == 0x3000; }

bool CanBreakBetween(char32_t before, char32_t after) {
  static const CharacterSet neverFirst(NeverFirst), neverLast(NeverLast);
  if (IsBlank(after) || IsAttached(after) || before == 0x2060) return false;
  if (IsOfWord(before) && IsOfWord(after)) return false;
  if (neverFirst.Has(after)) return false;
  if (IsBlank(before)) return true;
  if (neverLast.Has(before)) return false;
  return before != after || Inseparable.find(before) == Inseparable.npos;
}

}  // namespace engine::detail
