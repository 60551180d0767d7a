namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// The base class of all features. An operation first reads and checks, then pays, then changes the state, and then publishes messages. An
/// operation that is refused must not have changed anything, because changes are never rolled back.
/// </summary>
public abstract class ZoneLogic(IZoneLocator locator)
{
    protected IZoneLocator Locator { get; } = locator;

    protected IZoneGameDesign Design => Locator.GameDesign;

    /// <summary>The time of the executing action. Queries can run outside of actions, so they get the time as a parameter.</summary>
    protected DateTime Now => Locator.GetCurrentActionExecutionTime();

    protected EntityId CurrentStage => Locator.StageLogic.CurrentStage;

    protected void Publish<T>(T fact)
        where T : IMessage => Locator.MessageHub.Publish(fact);

    protected void GrantItem(ZoneIntData item) => Locator.ItemLogic.Add(item, ItemCollectContext.Undefined, EntityId.Invalid);

    /// <summary>Grants all of the items, or refuses before granting any.</summary>
    protected void GrantAll(IReadOnlyList<ZoneIntData> items, ItemCollectContext context = ItemCollectContext.Undefined)
    {
        Locator.ItemLogic.EnsureGrantable(items);
        foreach (var item in items)
            Locator.ItemLogic.Add(item, context, EntityId.Invalid);
    }

    /// <summary>Makes the item fly from the entity to the player.</summary>
    protected void PublishLoot(EntityId source, ZoneIntData item) =>
        Publish(new ZoneLootCollectedEvent(source, [item], preferRewardScreen: false, Key.None));

    /// <summary>Grants the items one by one and makes them fly to the player, or refuses before granting any.</summary>
    protected void GrantLoot(EntityId source, params IReadOnlyList<ZoneIntData> items)
    {
        Locator.ItemLogic.EnsureGrantable(items);
        foreach (var item in items)
        {
            GrantItem(item);
            PublishLoot(source, item);
        }
    }

    /// <summary>Returns the price in hard currency for skipping this time. Only whole seconds count, and no time costs nothing.</summary>
    protected ZoneIntData GetPriceOfTime(Key timeType, TimeSpan time)
    {
        var seconds = new ZoneIntData(timeType, (int)Math.Max(time.TotalSeconds, 0));
        return new(Key.HardCurrency, Locator.HardCurrencyLogic.ConvertToHardCurrency(seconds, isQuestConversion: false));
    }

    /// <summary>Charges for the rest of a running process and ends it.</summary>
    protected void SkipForHardCurrency(ProcessId process, Key timeType)
    {
        Locator.ProcessLogic.EnsureSkippable(process);
        Locator.HardCurrencyLogic.PayWithHardCurrency(timeType, process);
        Locator.ProcessLogic.Skip(process);
    }

    /// <summary>
    /// Creates the exception for something that the rules don't allow. A request that only a programming mistake can cause is an <see
    /// cref="InvalidOperationException"/> instead.
    /// </summary>
    protected static ZoneSimulationException Refusal(string text) => new(text);

    protected static string NameOf(Key type) => GameEnum.GetName(type);

    protected static string NameOf(EntityId entityId) => GameIdMeta.GetName(entityId, nameof(EntityId));

    protected Key TypeOf(EntityId entityId) => Locator.ZoneTypeLogic.Get(entityId);
}
