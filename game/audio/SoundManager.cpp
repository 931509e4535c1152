#include "game/audio/SoundManager.h"

#include "game/core/LogUtility.h"

namespace Corvane::Framework {

REGISTER(SoundManager);

void SoundManager::OnCreate() {
  CorvaneSingletonBehaviour::OnCreate();
  Initialization();
}

void SoundManager::OnInitialization() {
  LogUtility::Log("stand-in: there is no sound yet");
  SetIsReady(true);
}

void SoundManager::PlayBgm(const std::string& resourceName) { LogUtility::Log("music " + resourceName); }
void SoundManager::PlaySe(const std::string& resource, bool) { LogUtility::Log("sound effect " + resource); }
void SoundManager::PlayVoice(const std::string& location) { LogUtility::Log("voice " + location); }

}  // namespace Corvane::Framework
