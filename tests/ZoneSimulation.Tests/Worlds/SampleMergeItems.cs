using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Worlds;

/// <summary>The merge items of the tests. They are keys of the design, because the code doesn't define any.</summary>
internal static class MergeItems
{
    public const Key Nail = (Key)2_600_001;
    public const Key Hinge = (Key)2_600_002;
    public const Key Mallet = (Key)2_600_003;
    public const Key Match = (Key)2_600_004;
    public const Key Drawer = (Key)2_600_005;
    public const Key Pot = (Key)2_600_006;
    public const Key Parcel = (Key)2_600_007;
    public const Key Coins = (Key)2_600_008;
    public const Key LockedBox = (Key)2_600_009;
    public const Key Crate = (Key)2_600_010;

    public static Key[] All => [Nail, Hinge, Mallet, Match, Drawer, Pot, Parcel, Coins, LockedBox];
}
