/*
 * Runs the two review questions as a routine and reports one of three endings to the server.
 * ShowAppInReview uses up CanReview and starts the routine on the main canvas. The first answer
 * picks the second question, and the second decides whether a page is opened.
 */
#include "game/boot/ReviewManager.h"

#include "engine/app/App.h"
#include "game/boot/ContactUrl.h"
#include "game/boot/ReviewGuidanceApi.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/framework/window/MainCanvas.h"
#include "game/net/records/Account.h"
#include "game/services/ExternalPage.h"

namespace {

// The wording and width of one question. Header comes last because it has a default, which
// OpinionQuestion uses.
struct ReviewQuestion {
  const char* Text;
  float Width;
  const char *Yes, *No;
  const char* Header = MessagePopUp::DefaultHeaderText;
};

constexpr const char* ReviewHeader = "ルミヴェル運営より";
constexpr ReviewQuestion FunQuestion{
    "ルミヴェルをプレイしていただきありがとうございます。\nゲームはお楽しみいただけていますでしょうか？", 560, "はい",
    "いいえ", ReviewHeader};
constexpr ReviewQuestion StoreQuestion{
    "お楽しみいただきありがとうございます。\nよろしければレビューにご協力お願いいたします。\n\n", 600,
    "<size=20>レビューする</size>", "<size=20>レビューしない</size>", ReviewHeader};
constexpr ReviewQuestion OpinionQuestion{
    "今後もお客様に楽しんでいただけますよう努めてまいります。\n引き続きルミヴェルを宜しくお願いいたします。\n\n"
    "よろしければご意見・ご要望等いただけますと幸いです。\n下記ご意見BOXより入力をお願いいたします。\n\n"
    "<size=15>ご意見BOXにご記入いただく際には以下の情報を自動的に取得させていただきます。\n"
    "・「ユーザーID」、「アプリバージョン」、「ご利用機種のOSバージョン」、「ご利用機種名」\n"
    "・いただいたご連絡には返答をおこなっておりません。あらかじめご了承ください。</size>",
    700, "ご意見BOX", "閉じる"};
constexpr const char* ReviewThanks = "レビューありがとうございました。\n今後ともルミヴェルをよろしくお願いいたします。";

ReviewManager instance;
const engine::App::OnShutdown resetReview([] { instance = {}; });

// The close button is hidden, so the player has to choose one of the two buttons. The awaited
// answer is true for the Yes text.
PopUpAnswer AskPlayer(const ReviewQuestion& question) {
  SelectPopUp& popUp = Common::PopUp().Select(question.Text).SetWidth(question.Width).SetHeader(question.Header);
  return popUp.SetConfirmButtonText(question.Yes).SetNegativeButtonText(question.No).HideCloseButton().Ask();
}

engine::Routine AskForReview(MainCanvas&) {
  using enum CorvaneServer::ReviewGuidanceAnswerKind;
  // Both holds last across the two popups, so that the background stays as it is in the gap
  // between them. A hold that isn't released by hand ends with the routine.
  Hold background = Common::PopUp().HoldBackground();
  Hold dark = Common::PopUp().HoldDark();
  bool isFun = co_await AskPlayer(FunQuestion);
  co_await engine::NextFrame();
  // One flag serves both questions: it means a review after a yes, and an opinion after a no.
  bool agrees = co_await AskPlayer(isFun ? StoreQuestion : OpinionQuestion);
  dark.Release();
  if (!isFun) {
    // The ending is NotFun whether or not the opinion page is opened.
    instance.Answer(NotFun);
    if (agrees) ExternalPage::Open(ContactUrl(Define::Contact::ContactTypeKind::Opinion).GetUrlWithParameters());
  } else if (!agrees || !ExternalPage::Open(Define::AppReview::ReviewUrl())) {
    instance.Answer(FunButNotReview);
  } else {
    background.Release();  // a browser on another screen may leave the game its focus
    // The thanks wait until the game has the focus, so they aren't shown behind the store page.
    co_await Common::Data().IsFocusOnApplication.Changes().Where([](bool hasFocus) { return hasFocus; });
    Common::PopUp().Info(ReviewThanks).SetHeader(ReviewHeader).HideCloseButton().Show();
    instance.Answer(FunAndReview);
  }
}

}  // namespace

ReviewManager& ReviewManager::Instance() { return instance; }

bool ReviewManager::ShowAppInReview() {
  // Reads and clears the flag in one step, so a second call returns false until CanReview is set
  // again.
  if (!std::exchange(CanReview, false)) return false;
  engine::Start(Common::MainCanvas(), AskForReview(Common::MainCanvas()));
  return true;
}

void ReviewManager::Answer(CorvaneServer::ReviewGuidanceAnswerKind kind) { ReviewGuidanceApi().Answer({kind}); }
