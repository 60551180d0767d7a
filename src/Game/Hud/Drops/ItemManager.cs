namespace Pallmere.Game.Hud;

/// <summary>Knows where flying goods can land now.</summary>
public static class ItemManager
{
    private static readonly List<BrellowResourceDropTarget> Targets = [];

    public static void RegisterTarget(BrellowResourceDropTarget target) => Targets.Add(target);

    public static void UnregisterTarget(BrellowResourceDropTarget target) => Targets.Remove(target);

    /// <summary>A target of the very type wins over those that take the whole category.</summary>
    public static BrellowResourceDropTarget? FindTarget(ZoneTypeNames.Group category, ZoneTypeNames.Key subType) => Targets
        .Where(target => target.ResourceCategory == category && (target.SubType == subType || !target.ForceSpecificId))
        .MinBy(target => (target.SubType != subType, target.PriorityOrder));
}
