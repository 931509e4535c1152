/*
 * Declares classes by name alone, so that headers can mention them in references and pointers
 * without including their definitions. Code that uses their members still needs the full header.
 */
#pragma once

// The classes of this folder; see game/framework/fwd.h.
namespace Corvane::Framework {

// It must be declared inside its namespace, as a global declaration would name a different class.
// The using line below then lets the others write it without the namespace.
class DelvoConnectionManager;

}  // namespace Corvane::Framework

using Corvane::Framework::DelvoConnectionManager;

class DataManager;
class DelvoSetupHelper;
class GameQualityTable;
class HomeMenuAlertPanel;
class HomeMenuPopup;
class LocalAssetLoader;
class MasterApi;
class MasterManager;
class MenuQualityPanel;
class MenuSoundPanel;
class NewFlagEntity;
class NgWordMaster;
class PlayerPrefsManager;
class PlayerStatusController;
class SettingApi;
class SettingController;
class SettingManager;
class UserDataHolder;
class UserEpisodeReleaseData;
class UserPvpStaminaData;
class UserQuestStaminaData;
class UserStaminaData;
