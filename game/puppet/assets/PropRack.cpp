/*
 * Serves props from one shared cache, as templates to load or as copies to keep, and lists a
 * request for each preset name.
 */
#include "game/puppet/assets/PropRack.h"

#include "engine/object/Clone.h"
#include "game/puppet/model/parts/PropSet.h"

namespace Corvane::Core3d {

void PropRack::LoadPropFromWebRequest(const std::string& fileName, const std::string& assetName,
                                      LoadCallback<PropSet> action) {
  _prop.Request(fileName, assetName, std::move(action));
}

void PropRack::CreateProp(engine::Component& host, const std::string& propName,
                          engine::CallbackOf<engine::Ref<PropSet>> callback) {
  // Answers at once, without a request, when the presets do not hold the name.
  if (!PickUpProp(propName).Has()) return callback({});
  auto copy = [callback](const std::string&, const engine::Ref<PropSet>& source) {
    // The source stays in the cache for others, so a copy is handed out.
    callback(source ? engine::Clone(source) : engine::Ref<PropSet>());
  };
  LoadPropFromWebRequest(propName, propName, {host, copy});
}

std::vector<PropRack::Batch> PropRack::ListRequests() { return {Batch{"-prop :"}.Add(_prop, NamesOf(Prop()))}; }

}  // namespace Corvane::Core3d
