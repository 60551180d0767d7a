namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// What all features share. An operation first reads and checks, then pays, then writes, then tells: a refused one has changed nothing,
/// because nobody takes changes back.
/// </summary>
public abstract class ZoneLogic(IZoneLocator locator)
{
    protected IZoneLocator Locator { get; } = locator;

    protected IZoneGameDesign Design => Locator.GameDesign;

    /// <summary>The time of the executing action. Queries are asked outside of actions, so they are given theirs.</summary>
    protected DateTime Now => Locator.GetCurrentActionExecutionTime();

    protected EntityId CurrentStage => Locator.StageLogic.CurrentStage;

    protected void Publish<T>(T fact)
        where T : IMessage => Locator.MessageHub.Publish(fact);

    protected void GrantItem(ZoneIntData item) => Locator.ItemLogic.Add(item, ItemCollectContext.Undefined, EntityId.Invalid);

    /// <summary>Grants all of the items, or refuses before the first.</summary>
    protected void GrantAll(IReadOnlyList<ZoneIntData> items, ItemCollectContext context = ItemCollectContext.Undefined)
    {
        Locator.ItemLogic.EnsureGrantable(items);
        foreach (var item in items)
            Locator.ItemLogic.Add(item, context, EntityId.Invalid);
    }

    /// <summary>Lets the item fly from the entity to the player.</summary>
    protected void PublishLoot(EntityId source, ZoneIntData item) =>
        Publish(new ZoneLootCollectedEvent(source, [item], preferRewardScreen: false, Key.None));

    /// <summary>Grants and announces the items one by one, or none of them.</summary>
    protected void GrantLoot(EntityId source, params IReadOnlyList<ZoneIntData> items)
    {
        Locator.ItemLogic.EnsureGrantable(items);
        foreach (var item in items)
        {
            GrantItem(item);
            PublishLoot(source, item);
        }
    }

    /// <summary>What skipping its whole seconds costs in hard currency. Time that is over costs nothing.</summary>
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
    /// For what the rules don't allow. What only a mistake in the program asks for is an <see cref="InvalidOperationException"/>.
    /// </summary>
    protected static ZoneSimulationException Refusal(string text) => new(text);

    protected static string NameOf(Key type) => GameEnum.GetName(type);

    protected static string NameOf(EntityId entityId) => GameIdMeta.GetName(entityId, nameof(EntityId));

    protected Key TypeOf(EntityId entityId) => Locator.ZoneTypeLogic.Get(entityId);
}
