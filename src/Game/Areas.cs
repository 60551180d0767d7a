#pragma warning disable IDE0161
// A namespace can be imported only once it holds a type. An area's line goes when its first class has come.
namespace Pallmere.Game.Diagnostics { internal static class DiagnosticsArea; }

namespace Pallmere.Game.Events { internal static class EventsArea; }

namespace Pallmere.Game.Farm { internal static class FarmArea; }

namespace Pallmere.Game.Goods { internal static class GoodsArea; }

namespace Pallmere.Game.MergeBoard { internal static class MergeBoardArea; }

namespace Pallmere.Game.People { internal static class PeopleArea; }

namespace Pallmere.Game.Shop { internal static class ShopArea; }

namespace Pallmere.Game.Social { internal static class SocialArea; }
