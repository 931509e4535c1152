#include "tools/sound/Lines.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace content {
namespace {

// How somebody speaks; Voices.cpp has how she sounds.
struct Manner {
  double Pitch;  // in hertz, around which she speaks
  double Pace;   // seconds for a syllable
  double Range;  // 1 = her melody goes as far up and down as most people's
};

const Manner& MannerOf(Instrument speaker) {
  static constexpr auto manners = std::to_array<Manner>({
      {325, 0.112, 1.1},  // Iroha
      {255, 0.132, 0.9},  // Kaori
      {335, 0.121, 1.3},  // Seira
      {390, 0.110, 1.2},  // Kokoa
      {222, 0.125, 0.6},  // Akisa
      {285, 0.121, 0.7},  // Ao
      {345, 0.096, 1.2},  // Aka
      {275, 0.119, 1.3},  // Eriza
      {400, 0.103, 1.2},  // Riri
      {295, 0.101, 1.2},  // Hanabi
      {192, 0.137, 1.0},  // Marianne
      {300, 0.105, 0.8},  // Iko
      {510, 0.092, 1.3},  // the little spirits
      {350, 0.106, 1.5},  // Yoi
      {330, 0.130, 1.3},  // Mog
      {430, 0.128, 1.6},  // Lulune
      {310, 0.100, 0.5},  // Kumorin
      {205, 0.160, 1.2},  // Awawa
  });
  return manners[std::min(static_cast<size_t>(speaker) - static_cast<size_t>(Instrument::Iroha), manners.size() - 1)];
}

struct Mora {
  Syllable Said;
  bool IsFirstOfWord = false;
};

// What is said in one breath, and how.
struct Clause {
  std::vector<Mora> Morae;
  bool IsEnd = false;  // of a sentence
  bool IsQuestion = false, IsCry = false, IsTrailing = false, IsSung = false;
  bool IsLate = false;  // she was silent before it
};

// The signs from ぁ to ゖ: a consonant or a blank and a vowel. Small ones change the syllable before them, and っ shuts
// the mouth.
constexpr std::string_view Sounds =
    "+a a+i i+u u+e e+o o"
    "kagakigikugukegekogo"
    "sazasizisuzusezesozo"
    "tadatizi qtuzutedetodo"
    "naninuneno"
    "habapahibipifubupuhebepehobopo"
    "mamimumemo"
    "-aya-uyu-oyo"
    "rarirurero"
    "wawa i e o nbu+a+e";
static_assert(Sounds.size() == 2 * (u'ゖ' - u'ぁ' + 1));

void AddKana(char16_t sign, std::vector<Mora>& morae, bool isFirstOfWord) {
  const char consonant = Sounds[2 * (sign - u'ぁ')], vowel = Sounds[2 * (sign - u'ぁ') + 1];
  if ((consonant == '+' || consonant == '-') && !morae.empty() && morae.back().Said.Consonant) {
    Syllable& before = morae.back().Said;
    before.IsSoft = consonant == '-' || (before.IsSoft && before.Vowel == 'i');
    before.Vowel = vowel;
    if (vowel == 'i') before.IsSoft = false;  // as in party
    return;
  }
  if (sign == u'う' && !isFirstOfWord && !morae.empty() && morae.back().Said.Vowel == 'o') {
    morae.push_back({{0, 'o'}});  // which only makes it longer
    return;
  }
  const bool hasConsonant = std::isalpha(static_cast<unsigned char>(consonant));
  morae.push_back({{hasConsonant ? consonant : char{}, vowel, hasConsonant && vowel == 'i'}, isFirstOfWord});
}

// A clause ends at a sign of punctuation, and what else follows there also tells how it was meant.
std::vector<Clause> ClausesOf(std::u16string_view kana) {
  std::vector<Clause> clauses(1);
  bool isOpen = true, isFirstOfWord = true;
  for (const char16_t sign : kana) {
    const bool isLong = sign == u'ー', isLetter = IsHiragana(sign) || isLong;
    if (IsHiragana(sign) && !isOpen) clauses.emplace_back(), isOpen = isFirstOfWord = true;
    Clause& clause = clauses.back();
    if (isLetter && clause.Morae.empty()) clause = {.IsLate = clause.IsTrailing};
    if (isLong) {
      if (!clause.Morae.empty()) clause.Morae.push_back({{0, clause.Morae.back().Said.Vowel}});
    } else if (isLetter) {
      AddKana(sign, clause.Morae, isFirstOfWord);
    } else if (std::u16string_view(u"、。，．！？!?…―～〜♪ 　").find(sign) != kana.npos) {
      isOpen = clause.Morae.empty();
      clause.IsEnd |= sign != u'、' && sign != u' ' && sign != u'　';
      clause.IsQuestion |= sign == u'？' || sign == u'?';
      clause.IsCry |= sign == u'！' || sign == u'!';
      clause.IsTrailing |= sign == u'…' || sign == u'―';
      clause.IsSung |= sign == u'～' || sign == u'〜' || sign == u'♪';
    }
    isFirstOfWord = !isLetter;
  }
  if (clauses[0].Morae.empty()) clauses[0].Morae.push_back({{0, 'n'}, true});  // a hum, where there are no words
  return clauses;
}

// Between two sounds without voice, an i or u is only whispered, as in suki and desu.
void Whisper(std::vector<Mora>& morae) {
  auto isMute = [](const Mora& mora) {
    return mora.Said.Consonant && std::string_view("kstph").find(mora.Said.Consonant) != std::string_view::npos;
  };
  for (size_t i = 1; i < morae.size(); i++) {
    Syllable& said = morae[i].Said;
    if ((said.Vowel != 'i' && said.Vowel != 'u') || !isMute(morae[i]) || morae[i - 1].Said.IsWhispered) continue;
    const bool isLast = i + 1 == morae.size();
    said.IsWhispered = isLast ? said.Consonant == 's' && said.Vowel == 'u' : isMute(morae[i + 1]);
  }
}

// Says one clause after the other.
class Recital {
public:
  explicit Recital(Instrument speaker) : _manner(MannerOf(speaker)) { _next.Player = speaker; }

  Tune Say(std::vector<Clause> clauses) {
    for (Clause& clause : clauses) Say(clause);
    _tune.Length = _next.Start;
    _tune.IsVoice = true;
    _tune.Space = 0.03;
    _tune.Level = clauses[0].IsTrailing || clauses[0].IsCry ? -14 : -15;
    return std::move(_tune);
  }

private:
  void Say(Clause& clause) {
    if (!clause.IsQuestion) Whisper(clause.Morae);
    const bool isSlow = clause.IsTrailing || clause.IsLate;
    const double pace = _manner.Pace * (clause.IsCry ? 0.94 : isSlow ? 1.2 : 1);
    const double top = clause.IsCry ? 2.5 : isSlow ? -1.5 : 0;  // half tones
    _next.Volume = clause.IsCry ? 0.85 : clause.IsTrailing ? 0.75 : 0.7;
    _next.IsTied = false;
    double height = 0, fall = 0;  // half tones
    for (size_t i = 0; i < clause.Morae.size(); i++) {
      const Mora& mora = clause.Morae[i];
      const bool isLast = i + 1 == clause.Morae.size();
      // A word begins low and goes on high, each a little lower than the one before.
      if (mora.IsFirstOfWord) fall += i > 0 ? 0.8 : 0;
      height = mora.IsFirstOfWord && !isLast ? -1.5 : 1.5;
      fall += 0.15;
      if (isLast && clause.IsEnd && !clause.IsQuestion && !clause.IsSung) height = -1.5;
      double length = mora.Said.IsWhispered ? 0.8 : 1;
      if (isLast) length = clause.IsEnd && !clause.IsTrailing && !clause.IsSung ? 1.5 : 1.3;
      Add(mora.Said, top + height - fall, length * pace);
    }
    // The last vowel goes on: up in a question, down with the eyelids, or as in a song.
    const Syllable last{0, clause.Morae.back().Said.Vowel};
    if (clause.IsQuestion) {
      Add(last, top + 6, 1.2 * pace);
    } else if (clause.IsTrailing || clause.IsSung) {
      Add(last, top + (clause.IsSung ? 2 : -3.5), 1.8 * pace);
    }
    _next.Start += clause.IsEnd ? 0.14 : 0.07;
  }

  void Add(const Syllable& said, double height, double length) {
    _next.Said = said;
    _next.Frequency = _manner.Pitch * std::pow(2, _manner.Range * height / 12);
    _next.Length = length;
    _next.Chance += 2654435761;
    _tune.Notes.push_back(_next);
    _next.Start += length;
    _next.IsTied = true;
  }

  const Manner& _manner;
  Tune _tune;
  Note _next;
};

}  // namespace

Tune SayLine(Instrument speaker, std::string_view text, const Readings& readings) {
  return Recital(speaker).Say(ClausesOf(readings.KanaOf(text)));
}

}  // namespace content
