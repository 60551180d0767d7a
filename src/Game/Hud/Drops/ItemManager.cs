namespace Pallmere.Game.Hud;

/// <summary>Knows all places where flying goods can land at the moment.</summary>
public static class ItemManager
{
    private static readonly List<TargetItemBase> Targets = [];
    private static readonly List<(ZoneTypeNames.Group Category, Key SubType)> InFlight = [];

    public static void RegisterTarget(TargetItemBase target) => Targets.Add(target);

    public static void UnregisterTarget(TargetItemBase target) => Targets.Remove(target);

    public static void RegisterResource(ZoneTypeNames.Group category, Key subType) => InFlight.Add((category, subType));

    public static void UnregisterResource(ZoneTypeNames.Group category, Key subType) => InFlight.Remove((category, subType));

    public static bool HasIncomingResources() => InFlight.Count > 0;

    public static bool HasIncomingResources(ZoneTypeNames.Group category, Key subType) =>
        InFlight.Contains((category, subType));

    /// <summary>Finds a target. One for exactly this type is preferred to one for the whole category.</summary>
    public static TargetItemBase? FindTarget(ZoneTypeNames.Group category, Key subType) => Targets
        .Where(target => target.ResourceCategory == category && (target.SubType == subType || !target.ForceSpecificId))
        .MinBy(target => (target.SubType != subType, target.PriorityOrder));
}
