/*
 * Takes one batch from payment to loot. PayAndStart checks the recipe and its cost, lets the
 * entity manager create the production, and then calls Create, PayProduction and Start in that
 * order. Create comes first because the other two look the recipe up by process id alone, so the
 * good has to be on record by then. Time is kept by the process logic, while _data holds which
 * good is made. Collect grants the loot and clears the good, but the production itself stays until
 * RemoveProduction is called.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// One batch of a recipe at one location. It consists of a process and a record of what is made. The location's own logic decides when it
/// is created and removed.
/// </summary>
public sealed partial class ZoneProductionLogic(
    IZoneLocator locator, IZoneCompositeListWriteAccess<ZoneProductionState, ProcessId, EntityId> data)
    : ZoneLogic(locator), IZoneProductionLogic
{
    private readonly IZoneCompositeListWriteAccess<ZoneProductionState, ProcessId, EntityId> _data = data;

    public IZoneCompositeListWriteAccess<ZoneProductionState, ProcessId, EntityId> Data => _data;

    private IZoneProcessLogic Processes => Locator.ProcessLogic;

    /// <summary>
    /// Checks the recipe and the location first, then whether the ingredients of all batches are
    /// payable together. Two batches of a recipe with ingredients A and B are checked as A, B, A,
    /// B. Nothing is deducted here.
    /// </summary>
    public void EnsureProducible(EntityId location, Key good, int count, bool useHardCurrency) =>
        Locator.ItemLogic.EnsurePayable(GetUnlockedRecipe(location, good).GetIngredients(count), useHardCurrency);

    public ZoneRecipeConfig GetUnlockedRecipe(EntityId location, Key good)
    {
        var locationType = TypeOf(location);
        var recipe = Design.Recipes.Get(good, locationType);
        if (!Locator.UnlockLogic.IsTypeUnlocked(recipe.ProducedGood))
            throw Refusal($"Recipe is not unlocked: {NameOf(recipe.ProducedGood)}");

        // A recipe without a list of locations yields null here, which isn't true either, so it is
        // refused like one whose list lacks this type.
        if (recipe.ProductionLocations?.Contains(locationType) != true)
            throw Refusal($"You cannot produce: {NameOf(recipe.ProducedGood)} by: {NameOf(locationType)}");

        return recipe;
    }

    public ProcessId PayAndStart(EntityId location, EntityId stageId, Key good, DateTime startTime, bool useHardCurrency)
    {
        // Has to come before CreateProduction, so that a refusal leaves no production behind.
        EnsureProducible(location, good, count: 1, useHardCurrency);

        var processId = Locator.EntityManager.CreateProduction(location, stageId);
        Create(processId, good);
        PayProduction(processId, useHardCurrency);
        Start(processId, startTime);
        return processId;
    }

    public void Create(ProcessId processId, Key productionType)
    {
        var production = _data.Get(processId);
        // Called only for its refusals. The recipe that it returns isn't needed.
        GetUnlockedRecipe(production.EntityId, productionType);
        _data.Set(production with { ProducedType = productionType });
    }

    public void PayProduction(ProcessId processId, bool useHardCurrency) =>
        Locator.ItemLogic.Deduct(GetProductionRecipeConfig(processId).GetIngredients(batches: 1), useHardCurrency);

    /// <summary>
    /// Grants the same single batch of ingredients that PayProduction charges. The recipe is found
    /// through the recorded good, so this has to run before Collect clears it.
    /// </summary>
    public void RefundProduction(ProcessId processId)
    {
        foreach (var ingredient in GetProductionRecipeConfig(processId).GetIngredients(batches: 1))
            GrantItem(ingredient);
    }

    public void Start(EntityId entityId, DateTime startTime) => Start(GetProduction(entityId), startTime);

    public void Start(ProcessId processId, DateTime startTime)
    {
        var production = _data.Get(processId);
        var recipe = GetProductionRecipeConfig(processId);
        var duration = TimeSpan.FromSeconds(recipe.ProductionTime);

        var helpers = Locator.NpcGachaBoostLogic;
        // Both boost rolls get the recipe's plain time as their window and run before the process
        // is started with that same time.
        helpers.RollProductionAmountBoosts(processId, production.EntityId, startTime, duration);
        helpers.RollProductionAdditionalResourceBoosts(processId, production.EntityId, startTime, duration, recipe.Ingredients ?? []);
        Processes.Start(processId, startTime, duration);

        // Asked for only after the rolls and the start, and cut to whole seconds: 90.7 becomes 90.
        var seconds = (int)GetProductionDuration(processId).TotalSeconds;
        Publish(new ZoneProductionStartedEvent(seconds, production, TypeOf(production.EntityId)));
    }

    public void SkipTimer(ProcessId processId) => Processes.Skip(processId);

    public void SkipTimer(EntityId entityId) => SkipTimer(GetProduction(entityId));

    public void Collect(EntityId entityId) => Collect(GetProduction(entityId));

    public void Collect(ProcessId processId)
    {
        EnsureCollectable(processId);

        var production = _data.Get(processId);
        // Must be read while the good is still on record, since ProducedType is cleared below.
        var goods = GetProductionLoot(processId);
        GrantItem(goods);
        // Only the main goods count towards the task. The additional resources granted below
        // aren't reported.
        Locator.UpdateTaskLogic.UpdateTasks(ZoneTaskType.Produce, goods.ZoneType, goods.Value);
        _data.Set(production with { ProducedType = Key.None });

        foreach (var extra in GetAdditionalResources(processId))
            GrantLoot(EntityId.Invalid, extra);
    }

    public void EnsureCollectable(ProcessId processId)
    {
        if (!IsFinished(processId, Now))
            throw Refusal($"Cannot collect production, because it´s not yet finished: {processId}");

        Locator.ItemLogic.EnsureGrantable(GetYield(processId));
    }

    public void RescheduleProduction(ProcessId processId, DateTime newStartTime) => Processes.RescheduleProcess(processId, newStartTime);

    public void SetupInitialProduction(EntityId entityId, ZoneInitialProductionConfig initialProductionConfig)
    {
        var good = initialProductionConfig.ProducedGood;
        var cycles = initialProductionConfig.ProductionCycles;
        var recipe = Design.Recipes.Get(good, TypeOf(entityId));
        Locator.ProductionQueueLogic.EnqueueAndPay(entityId, good, cycles, useHardCurrency: false);

        // The extra second puts the last end into the past. Three cycles of 60 seconds that start
        // now would end in 180 seconds. Shifted back by 181, the last one ended a second ago.
        var shift = TimeSpan.FromSeconds(cycles * recipe.ProductionTime + 1);
        // Moves all productions of the location, not just the new ones. ConvertAll reads every
        // process before the first one is written back.
        foreach (var process in GetAllProductions(entityId).ConvertAll(Processes.Data.Get))
            Processes.Set(process with { StartTime = process.StartTime - shift });
    }

    public void RemoveProduction(ProcessId processId) => Locator.EntityManager.RemoveProduction(processId);
}
