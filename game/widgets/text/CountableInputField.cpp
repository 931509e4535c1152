/*
 * The input part reports changes and the end of an edit, and this class passes both on after
 * bringing InputedText and the counter up to date. Only FinishEdit judges the text, by the refusal
 * list and then by the character data. Lengths that are computed here count UTF-16 units.
 */
#include "game/widgets/text/CountableInputField.h"

#include "engine/text/Utf16.h"
#include "game/core/CorvaneMasterTable.h"
#include "game/data/MasterManager.h"
#include "game/data/NgWordMaster.h"
#include "game/framework/Common.h"
#include "game/services/WebGlInputField.h"
#include "game/widgets/text/JisCodeData.h"
#include "game/widgets/text/LengthCountText.h"

void CountableInputField::Initialization() {
  if (Initialized) return;
  ComponentUiBase::Initialization();
  // Both parts must be ready before the count is read from one and written to the other.
  _webGlInput->Initialization();
  _countText->Initialization();
  _countText->SetCount(_webGlInput->CurrentTextLength);
  _webGlInput->OnEndEdit().Subscribe(*_webGlInput, [this](const std::string& text) { FinishEdit(text); });
  _webGlInput->OnChanged().Subscribe(*this, [this](const std::string& text) {
    _countText->SetCount(_webGlInput->CurrentTextLength);
    InputedText = text;
    _onValueChangedSubject.Next(text);
  });
}

void CountableInputField::FinishEdit(const std::string& text) {
  // Error and text are set before the subject speaks, so that a listener can read both from this
  // object.
  IsError = !IsSafeString(text);
  InputedText = text;
  _countText->SetCount(_webGlInput->CurrentTextLength);
  _webGlInput->SetDefaultValue(text);
  _onEndEditSubject.Next(text);
}

void CountableInputField::Show() {
  _countText->Show();
  ComponentUiBase::Show();
}

void CountableInputField::SetData(int characterLimit, int maxCount, bool isEmptyValidation) {
  _webGlInput->SetCharacterLimit(characterLimit);
  _countText->SetData(maxCount, isEmptyValidation);
  // Counted anew from the kept text, because the counter's limit may have changed without any
  // typing.
  _countText->SetCount(engine::Utf16Length(InputedText));
}

void CountableInputField::SetDefaultValue(const std::string& defaultValue) {
  _webGlInput->SetDefaultValue(defaultValue);
  _countText->SetCount(engine::Utf16Length(defaultValue));
  // No subject speaks here and IsError keeps the result of the last edit.
  InputedText = defaultValue;
}

void CountableInputField::SetPlaceHolderValue(const std::string& placeHolderValue) {
  _webGlInput->SetPlaceHolderValue(placeHolderValue);
}

void CountableInputField::SetEnabledWebGlInput(bool isEnabled) { _webGlInput->SetEnabled(isEnabled); }

bool CountableInputField::IsSafeString(const std::string& target) const {
  return !IsContainsNgWord(target) && IsUntilJisKanjiLevel4(target);
}

bool CountableInputField::IsContainsNgWord(const std::string& target) const {
  auto table = Common::Master().NgWord;
  if (!table) return false;  // before the login; the server judges in any case
  auto refuses = [&](const engine::Rec<NgWordMaster>& row) {
    // An empty keyword is found in every text and would refuse them all, so such rows are passed
    // over, as are rows whose level lacks "ng".
    bool isWord = row->Level().find("ng") != std::string::npos && !row->Keyword().empty();
    // A match anywhere in the text is enough, also in the middle of a longer word.
    return isWord && target.find(row->Keyword()) != std::string::npos;
  };
  auto rows = table->GetList();
  return std::any_of(rows.begin(), rows.end(), refuses);
}

bool CountableInputField::IsUntilJisKanjiLevel4(const std::string& target) const {
  // Each unit by itself: signs of two units, emoji among them, never pass.
  for (char16_t unit : engine::ToUtf16(target)) {
    // Space to tilde passes without the list. Control characters such as a line feed lie below it
    // and are looked up like the rest.
    if (unit >= u' ' && unit <= u'~') continue;
    std::string code = JisCodeData::CodeOf(engine::FromUtf16({&unit, 1}));
    // One character that is not listed refuses the whole text; an empty text never gets here and
    // passes.
    if (_jisData->CodeList.find(code) == std::string::npos) return false;
  }
  return true;
}

REGISTER(CountableInputField);
