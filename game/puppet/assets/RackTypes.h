/*
 * Declares the racks, presets and bundle contents by name alone and defines the callback shapes
 * that pass between them, so that headers can refer to one another without including full
 * definitions. The using declarations at the end lift the racks, the presets, ErrorCallback and
 * Reference into the global namespace. LoadCallback, ProgressCallback, RackCache, Validator,
 * DelvoObserver and the bundle contents stay inside Core3d and need its prefix elsewhere.
 */
#pragma once
#include <string>

#include "engine/stream/Stream.h"
#include "game/puppet/assets/fwd.h"

// The names of racks and presets, and the handlers that all of them take.
namespace Corvane::Core3d {

// The text is empty after a success.
using ErrorCallback = engine::CallbackOf<const std::string&>;
// The error text comes first, then the asset. An empty text does not prove that there is an asset:
// FetchForRack passes an empty text with none for a missing local file, so receivers have to test
// both.
template <class T>
using LoadCallback = engine::CallbackOf<const std::string&, engine::Ref<T>>;
// Done, total.
using ProgressCallback = engine::CallbackOf<int, int>;

// These suffice for references and pointers; code that calls a member or derives from one has to
// include its own header.
class CharacterSetData;
class CharacterSetRack;
class CostumeData;
class CostumeRack;
class DelvoObserver;
class FacialExpressionsData;
class FacialExpressionsRack;
class HairData;
class HairRack;
class HandData;
class HandRack;
class HeadData;
class HeadRack;
class LookAtData;
class LookAtRack;
class MaterialRack;
class MotionData;
class MotionRack;
class OneSkinData;
class OneSkinRack;
class PropData;
class PropRack;
class ProportionData;
class ProportionRack;
class RackCache;
class Reference;
class Validator;
class WeaponRack;
struct CostumeColorParameter;

// What bundles carry.
class CostumeMeshSet;
class ExHeadPartsSet;
class FaceSet;
class HairSet;
class MaterialHangar;
class OneSkinMeshSet;
class PropSet;
class WeaponElement;

}  // namespace Corvane::Core3d

using Corvane::Core3d::CharacterSetData;
using Corvane::Core3d::CharacterSetRack;
using Corvane::Core3d::CostumeColorParameter;
using Corvane::Core3d::CostumeData;
using Corvane::Core3d::CostumeRack;
using Corvane::Core3d::ErrorCallback;
using Corvane::Core3d::FacialExpressionsData;
using Corvane::Core3d::FacialExpressionsRack;
using Corvane::Core3d::HairData;
using Corvane::Core3d::HairRack;
using Corvane::Core3d::HandData;
using Corvane::Core3d::HandRack;
using Corvane::Core3d::HeadData;
using Corvane::Core3d::HeadRack;
using Corvane::Core3d::LookAtData;
using Corvane::Core3d::LookAtRack;
using Corvane::Core3d::MaterialRack;
using Corvane::Core3d::MotionData;
using Corvane::Core3d::MotionRack;
using Corvane::Core3d::OneSkinData;
using Corvane::Core3d::OneSkinRack;
using Corvane::Core3d::PropData;
using Corvane::Core3d::ProportionData;
using Corvane::Core3d::ProportionRack;
using Corvane::Core3d::PropRack;
using Corvane::Core3d::Reference;
using Corvane::Core3d::WeaponRack;
