/*
 * Maps a resource to the category of targets its icon flies to, by testing its groups in a fixed
 * order in which the first match wins. StartPlay hands the result to the icon, and
 * ItemManager.FindTarget compares it with the category of each target.
 */
using Group = Modules.GameEnums.ZoneTypeNames.Group;

namespace Pallmere.Game.Hud;

public sealed partial class ResourceDropsView
{
    private static readonly Group[] OwnGroups =
    [
        Group.TileEventTools, Group.TileEventMission, Group.TileEventStageStar, Group.Resources, Group.Goods, Group.Upgrade,
        Group.UserResources, Group.Gifts,
    ];

    /// <summary>Returns the category of targets to which an item flies.</summary>
    public static Group GetFlyingResourceGroup(Key resource)
    {
        if (resource == Key.Energy || IsIn(Group.EnergyConsumable))
            return Group.EnergyConsumable;
        if (resource == Key.RiftEnergy || IsIn(Group.RiftEnergyConsumable))
            return Group.RiftEnergyConsumable;
        if (resource == Key.MergeTwoEnergy || IsIn(Group.MergeTwoEnergyConsumable))
            return Group.MergeTwoEnergyConsumable;
        // The order of OwnGroups decides for a resource in several groups: one in both Goods and
        // Gifts gives Goods. Without a match the index is -1, and the tests below go on.
        if (Array.FindIndex(OwnGroups, IsIn) is var own and >= 0)
            return OwnGroups[own];
        if (IsIn(Group.CollectionItem) || ZoneKeyLookUp.HasArchetypeType(resource, ZoneArchetype.Consumable))
            return Group.Resources;
        if (IsIn(Group.RankingPoints))
            return Group.RankingPoints;
        if (IsIn(Group.NpcGachaPacks))
            return Group.NpcGachaPacks;
        // Whatever matches nothing still flies to the Resources counter.
        return ZoneKeyLookUp.HasArchetypeType(resource, ZoneArchetype.MergeTwoBoardItem) ? Group.MergeTwoBoardItem : Group.Resources;

        bool IsIn(Group group) => ZoneKeyLookUp.IsInGroup(resource, group);
    }
}
