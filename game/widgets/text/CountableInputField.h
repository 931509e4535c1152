#pragma once
#include "game/framework/component/ComponentUiBase.h"
#include "game/widgets/fwd.h"

class WebGlInputField;

// A text field that counts what is typed and judges it when the edit ends: words of the refusal list and characters
// that not every device can show are errors. The screen decides what comes of them.
class CountableInputField : public ComponentUiBase {
public:
  std::string InputedText;
  bool IsError = false;  // of the last edit that ended

  using ComponentUiBase::Show;
  void Initialization() override;
  void Show() override;

  // The first limit is that of the field, the second that of the counter.
  void SetData(int characterLimit, int maxCount, bool isEmptyValidation);
  void SetDefaultValue(const std::string& defaultValue);
  void SetPlaceHolderValue(const std::string& placeHolderValue);
  void SetEnabledWebGlInput(bool isEnabled);

  engine::Stream<std::string> OnValueChangedAsObservable() const { return _onValueChangedSubject; }
  engine::Stream<std::string> OnEndEditAsObservable() const { return _onEndEditSubject; }

  bool IsSafeString(const std::string& target) const;
  bool IsContainsNgWord(const std::string& target) const;
  // Printable ASCII, and what the character data list.
  bool IsUntilJisKanjiLevel4(const std::string& target) const;

private:
  void FinishEdit(const std::string& text);

  engine::Ref<WebGlInputField> _webGlInput;
  engine::Ref<LengthCountText> _countText;
  engine::Ref<JisCodeData> _jisData;
  engine::Subject<std::string> _onValueChangedSubject;
  engine::Subject<std::string> _onEndEditSubject;
  FIELDS_ON(ComponentUiBase, _webGlInput, _countText, _jisData)
};
