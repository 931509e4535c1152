/*
 * Prepares the title window and plays a looped movie on it. The tasks set up the movie manager,
 * the popups and the linkage screen, and SetMovie stands last. The window reports ready only from
 * the outcome of the movie, and both outcomes lower the screen mask, so a missing video does not
 * keep the player out.
 */
#include "game/boot/TitleWindow.h"

#include "game/audio/MovieManager.h"
#include "game/audio/SoundManager.h"
#include "game/boot/DeviceIdUtility.h"
#include "game/boot/PushNotificationUtility.h"
#include "game/boot/TitlePopupScreen.h"
#include "game/boot/TitleScreen.h"
#include "game/boot/linkage/DataLinkagePopupScreen.h"
#include "game/core/LogUtility.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/framework/window/MainCanvas.h"
#include "game/widgets/fit/FollowScreen.h"

REGISTER(TitleWindow);

void TitleWindow::OnInitialization() {
  PushNotificationUtility::RegisterForNotifications();
  Common::Sound().SetUseStreamingAssets(true);
  AddTaskList({{*this, [] { Common::Movie().Initialization(); }},
               {*this, [this] { GetScreen<TitlePopupScreen>()->Initialization(); }},
               {*this, [this] { GetScreen<DataLinkagePopupScreen>(); }},
               {*this, [this] { SetMovie(); }}});
  DeviceIdUtility::GetId();
}

void TitleWindow::OnShow() { TitleScreen()->Show(); }
engine::Ref<::TitleScreen> TitleWindow::TitleScreen() { return GetScreen<::TitleScreen>(); }

void TitleWindow::SetMovie() {
  MovieManager& movie = Common::Movie();
  movie.PreloadLocalMovie("opanime_short.mp4");
  FollowScreen(*this, [this, movie = engine::Ref(&movie)] {
    if (!movie) return;  // the game is returning to the title
    engine::Rect canvas = RootCanvas->RectTransform()->Rect();
    constexpr float zoom = 0.4f;
    constexpr engine::Vec2 picture{1130, 640};  // without the columns at its rim, which may be blank
    // It fills tall and wide windows, too.
    float largest = std::min(picture.x, picture.y * canvas.Width / canvas.Height) / (2 * zoom);
    // On a 720 by 1280 canvas the height sets the limit: 640 * 720 / 1280 = 360, and 360 / 0.8 =
    // 450, less than the canvas width of 720. At 2400 by 1080 the picture's width does: 1130 / 0.8
    // = 1412.5.
    float width = std::min(canvas.Width, largest);
    movie->SetScreenWidthAndCameraDistance(width, zoom);
  });
  auto started = [this] {
    TitleScreen()->ScreenMask()->SetActive(false);
    Common::Sound().PlayBgm(Common::Data().IsAdult ? "sound_bgm_top_01_r" : "sound_bgm_top_01_not_r");
    SetIsReady(true);
  };
  // The title works without its movie, but this path starts no music.
  auto failed = [this](std::exception_ptr) {
    LogUtility::LogError("missing a video file");
    TitleScreen()->ScreenMask()->SetActive(false);
    SetIsReady(true);
    Common::Movie().Hide();
  };
  // The movie is muted, as the sound of the title is the music that the started handler plays.
  movie.SetActiveNextButton(false).SetLoop(true).SetVolume(0).Play().Subscribe(*this, started, failed);
}
