#pragma once

// The names of this folder. Those of Corvane::Framework are brought into the global namespace here and nowhere else, so
// nobody declares them by hand. Only the constants stay behind: the global Define bears their name.
namespace Corvane::Framework {

template <class T>
class CorvaneMasterList;
template <class T>
class CorvaneMasterTable;

namespace ComponentExtension {}
namespace CorvaneTransformUtility {}
namespace EasingUtility {}
namespace EnumExtension {}
namespace GenericUtility {}
namespace LogUtility {}
namespace SceneObjectExtension {}
namespace ScreenUtility {}
namespace SequenceExtension {}
namespace TextManager {}
namespace TimeUtility {}
namespace UnixTimeUtility {}

}  // namespace Corvane::Framework

using Corvane::Framework::CorvaneMasterList;
using Corvane::Framework::CorvaneMasterTable;

namespace ComponentExtension = Corvane::Framework::ComponentExtension;
namespace CorvaneTransformUtility = Corvane::Framework::CorvaneTransformUtility;
namespace EasingUtility = Corvane::Framework::EasingUtility;
namespace EnumExtension = Corvane::Framework::EnumExtension;
namespace GenericUtility = Corvane::Framework::GenericUtility;
namespace LogUtility = Corvane::Framework::LogUtility;
namespace SceneObjectExtension = Corvane::Framework::SceneObjectExtension;
namespace ScreenUtility = Corvane::Framework::ScreenUtility;
namespace SequenceExtension = Corvane::Framework::SequenceExtension;
namespace TextManager = Corvane::Framework::TextManager;
namespace TimeUtility = Corvane::Framework::TimeUtility;
namespace UnixTimeUtility = Corvane::Framework::UnixTimeUtility;

class ClientTextMaster;
