#pragma once
#include <map>
#include <string>
#include <string_view>

namespace content {

// How texts are read aloud: kana as they stand, each kanji in one usual way, with some words that would be wrong then.
class Readings {
public:
  // The columns are a sign or a word, its reading, and that of a sign that stands among other kanji, if it is another.
  explicit Readings(std::string_view csv);

  // In hiragana, with what is no letter left as it was and a "|" where a new word is plain to see. Katakana that
  // stretch a vowel stay. What has no reading is left out, and named in `unknown`.
  std::u16string KanaOf(std::string_view text, std::u16string* unknown = nullptr) const;

private:
  struct Reading {
    std::u16string Alone, AmongKanji;
  };
  std::map<std::u16string, Reading, std::less<>> _readings;
  size_t _longest = 1;  // signs
};

bool IsKanji(char16_t sign);
bool IsHiragana(char16_t sign);

}  // namespace content
