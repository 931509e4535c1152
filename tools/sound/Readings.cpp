/*
 * Turns Japanese text into hiragana from left to right. The constructor fills a table of readings
 * and notes its longest key, which bounds the search in KanaOf. There the longest entry that fits
 * wins; what has none is repeated, spelled by sound or reported, depending on the sign.
 */
#include "tools/sound/Readings.h"

#include <algorithm>

#include "engine/files/Csv.h"
#include "engine/text/Utf16.h"

namespace content {
namespace {

constexpr char16_t Stretched = u'ー', Again = u'々';

// Both kana blocks have the same order, so one fixed distance leads from カ to か.
bool IsKatakana(char16_t sign) { return sign >= u'ァ' && sign <= u'ヶ'; }
char16_t Hiragana(char16_t sign) { return IsKatakana(sign) ? sign - (u'ァ' - u'ぁ') : sign; }

// Three short words are written otherwise than they sound.
char16_t SoundOf(std::u16string_view text, size_t place) {
  const char16_t sign = text[place], before = place > 0 ? text[place - 1] : 0,
                 after = place + 1 < text.size() ? text[place + 1] : 0;
  if (sign == u'を') return u'お';
  if ((sign != u'は' && sign != u'へ') || before == 0) return Hiragana(sign);
  // At the end of the text `after` is 0, which counts as no hiragana: the last sign of こんにちは
  // becomes わ by isBeforeName.
  const bool isAfterName = IsKanji(before) || IsKatakana(before) || before == Stretched || before == u'」',
             isBeforeName = IsHiragana(before) && !IsHiragana(after) && after != Stretched;
  if (sign == u'へ') return isAfterName || (isBeforeName && before != sign) ? u'え' : sign;  // unless one laughs
  const bool isAfterWord = std::u16string_view(u"れにでと").find(before) != text.npos;
  return isAfterName || isBeforeName || isAfterWord ? u'わ' : sign;
}

// Where it is plain to see: no hiragana, and the polite o belongs to what follows it.
bool IsFirstOfWord(std::u16string_view text, size_t place) {
  auto isName = [&](size_t at) { return at < text.size() && (IsKanji(text[at]) || IsKatakana(text[at])); };
  // In お茶 the word begins at お, so 茶 gets no mark of its own.
  const bool isPolite = place > 0 && text[place - 1] == u'お';
  return isName(place) ? !isPolite : text[place] == u'お' && isName(place + 1);
}

}  // namespace

bool IsKanji(char16_t sign) { return (sign >= 0x3400 && sign <= 0x9FFF) || sign == Again; }
bool IsHiragana(char16_t sign) { return sign >= u'ぁ' && sign <= u'ゖ'; }

Readings::Readings(std::string_view csv) {
  const auto rows = engine::ParseCsv(csv);
  // The first row holds the column titles. A later row with the same text replaces an earlier one.
  for (size_t i = 1; i < rows.size(); i++) {
    if (rows[i].size() < 2) continue;
    const std::u16string text = engine::ToUtf16(rows[i][0]), alone = engine::ToUtf16(rows[i][1]),
                         amongKanji = rows[i].size() > 2 ? engine::ToUtf16(rows[i][2]) : std::u16string();
    _readings[text] = {alone, amongKanji.empty() ? alone : amongKanji};
    _longest = std::max(_longest, text.size());
  }
}

std::u16string Readings::KanaOf(std::string_view utf8, std::u16string* unknown) const {
  const std::u16string text = engine::ToUtf16(utf8);
  const std::u16string_view view = text;
  // The reading found last in the table, which 々 repeats unchanged. Kana in between do not reset
  // it.
  std::u16string kana, last;  // reading
  for (size_t i = 0, length; i < text.size(); i += length) {
    const char16_t before = i > 0 ? text[i - 1] : 0;
    // At the start `before` is 0, so no mark opens the text. The check runs where a match begins,
    // never inside a matched word.
    if (IsHiragana(before) && IsFirstOfWord(text, i)) kana += u'|';
    auto found = _readings.end();
    // From long to short, so that a word wins over its first sign. Without a match the length ends
    // at 0 and must become 1, or the outer loop would stand still.
    for (length = std::min(_longest, text.size() - i); length > 0; length--) {
      if ((found = _readings.find(view.substr(i, length))) != _readings.end()) break;
    }
    length = std::max<size_t>(length, 1);
    if (found != _readings.end()) {
      // Words of several signs use their Alone reading even between kanji. As 々 counts as kanji, a
      // single sign before it is read as among them.
      const bool isAmongKanji = length == 1 && (IsKanji(before) || (i + 1 < text.size() && IsKanji(text[i + 1])));
      kana += last = isAmongKanji ? found->second.AmongKanji : found->second.Alone;
    } else if (text[i] == Again) {
      kana += last;
    } else if (!IsKanji(text[i])) {
      kana += SoundOf(text, i);
    } else if (unknown) {
      *unknown += text[i];
    }
  }
  return kana;
}

}  // namespace content
