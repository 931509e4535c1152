/*
 * Shows the script's text: spoken lines, titles and narration. Execute logs lines and narration
 * even while skipping, then hands the display to a routine that drives the windows and waits for
 * the player. A spoken line also joins typewriting, voices and touch input, and one clean-up
 * undoes them all. Narration spans several commands: one opens its window, others fill it, one
 * closes it.
 */
#include "engine/text/Utf16.h"
#include "game/episode/commands/EpisodeCommand.h"
#include "game/episode/commands/FileParameters.h"
#include "game/episode/commands/LineVoices.h"
#include "game/episode/managers/MessageManager.h"
#include "game/episode/managers/ResourceManager.h"
#include "game/episode/managers/UiManager.h"
#include "game/episode/ui/UiDirectionWindow.h"
#include "game/episode/ui/UiMessageWindow.h"
#include "game/episode/ui/UiTitleWindow.h"
#include "game/framework/component/Hold.h"

namespace Corvane::EpisodeEngine {
namespace {

struct MessageCommand : EpisodeCommand {
  StringParameter Name = Optional("Name", "表示する名前");
  ColorParameter Color = Optional("Color", "ラベルの色(16進数カラーコード)", "#FFFFFF");
  StringParameter Text = Optional("Text", "表示するテキスト");
  StringListParameter Actor = Optional("Actor", "音声を再生する対象のID");
  SoundFileListParameter Voice = Optional("Voice", "再生する音声");
  BoolParameter Close = Optional("Close", "メッセージの終了時にウィンドウを閉じるかどうか", "false");

  void PreExecute() override {
    // Kept for Execute, which passes the same list to the log and to the routine.
    VoiceFiles = Voice.GetValue();
    for (const SoundFile& voice : VoiceFiles) Engine().Resource().RegisterVoiceSheet(voice.CueSheetName);
  }
  void Execute() override {
    std::string text = LinesOf(Text);
    Engine().AddMessageLog(text, Name.GetValue(), VoiceFiles);
    // The routine holds a reference to this command, so the command has to outlive it; the text is
    // passed by value and lives in the routine.
    if (!Engine().IsSkip) ExecutionRoutine = StartMessage(Engine(), *this, text);
  }
  static engine::Routine StartMessage(EpisodeEngine& episode, MessageCommand& line, std::string text) {
    MessageManager& messages = episode.Message();
    UiMessageWindow& window = episode.Ui().MessageWindow();
    // Constructing this already starts the delays, before the window opens.
    LineVoices voices(episode, line.VoiceFiles, line.Actor.GetValue());
    // A touch during typewriting completes the text at once.
    auto hurry = episode.Ui().TouchScreen().TouchStartOnce({messages, [&messages] { messages.CompleteMessage(); }});
    // Declared last and so destroyed first, while voices, hurry and the other things the lambda
    // refers to still exist. The clean-up belongs here rather than after the last wait, as the
    // routine may be ended in the middle of one.
    Hold speaking = episode.OnLeaving([&] {
      episode.Ui().TouchScreen().RemoveEvent(hurry);
      window.HideBreakIcon();
      messages.StopMessage();
      voices.Stop();
      if (line.Close.GetValue()) window.Close();
    });
    window.Open();
    messages.SetMessage(line.Name.GetValue(), line.Color.GetValue(UiNameWindow::DefaultNameColor), text);
    messages.PlayMessage();
    co_await messages.WaitForTypewriting();
    // From here a touch should end the message, not complete it. The clean-up removes the event
    // again for the case that typewriting was cut short.
    episode.Ui().TouchScreen().RemoveEvent(hurry);
    window.ShowBreakIcon();
    // Counts UTF-16 units, not bytes: three kana are 3, though they take 9 bytes in UTF-8. The
    // callback lets the wait take the voices into account.
    co_await messages.WaitForMessageEnd(engine::Utf16Length(text), [&voices] { return voices.IsFinished(); });
  }

  std::vector<SoundFile> VoiceFiles;
};

struct TitleCommand : EpisodeCommand {
  StringParameter Episode = Required("Episode", "エピソード名");
  StringParameter Title = Required("Title", "タイトル");

  void Execute() override {
    if (!Engine().IsSkip) ExecutionRoutine = ShowTitle(Engine(), Episode.GetValue(), LinesOf(Title));
  }
  // Takes its strings by value, since a routine goes on after Execute has returned and its
  // temporaries are gone.
  static engine::Routine ShowTitle(EpisodeEngine& episode, std::string name, std::string title) {
    UiTitleWindow& window = episode.Ui().TitleWindow();
    // The buttons are hidden for as long as the title is up and come back after the window closes.
    episode.HideButtonGroup();
    episode.Ui().MessageWindow().SetActive(false);
    window.SetTitle(name, title);
    window.Open();
    co_await window.WaitForComplete();
    window.Close();
    episode.ShowButtonGroup();
  }
};

struct DirectionCommand : EpisodeCommand {
  StringParameter Text = Required("Text", "表示するテキスト");
  FloatParameter Duration = Optional("Duration", "各行のアニメーションする時間(秒)", "0.3");
  FloatParameter Interval = Optional("Interval", "各行の表示間隔(秒)", "0.5");

  void Execute() override {
    std::string text = LinesOf(Text);
    Engine().AddDirectionLog(text);
    if (Engine().IsSkip) return;
    // Has to come before Narrate, whose SetText is given no text of its own.
    Engine().Ui().DirectionWindow().Initialize(text, Duration.GetValue(0.3f), Interval.GetValue(0.5f));
    ExecutionRoutine = Narrate(Engine(), engine::Utf16Length(text));
  }
  static engine::Routine Narrate(EpisodeEngine& episode, int textLength) {
    UiDirectionWindow& window = episode.Ui().DirectionWindow();
    window.SetText();
    co_await window.WaitForComplete();
    window.ShowBreakIcon();
    co_await episode.Message().WaitForMessageEnd(textLength);
    // Ends this command's part only; the window stays for the next narration until directionclose.
    window.OneCommandEnd();
  }
};

struct DirectionOpenCommand : EpisodeCommand {
  // Also while skipping, so that the window is open if the skip ends within the narration.
  void Execute() override { Engine().Ui().DirectionWindow().Open(); }
};

struct DirectionCloseCommand : EpisodeCommand {
  void Execute() override {
    // Runs while skipping too and ends the narration in the engine before its window closes.
    Engine().DirectionEnd();
    Engine().Ui().DirectionWindow().Close();
  }
};

const EpisodeCommands messageCommands({
    CommandInfo::Of<DirectionCloseCommand>("message", "directionclose", "ト書きを閉じる"),
    CommandInfo::Of<DirectionCommand>("message", "direction", "ト書きの表示"),
    CommandInfo::Of<DirectionOpenCommand>("message", "directionopen", "ト書きを開く"),
    CommandInfo::Of<MessageCommand>("message", "message", "メッセージの表示"),
    CommandInfo::Of<TitleCommand>("message", "title", "タイトルの表示"),
});

}  // namespace

}  // namespace Corvane::EpisodeEngine
