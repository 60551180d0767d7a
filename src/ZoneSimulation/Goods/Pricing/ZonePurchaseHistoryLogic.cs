/*
 * Keeps a purchase counter per type, which pricing reads to find the next price. A record is
 * created when a counter is first changed.
 */
namespace Modules.ZoneSimulation.Logic;

public sealed class ZonePurchaseHistoryLogic(IZoneLocator locator, IZoneListWriteAccess<ZonePurchaseHistoryState, Key> data)
    : ZoneLogic(locator), IZonePurchaseHistoryLogic
{
    /// <summary>
    /// Reading an unknown type gives 0 and adds no record.
    /// </summary>
    public int GetPurchaseCount(Key zoneType) => data.TryGet(zoneType, out var history) ? history.Count : 0;

    public void IncrementCounter(Key zoneType)
    {
        var history = GetOrAdd(zoneType);
        // The record is a struct, so the changed copy has to be written back.
        data.Set(history with { Count = history.Count + 1 });
    }

    public void DecrementCounter(Key zoneType)
    {
        var history = GetOrAdd(zoneType);
        // Keeps the counter from falling below zero.
        if (history.Count == 0)
            throw Refusal($"Cannot decrement purchase counter, because it´s already zero for: {NameOf(zoneType)}");

        data.Set(history with { Count = history.Count - 1 });
    }

    private ZonePurchaseHistoryState GetOrAdd(Key type)
    {
        if (!data.Contains(type))
            data.Add(new ZonePurchaseHistoryState { ZoneType = type });

        return data.Get(type);
    }
}
