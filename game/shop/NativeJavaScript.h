#pragma once
#include <string>

#include "engine/files/OpenUrl.h"
#include "game/net/records/Login.h"

// The script of the page around the game. This build runs in no page: only a window can be opened.
namespace NativeJavaScript {

inline void Load(const std::string& /*url*/, const std::string& /*id*/) {}
inline void Execute(const std::string& /*id*/, const std::string& /*function*/, const std::string& /*parameterJson*/,
                    const std::string& /*callbackObjectName*/) {}
inline void Execute(const std::string& id, const std::string& function, const std::string& parameterJson,
                    const engine::SceneObject& callbackObject) {
  Execute(id, function, parameterJson, callbackObject.Name());
}
inline LumiveilResponse GetLumiveil() { return {}; }
inline void Reload() {}
inline void Href(const std::string& /*url*/) {}
inline void SetTabVisibilityEventListener() {}
inline bool IsLoading() { return false; }
inline void OpenWindow(const std::string& url) { engine::OpenUrl(url); }

}  // namespace NativeJavaScript
