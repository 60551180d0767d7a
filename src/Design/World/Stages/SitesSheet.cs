namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key Twine = NewKey(), LampOil = NewKey();
    public static readonly Key FootbridgeSite = NewKey(), Footbridge = NewKey(), BeckBridge = NewKey();
    public static readonly Key Pergola = NewKey(), Channel = NewKey(), Weir = NewKey(), Fold = NewKey();
    public static readonly Key BorrowedSails = NewKey(), BorrowedWheel = NewKey(), BorrowedDoor = NewKey(), BorrowedSail = NewKey();
}

/// <summary>
/// Defines the building sites on other stages than the farm: bridges, and on each stage the new building that replaces the borrowed piece.
/// </summary>
internal sealed class SitesSheet : ISheet
{
    private const int BridgeEnergy = 6;

    public void Write()
    {
        foreach (var supply in (Key[])[Twine, LampOil])
            Item(supply, ZoneArchetype.ResourceType, Special).In(Group.MergeTwoOrderReward).Worth(40).Unsellable();

        // Declares pictures of the sites in their original state, for goals that must not show the finished building.
        Declare([BorrowedSails, BorrowedWheel, BorrowedDoor, BorrowedSail], ZoneArchetype.IconType, Group.GenerateTexture);

        Thing(FootbridgeSite, ZoneArchetype.EnergyConstructionType, size: (4, 8)).Height(1.2f)
            .BuiltInSteps(rewardOfEach: BridgeEnergy * CharacterXp, [.. Enumerable.Repeat((ZoneIntData[])[BridgeEnergy * Energy], 3)])
            .With(new ZoneConvertZoneTypeConfig { UpgradeTo = Footbridge });
        Thing(Footbridge, ZoneArchetype.Scenery, size: (4, 8)).Height(1.2f);

        Site(Pergola, size: (9, 7), level: 7, [6 * WoodLogs, 1 * Twine], [4 * Plank, 1 * Twine], [3 * Plank, 6 * Peas, 2 * Twine]);
        Site(Channel, size: (9, 9), level: 11, [10 * Stones, 2 * Beam, 2 * Twine], [3 * Bricks, 2 * Twine], [8 * Clay, 3 * Water]);
        Site(Weir, size: (10, 6), level: 15,
            [12 * Stones, 2 * Beam], [3 * Bricks, 10 * Sand, 2 * LampOil], [4 * Plank, 1 * Lantern, 2 * LampOil]);
        Site(BeckBridge, size: (4, 8), level: 18,
            [8 * WoodLogs, 2 * Broth], [2 * Beam, 2 * Twine, 2 * Broth], [6 * Plank, 2 * Twine, 2 * Broth]).Height(1.2f);
        Site(Fold, size: (10, 10), level: 19,
            [16 * Stones, 4 * Broth], [4 * Beam, 4 * Twine, 4 * Broth], [2 * Tiles, 3 * HayBale, 4 * Broth]);
    }

    private static KeyDraft Site(Key key, (int X, int Y) size, int level, params ZoneIntData[][] materials) =>
        Thing(key, ZoneArchetype.MiniProject, size).BuiltInSteps(rewardOfEach: 5 * level * CharacterXp, materials);
}
