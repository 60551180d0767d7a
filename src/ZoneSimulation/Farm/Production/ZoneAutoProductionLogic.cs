/*
 * Fills a building's stock by starting productions one after another until the stock or the
 * lifetime limit is reached. CountAvailable works out how many fit, EnsureRestockable checks that
 * the player can pay for them, and StartAvailableProductions pays and starts them. Collect and
 * Refuel run the first two before they change anything, so that a restock the player can't afford
 * refuses the whole action. TotalProductedGoods counts the productions started since the last
 * refuelling, and must be written before the next restock reads it.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Buildings that keep a small stock of one good by themselves, either for ever or until their fuel is used up.</summary>
public sealed class ZoneAutoProductionLogic(
    IZoneLocator locator, IZoneCompositeListWriteAccess<ZoneAutoProductionState, EntityId, EntityId> data)
    : ZoneLogic(locator), IZoneAutoProductionLogic
{
    public IZoneCompositeListWriteAccess<ZoneAutoProductionState, EntityId, EntityId> Data => data;

    /// <summary>
    /// The data provider interface exposes the same list for reading only.
    /// </summary>
    IZoneListReadAccess<ZoneAutoProductionState, EntityId> IZoneAutoProductionDataProvider.Data => data;

    private IZoneProductionLogic Productions => Locator.ProductionLogic;

    private IZoneProductionQueueLogic Queue => Locator.ProductionQueueLogic;

    public bool HasFinishedProductions(EntityId entityId, DateTime executionTime) => Queue.HasFinishedProductions(entityId, executionTime);

    public List<ProcessId> GetFinishedProductions(List<ProcessId> allProductions, DateTime executionTime) =>
        Queue.FilterFinishedProductions(allProductions, executionTime);

    /// <summary>
    /// Being used up includes an empty stock, so goods that still wait to be collected put off the
    /// refuelling.
    /// </summary>
    public bool NeedRefuel(EntityId entityId) => IsUsedUp(entityId) && GetRefuelItem(entityId) != Key.None;

    public bool HasReachedLifeTimeProductionLimitAndCannotBeRefueled(EntityId entityId) =>
        IsUsedUp(entityId) && GetRefuelItem(entityId) == Key.None;

    /// <summary>
    /// Prefers the running production, then takes the first scheduled one in list order. With
    /// neither, Find returns the default id.
    /// </summary>
    public ProcessId GetRunningProcessId(EntityId entityId, DateTime atTime) =>
        Queue.GetRunningProduction(entityId, atTime) is { IsValid: true } running
            ? running
            : Productions.GetAllProductions(entityId).Find(id => Productions.IsScheduled(id, atTime));

    public ZoneRecipeConfig GetRecipe(EntityId entityId) => GetRecipe(TypeOf(entityId));

    public Key GetRefuelItem(EntityId entityId) => GetConfig(entityId).RefuelItem;

    public ZoneIntData GetProducedGood(Key key)
    {
        var recipe = GetRecipe(key);
        return new ZoneIntData(recipe.ProducedGood, recipe.ProducedGoodsAmount);
    }

    public int GetLifeTimeProductionLimit(EntityId entityId) => GetConfig(entityId).LifeTimeProductionLimit;

    /// <summary>
    /// Productions already started are subtracted even if not collected: a limit of 10 with 4
    /// started gives 6.
    /// </summary>
    public int GetRemainingHarvestCycles(EntityId entityId) =>
        GetLifeTimeProductionLimit(entityId) - data.Get(entityId).TotalProductedGoods;

    public Key GetMainProductionBuilding(Key productionKey)
    {
        var recipe = GetRecipe(productionKey);
        // The pattern fails for a null list as well as for an empty one.
        if (recipe.ProductionLocations is not [_, ..] locations)
            return Key.None;

        // FindIndex gives -1 if no location is a local branch and 0 if the first one is; both
        // return the first location. A higher index means a wrong order in the design, which is
        // logged, but the main building is still returned.
        var main = locations.FindIndex(Design.LocalBranches.Contains);
        if (main <= 0)
            return locations[0];

        PallmereCoreLogger.Error(
            $"Recipe {NameOf(recipe.ProducedGood)} has wrong production location order. Main building needs to be the first in list!");
        return locations[main];
    }

    public void SetFirstProductionsReady(EntityId entityId)
    {
        // Fills the stock first, so that the loop below also covers the new productions.
        StartAvailableProductions(entityId);
        foreach (var production in Productions.GetAllProductions(entityId))
            Productions.RescheduleProduction(production, Now - Productions.GetProductionDuration(production));
    }

    public void Collect(EntityId entityId)
    {
        var productions = Productions.GetAllProductions(entityId);
        if (GetFinishedProductions(productions, Now).Count == 0)
            throw Refusal($"Cannot collect production, because no productions are ready ({productions.Count} complete)");

        // Takes the first entry as the oldest, which relies on the list keeping the order in which
        // productions were started.
        var oldest = productions[0];
        Productions.EnsureCollectable(oldest);
        // Counts as if the collected item had already left: with room for 3 and 3 held, one new
        // production fits. Its yield is passed on below, because the player may spend those goods
        // on the restock.
        var refill = CountAvailable(entityId, held: productions.Count - 1, data.Get(entityId).TotalProductedGoods);
        EnsureRestockable(entityId, refill, Productions.GetYield(oldest));

        Queue.Collect(entityId, oldest);
        StartAvailableProductions(entityId);
    }

    public void Refuel(EntityId entityId, bool useHardCurrency)
    {
        var fuel = GetRefuelItem(entityId);
        if (!useHardCurrency && Locator.StorageLogic.GetAmount(fuel) < 1)
            throw Refusal($"Not enough {NameOf(fuel)} to refuel {entityId}");

        var state = data.Get(entityId);
        // Uses 0 for the produced count because the refuelling resets it below. The fuel goes in
        // as -1, so a recipe that needs 2 of the same item requires 3 in all.
        var refill = CountAvailable(entityId, Productions.GetProductionCount(entityId), produced: 0);
        EnsureRestockable(entityId, refill, [new ZoneIntData(fuel, -1)]);

        Locator.ItemLogic.Deduct(fuel, 1, useHardCurrency);
        // Must come before the restock, which reads the counter again and would otherwise still
        // find the limit reached.
        data.Set(state with { TotalProductedGoods = 0 });
        StartAvailableProductions(entityId);
        Publish(new ZoneAutoProductionRefueledEvent(entityId));
    }

    /// <summary>If the design allows less than the building has already, nothing starts and the stock goes down.</summary>
    private void StartAvailableProductions(EntityId entityId)
    {
        var productions = Productions.GetAllProductions(entityId);
        var state = data.Get(entityId);
        var count = CountAvailable(entityId, productions.Count, state.TotalProductedGoods);
        if (count == 0)
            return;

        EnsureRestockable(entityId, count, stockChanges: []);

        var good = GetConfig(entityId).Recipe;
        var stageId = Locator.LocationLogic.GetStageId(entityId);
        // New productions join the end of the queue instead of running beside the current one.
        var start = GetProductionQueueEndTime(productions);
        // Each production starts when the one before it ends: three of 60 seconds from 12:00 start
        // at 12:00, 12:01 and 12:02. The duration is read from the process just started, not from
        // the recipe.
        for (var i = 0; i < count; i++)
            start += Productions.GetProductionDuration(Productions.PayAndStart(entityId, stageId, good, start, useHardCurrency: false));

        // Uses the state read at the top of the method, so nothing in between may change this
        // building's entry.
        data.Set(state with { TotalProductedGoods = state.TotalProductedGoods + count });
        Publish(new ZoneProductionScheduledEvent(entityId, good));
    }

    private int CountAvailable(EntityId entityId, int held, int produced)
    {
        var config = GetConfig(entityId);
        // Running and scheduled productions take up room just like finished ones. With a maximum
        // of 5, 3 held, a limit of 10 and 9 produced, the result is the smaller of 2 and 1, so 1;
        // without a limit it is 2.
        var room = config.MaxItemsInStock - held;
        return config.LifeTimeProductionLimit > 0 ? Math.Min(room, config.LifeTimeProductionLimit - produced) : room;
    }

    /// <param name="stockChanges">The items that the action gives the player, or takes, before it pays.</param>
    private void EnsureRestockable(EntityId entityId, int count, List<ZoneIntData> stockChanges)
    {
        if (count <= 0)
            return;

        List<ZoneIntData> price = [];
        ItemUtils.AddItemsToItemList(Productions.GetUnlockedRecipe(entityId, GetConfig(entityId).Recipe).GetIngredients(count), price);
        // Lowers each ingredient by what the action brings in: a price of 5 with 2 gained leaves 3
        // to be paid from storage. Ingredients that are fully covered drop out in the next step.
        var owed = price.Select(
            item => item with { Value = item.Value - stockChanges.Sum(x => x.ZoneType == item.ZoneType ? x.Value : 0) });
        Locator.ItemLogic.EnsurePayable(owed.FindAll(item => item.Value > 0), useHardCurrency: false);
    }

    /// <summary>
    /// The latest end among running and scheduled productions; finished ones don't matter.
    /// Appending Now gives Max a value when the list is empty, and keeps the new start from lying
    /// in the past.
    /// </summary>
    private DateTime GetProductionQueueEndTime(List<ProcessId> productions) =>
        productions
            .FindAll(id => Productions.IsScheduled(id, Now) || Productions.IsRunning(id, Now))
            .Select(id => Productions.GetStartTime(id) + Productions.GetProductionDuration(id))
            .Append(Now)
            .Max();

    private bool IsUsedUp(EntityId entityId) =>
        HasReachedLifeTimeProductionLimit(entityId, GetConfig(entityId)) && Productions.GetProductionCount(entityId) == 0;

    /// <summary>
    /// A building without saved state counts as not having reached its limit, because comparing
    /// null with a number is false.
    /// </summary>
    private bool HasReachedLifeTimeProductionLimit(EntityId entityId, ZoneAutoProductionConfig config) =>
        config.LifeTimeProductionLimit != 0 && data.TryGet(entityId)?.TotalProductedGoods >= config.LifeTimeProductionLimit;

    private ZoneAutoProductionConfig GetConfig(EntityId entityId) => Design.AutoProductionConfig.Get(TypeOf(entityId));

    /// <summary>
    /// The building type serves twice: it finds the config that names the recipe, and then selects
    /// that recipe's version for this location.
    /// </summary>
    private ZoneRecipeConfig GetRecipe(Key type) => Design.Recipes.Get(Design.AutoProductionConfig.Get(type).Recipe, type);
}
