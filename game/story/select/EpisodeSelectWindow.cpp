/*
 * Routes a transition code to the category screen or to the list screen, and leads back step by
 * step. A code is parsed, its group and kind are stored in the window's data, and then the list
 * screen is loaded, which reads them from there. A code that reports a reading sends the report
 * before that screen can ask for its lists.
 */
#include "game/story/select/EpisodeSelectWindow.h"

#include "game/audio/SoundManager.h"
#include "game/audio/SoundMaster.h"
#include "game/core/define/Name.h"
#include "game/core/define/Path.h"
#include "game/data/MasterManager.h"
#include "game/framework/Common.h"
#include "game/framework/edge/EdgeWindow.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/WindowManager.h"
#include "game/story/select/EpisodeSelectCode.h"
#include "game/story/select/EpisodeSelectController.h"
#include "game/story/select/EpisodeSelectData.h"
#include "game/story/select/EpisodeSelectScreen.h"

REGISTER(EpisodeSelectWindow);

void EpisodeSelectWindow::OnInitialization() {
  // Without the sound master the music is left as it is, and the window opens all the same.
  if (engine::Ref<SoundMaster> music = Common::Master().Sound()) {
    Common::Sound().PlayBgm(music->GetResourceName(Define::Name::Bgm::Global));
  }
  SetReturn();
}

void EpisodeSelectWindow::OnShow() {
  // A list that was opened by a code has set its own title before the window is shown.
  if (CurrentScreenName() != SecondScreenName) ShowCategoryEdge();
  Common::MainCanvas().Edge()->SetMenu(true).Show();
}

// Also undoes what the list screen did to the shared edge: it brings the information button back
// and empties the header. It is static, so the first screen can call it without its window.
void EpisodeSelectWindow::ShowCategoryEdge() {
  Common::MainCanvas()
      .Edge()
      ->SetTitle("ストーリー")
      .SetInformationButton(Define::GuidePass::Episode)
      .ShowInformationButton()
      .SetHeader({})
      .Show();
}

void EpisodeSelectWindow::SetTransitionCode(const std::optional<TransitionCode>& code) {
  _screens.SetTransition();
  // A bare "episode" has no parts and leads to the categories.
  if (!code || code->Params.empty()) return _screens.AddScreens({FirstScreenName});
  EpisodeSelectCode place = EpisodeSelectCode::Parse(code->Params);
  // Without a group the old value is left, which is normally empty because Preselect uses it up;
  // the panel then takes its default.
  if (place.GroupId) EpisodeSelectData()->SelectedGroupId = *place.GroupId;
  // Before the screen asks for its lists, which then know of it.
  if (place.IsReadReport) EpisodeSelectController()->ReadEpisode({place.StoryKind, *place.GroupId, place.EpisodeId});
  // Must be set before the screen loads, since its OnShow picks the panel by this kind.
  EpisodeSelectData()->SelectedStoryKind = place.StoryKind;
  LoadSecondScreen();
}

void EpisodeSelectWindow::Return() {
  _screens.SetReturnTransition();
  // From a list this leads to the categories, and only from the categories to the home window.
  if (CurrentScreenName() != FirstScreenName) return LoadFirstScreen();
  Common::Window()
      .SetTransition(Define::Transition::VerticalOut, Define::Transition::VerticalIn)
      .Transit(TransitionCode(Define::TransitionCode::Root::Home));
}

// The leading :: is needed, because inside this class the plain name means the method.
engine::Ref<EpisodeSelectData> EpisodeSelectWindow::EpisodeSelectData() { return GetData<::EpisodeSelectData>(); }

engine::Ref<EpisodeSelectController> EpisodeSelectWindow::EpisodeSelectController() {
  return GetController<::EpisodeSelectController>();
}

engine::Ref<EpisodeSelectScreen> EpisodeSelectWindow::EpisodeSelectScreen() {
  return GetScreen<::EpisodeSelectScreen>(SecondScreenName);
}
