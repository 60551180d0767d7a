namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// The number of buildings of a type that the player may own: one more with each of its unlock levels, and one for each gift.
/// </summary>
public sealed class ZoneRestrictionLogic(IZoneLocator locator, IZoneListWriteAccess<ZoneRestrictionState, Key> increases)
    : ZoneLogic(locator), IZoneRestrictionLogic
{
    public bool HasRestrictionFeature(Key zoneType) => Design.UnlocksByType.TryGet(zoneType)?.IsRestricted ?? false;

    public bool IsRestricted(Key zoneType) => Locator.BuildingLogic.GetPurchasedAndGiftedCount(zoneType) >= GetRestrictedCount(zoneType);

    /// <summary>
    /// Returns the limit. Buildings that quests unlock count as soon as all levels are reached, even if the quests aren't completed.
    /// </summary>
    public int? GetRestrictedCount(Key zoneType)
    {
        if (Design.UnlocksByType.TryGet(zoneType) is not { IsRestricted: true } unlock)
            return null;

        var levels = unlock.UnlockLevels ?? [];
        var unlocked = levels.TryFindIndex(IsAhead, out var reached) ? reached : levels.Count + (unlock.UnlockQuestIds?.Count ?? 0);
        return unlocked + GetRestrictionIncrease(zoneType);
    }

    public int? GetNextAvailabilityLevel(Key zoneType) =>
        Design.UnlocksByType.TryGet(zoneType)?.UnlockLevels is { } levels && levels.TryFindIndex(IsAhead, out var next)
            ? levels[next]
            : null;

    public int GetRestrictionIncrease(Key zoneType) => increases.TryGet(zoneType)?.Increase ?? 0;

    public void IncreaseRestrictionAmount(ZoneIntData unlock)
    {
        if (increases.TryGet(unlock.ZoneType, out var state))
            increases.Set(state with { Increase = state.Increase + unlock.Value });
        else
            increases.Add(new ZoneRestrictionState { ZoneType = unlock.ZoneType, Increase = unlock.Value });
    }

    public void DecreaseRestrictionAmount(ZoneIntData value)
    {
        if (increases.TryGet(value.ZoneType, out var state))
            increases.Set(state with { Increase = Math.Max(0, state.Increase - value.Value) });
    }

    private bool IsAhead(int level) => level > Locator.LevelXpLogic.Level;
}
