/*
 * Gives compile-time names to the string keys under which screens look up their texts, grouped by
 * feature and then by popup or subject. The constants hold keys, not the words a player reads, so
 * a value has to go through a table lookup before it is shown. The compiler checks the constant's
 * name but not the key inside it, so a changed value still builds and simply no longer matches its
 * row. Several constants in different groups hold the same key and therefore share one text.
 */
#pragma once

// Keys of the text tables that the server delivers (Define::Name::Master names the tables). Error keys go to the error
// popup, which reads the table "error".
namespace Define {

namespace Card::TextKey {

namespace Arousal {
// Prompts and errors are numbered in two separate series, so Popup_Arousal_1 and
// Popup_Arousal_Error_1 are different rows. The number says nothing about the meaning; only the
// constant's name does.
inline constexpr const char* MaterialOver = "Popup_Arousal_1";
inline constexpr const char* ConfirmWithCard = "Popup_Arousal_2";
inline constexpr const char* ConfirmWithItem = "Popup_Arousal_3";
inline constexpr const char* MaxArousalError = "Popup_Arousal_Error_1";
inline constexpr const char* NoMaterialError = "Popup_Arousal_Error_2";
inline constexpr const char* NoSelectedItemError = "Popup_Arousal_Error_3";
// This and the next three are about a card offered as material, each with its own reason, while
// MaxArousalError has a separate key. Swapping the two maximum errors would compile and show the
// wrong text.
inline constexpr const char* MaterialCardMaxArousalError = "Popup_Arousal_Error_4";
inline constexpr const char* MaterialCardProtectedError = "Popup_Arousal_Error_5";
inline constexpr const char* MaterialCardInUnitError = "Popup_Arousal_Error_6";
inline constexpr const char* MaterialCardFavoriteError = "Popup_Arousal_Error_7";
}  // namespace Arousal

namespace CardLevelUp {
inline constexpr const char* Confirm = "Popup_CardLevelUp_1";
// These error keys say Enhancement and not CardLevelUp, because the same two rows also serve
// SkillLevelUp. A new wording in the table changes both features at once.
inline constexpr const char* NoSelectedItemError = "Popup_Enhancement_Error_1";
inline constexpr const char* EnhanceMaxLevelError = "Popup_Enhancement_Error_2";
}  // namespace CardLevelUp

namespace SkillLevelUp {
inline constexpr const char* Confirm = "Popup_SkillLevelUp_1";
// Same keys as in CardLevelUp; only the confirmation above differs. To give skills their own error
// text, add a new row and change the value here, leaving the card's constant alone.
inline constexpr const char* NoSelectedItemError = "Popup_Enhancement_Error_1";
inline constexpr const char* EnhanceMaxLevelError = "Popup_Enhancement_Error_2";
}  // namespace SkillLevelUp

}  // namespace Card::TextKey

namespace Deck::TextKey {
// MyProfile and Team declare this same key, so the three features show one text for an input that
// is too long. The wording in the table has to fit all of them.
inline constexpr const char* EditInputLengthOver = "EditInputLengthOver";

namespace Popup {
inline constexpr const char* NameEdit = "Popup_DeckNameEdit_1";
inline constexpr const char* RemoveAllCard = "Popup_RemoveAllCard_1";
inline constexpr const char* RecommendDeck = "Popup_RecommendDeck_1";
inline constexpr const char* ReplaceCard = "Popup_ReplaceCard_1";
inline constexpr const char* CantEdit = "Popup_CantEdit_1";
inline constexpr const char* MainDuplicate = "Popup_MainDuplicate_1";
}  // namespace Popup
}  // namespace Deck::TextKey

namespace Episode::TextKey {
inline constexpr const char* ChapterReleaseCondition = "Popup_Chapter_1";
inline constexpr const char* KizunaReleaseCondition = "Popup_Kizuna_1";
// The Title keys are rows of their own beside the plain ones: a chapter has both Popup_Chapter_1
// and Popup_Title_Chapter_1. Editing one text leaves the other as it was.
inline constexpr const char* TitleChapterReleaseCondition = "Popup_Title_Chapter_1";
inline constexpr const char* TitleKizunaReleaseCondition1 = "Popup_Title_Kizuna_1";
inline constexpr const char* TitleKizunaReleaseCondition2 = "Popup_Title_Kizuna_2";
inline constexpr const char* TitleDressReleaseCondition = "Popup_Title_Dress_1";
}  // namespace Episode::TextKey

namespace Gift::TextKey {
inline constexpr const char* NonGiftRecord = "Non_Gift_Record";
inline constexpr const char* GiftCardExpired = "Gift_Card_Expired";
inline constexpr const char* GiftRuneExpired = "Gift_Rune_Expired";
// The expired point has two rows where the card and the rune have one each, so a change to its
// message may have to touch both.
inline constexpr const char* GiftCooperarionPointExpired1 = "Gift_Cooperarion_Point_Expired_1";
inline constexpr const char* GiftCooperarionPointExpired2 = "Gift_Cooperarion_Point_Expired_2";
}  // namespace Gift::TextKey

namespace MyProfile::TextKey {
inline constexpr const char* EditInputLengthOver = "EditInputLengthOver";
// Constant and key differ in wording here, so search the tables for EditUserNameInputZero, not for
// the constant's name.
inline constexpr const char* InputUserNameEmptyError = "EditUserNameInputZero";
inline constexpr const char* PopupNonAvailable = "Popup_Non_Available";
inline constexpr const char* PopupSelectNewUserIcon = "Popup_Select_New_User_Icon";
inline constexpr const char* ButtonSetFavoriteCardError1 = "Button_Set_Favorite_Card_Error_1";
inline constexpr const char* ButtonSetFavoriteCardError2 = "Button_Set_Favorite_Card_Error_2";
inline constexpr const char* ButtonSetFavoriteCardError3 = "Button_Set_Favorite_Card_Error_3";
inline constexpr const char* RemoveFavoriteCardError = "Button_Remove_Favorite_Card_Error";
inline constexpr const char* PopupFavoriteCardSettingTitle = "Popup_Favorite_Card_Setting_Title";
inline constexpr const char* AkaKeywordPopUpTitle1 = "Aka_Keyword_PopUp_Title_1";
inline constexpr const char* AkaKeywordPopUpTitle2 = "Aka_Keyword_PopUp_Title_2";
inline constexpr const char* AkaKeywordPopUpTitle3 = "Aka_Keyword_PopUp_Title_3";
}  // namespace MyProfile::TextKey

namespace Shop::TextKey {
inline constexpr const char* Buy = "Popup_Buy_1";
inline constexpr const char* Cancel = "Popup_Cancel_1";
inline constexpr const char* NotEnoughJewelError = "Popup_Not_Enough_Jewel";
inline constexpr const char* NotEnoughSabbathPError = "Popup_Not_Enough_Sabbath_P";
inline constexpr const char* NotEnoughBellError = "Popup_Not_Enough_Bell";
inline constexpr const char* BuyLimitByDay = "Popup_Buy_Limit_Day";
inline constexpr const char* BuyLimitByWeek = "Popup_Buy_Limit_Week";
inline constexpr const char* BuyLimitByMonth = "Popup_Buy_Limit_Month";
inline constexpr const char* BuyLimitByBuyUp = "Popup_Buy_Limit_Buy_Up";
inline constexpr const char* AlreadyPurchased = "Popup_Already_Purchased";
}  // namespace Shop::TextKey

namespace Team::TextKey {
inline constexpr const char* EditInputLengthOver = "EditInputLengthOver";
}  // namespace Team::TextKey

namespace Quest {
// Names the table itself, not a row in it. The keys for that table sit in the nested TextKey,
// which is why the order of the namespaces differs from the groups above.
inline constexpr const char* CsvId = "Quest";

namespace TextKey::QuestSelect {
inline constexpr const char* DifficultyAlert = "Popup_Difficulty_1";
}  // namespace TextKey::QuestSelect
}  // namespace Quest

namespace Retryer::TextKey {
inline constexpr const char* CanNotRetry = "Can_Not_Retry";
inline constexpr const char* Retryer_Tool_Tip_1 = "Retryer_Tool_Tip_1";
inline constexpr const char* Retryer_Tool_Tip_2 = "Retryer_Tool_Tip_2";
}  // namespace Retryer::TextKey

namespace Loading {
// A text of this table has to be fetched while it is still loaded, that is, before the release.
inline constexpr const char* CsvId = "Loading";  // released when the loading windows close

namespace TextKey::Update {
inline constexpr const char* Alert = "Alert";
}  // namespace TextKey::Update
}  // namespace Loading

}  // namespace Define
