/*
 * Lists what the old friendship items, boosts and buildings are worth, for NpcGachaMigrationUtils.
 * The boost sets tell it which boosts to stop. The building dictionaries are both derived from the
 * rows of FriendshipBuildings, so that a building's compensation and its decoration can't get out
 * of step.
 */
namespace Modules.ZoneSimulation.Utils;

/// <summary>
/// What players get for items of the friendship features that card packs have replaced. Most of these types no longer exist in the design
/// data, so they are written as numbers.
/// </summary>
public static class GeneratedNpcGachaCompensation
{
    /// <summary>The amount of pack film for each item.</summary>
    public static readonly IReadOnlyDictionary<Key, int> FriendshipItemToFilm = new Dictionary<Key, int>
    {
        [Key.Mug] = 6, [Key.Plushy] = 15, [Key.PottedPlant] = 8, [Key.SnowGlobe] = 25, [Key.FriendshipFuel] = 12,
        [Key.GiftFeedmillNpc1] = 40, [(Key)1862350077] = 40, [(Key)1862350649] = 80, [(Key)1862351219] = 40, [(Key)1862351798] = 80,
        [(Key)1862352366] = 40, [(Key)1862352936] = 80, [(Key)1862353543] = 40, [(Key)1862354113] = 80, [(Key)1862348091] = 80,
        [(Key)1862354686] = 40, [(Key)1862355266] = 80, [(Key)1862355845] = 40, [(Key)1862356393] = 80, [(Key)1862356969] = 40,
        [(Key)1862357553] = 80, [(Key)1862358159] = 40, [(Key)1862358740] = 80, [(Key)1862359306] = 80, [(Key)1862359883] = 40,
        [(Key)1862360452] = 40, [(Key)1862361015] = 80,
    };

    /// <summary>
    /// The three boost sets are passed side by side to StopAllOldFriendshipBoosts, so a boost has
    /// to be in the set of its own kind.
    /// </summary>
    public static readonly HashSet<Key> ProcessSpeedBoosts =
    [
        (Key)264540083, (Key)264535796, (Key)264559563, Key.MasonFriendshipProductionBoost, (Key)264550426, (Key)1856476576,
        (Key)264554877, (Key)264563766, (Key)264568363, (Key)264530835, (Key)264573151,
    ];

    public static readonly HashSet<Key> OrderRewardBoosts =
    [
        (Key)264269789, (Key)264338564, (Key)264264717, (Key)264333949, (Key)264293237, (Key)264358810, (Key)264274410, (Key)264343547,
        (Key)264281863, (Key)264349099, (Key)1683135325, (Key)1770445108, (Key)264288999, (Key)264354402, (Key)264297905, (Key)264363425,
        (Key)264302839, (Key)264367786, (Key)264260159, (Key)264326338, (Key)264312084, (Key)264371877,
    ];

    public static readonly HashSet<Key> BuddyDropBoosts =
    [
        (Key)264427576, (Key)264430234, (Key)264433415, (Key)264416175, (Key)264418438, (Key)264421219, (Key)264471149, (Key)264473808,
        (Key)264476382, Key.MasonBuddyDropBoost1, Key.MasonBuddyDropBoost2, Key.MasonBuddyDropBoost3, (Key)264450546, (Key)264453235,
        (Key)264455468, (Key)236228005, (Key)314426491, (Key)314431161, (Key)264461815, (Key)264464187, (Key)264466320, (Key)264484462,
        (Key)264486792, (Key)264489898, (Key)264495846, (Key)264499867, (Key)264502068, (Key)264404632, (Key)264408575, (Key)264411094,
        (Key)264507437, (Key)264509602, (Key)264511798,
    ];

    /// <summary>
    /// One row for each building, with its three levels and the one decoration that replaces any of
    /// them. It must stay above the dictionaries built from it: static fields are initialised from
    /// top to bottom, and further down it would still be null when they read it.
    /// </summary>
    private static readonly (Key Level1, Key Level2, Key Level3, Key Decoration)[] FriendshipBuildings =
    [
        ((Key)478199923, (Key)1821462957, (Key)1821468158, (Key)2021228967),
        (Key.CanneryFriendshipBuilding, Key.CanneryFriendshipBuildingLevel2, (Key)1821468657, (Key)2021231694),
        ((Key)478205593, (Key)1821464202, (Key)1821469154, (Key)2021232806),
        ((Key)478170063, (Key)1821464716, (Key)1821469662, (Key)2021234186),
        ((Key)478178765, (Key)439138417, (Key)439144537, (Key)2021235259),
        (Key.GlassBlowerFriendshipBuilding, Key.GlassBlowerFriendshipBuildingLevel2, Key.GlassBlowerFriendshipBuildingLevel3, (Key)2021236325),
        ((Key)478210456, (Key)1821465748, (Key)1821470661, (Key)2021237392),
        ((Key)478152393, (Key)1821466227, (Key)1821471148, (Key)2021238448),
        ((Key)478162617, (Key)1821466717, (Key)1821471639, (Key)2021239518),
        ((Key)478192160, (Key)1821467196, (Key)1821472132, (Key)2021240585),
        ((Key)478128947, (Key)1821467679, (Key)1821472608, (Key)2021241646),
    ];

    /// <summary>
    /// Turns each row into three entries, 33 for the 11 rows. The amounts grow evenly with the
    /// level: 10 film and 7 energy for level 1, 20 and 14 for level 2, 30 and 21 for level 3. A key
    /// that occurs twice makes ToDictionary throw, and the class can then not be used at all.
    /// </summary>
    public static readonly IReadOnlyDictionary<Key, (int Film, int Energy)> FriendshipBuildingToFilmAndEnergy = FriendshipBuildings
        .SelectMany(building => new[] { (building.Level1, (10, 7)), (building.Level2, (20, 14)), (building.Level3, (30, 21)) })
        .ToDictionary();

    /// <summary>
    /// Maps all three levels of a row to the same decoration and adds the two NPC homes, which
    /// makes 35 entries. The homes are missing from FriendshipBuildingToFilmAndEnergy, because
    /// their compensation is worked out in the migration.
    /// </summary>
    public static readonly IReadOnlyDictionary<Key, Key> BuildingToDeco = FriendshipBuildings
        .SelectMany(building => new[] { building.Level1, building.Level2, building.Level3 }, (building, level) => (level, building.Decoration))
        .Append((Key.NpcCabin, (Key)2021298233))
        .Append((Key.NpcElegantHome, (Key)2021299458))
        .ToDictionary();
}
