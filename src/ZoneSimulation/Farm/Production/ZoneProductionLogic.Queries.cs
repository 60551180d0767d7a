/*
 * Answers questions about productions by joining three sources: the saved entries link a process
 * to its building and item, the process logic knows the times, and the design holds the recipes.
 * Amounts also pass through the boost logic. Methods that take an entity look up its process id
 * with GetProduction and then call the version for processes, so they refuse a building with no
 * production or with several. The last methods work out which building the player lacks for an
 * item.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Information about productions and recipes. Methods that take an entity refer to its only production.</summary>
public sealed partial class ZoneProductionLogic
{
    IZoneListReadAccess<ZoneProductionState, ProcessId> IZoneProductionDataProvider.Data => _data;

    public bool Exists(ProcessId processId) => _data.Contains(processId);

    /// <summary>
    /// Returns a new list in stored order. Callers can therefore change productions while looping
    /// over it, and those that treat the first entry as the oldest depend on that order.
    /// </summary>
    public List<ProcessId> GetAllProductions(EntityId entityId) =>
        [.. _data.Where(production => production.EntityId == entityId).Select(production => production.ProcessId)];

    /// <summary>
    /// Counts finished goods that wait to be collected as well as running and scheduled ones.
    /// </summary>
    public int GetProductionCount(EntityId entityId) => _data.Count(production => production.EntityId == entityId);

    public ProcessId GetProduction(EntityId entityId) =>
        TryGetProduction(entityId) ?? throw Refusal($"Cannot find any production for: {entityId}");

    /// <summary>
    /// Having no production is a normal answer and gives null, but several are refused, because
    /// picking one would be arbitrary.
    /// </summary>
    public ProcessId? TryGetProduction(EntityId entityId) => GetAllProductions(entityId) switch
    {
        [] => null,
        [var only] => only,
        _ => throw Refusal($"Cannot find unique production for: {entityId}, because there are running several"),
    };

    /// <summary>
    /// Works for buildings with several productions, unlike GetProduction. If none is running, Find
    /// returns the default id.
    /// </summary>
    public ProcessId GetActiveProductionProcess(EntityId entityId, DateTime executionTime) =>
        GetAllProductions(entityId).Find(processId => IsRunning(processId, executionTime));

    public Key GetTypeOfProduction(ProcessId processId) => _data.Get(processId).ProducedType;

    public ZoneRecipeConfig GetProductionRecipeConfig(ProcessId processId)
    {
        var production = _data.Get(processId);
        // The same item can have different recipes in different buildings, so the lookup needs the
        // building's type too.
        return Design.Recipes.Get(production.ProducedType, TypeOf(production.EntityId));
    }

    /// <summary>
    /// Taken from the process and not from the recipe, so it is the length this production was
    /// started with.
    /// </summary>
    public TimeSpan GetProductionDuration(ProcessId processId) => Processes.GetProcessDuration(processId);

    public int GetUnboostedProductionAmount(ProcessId processId) => GetProductionRecipeConfig(processId).ProducedGoodsAmount;

    public int GetProductionAmount(ProcessId processId)
    {
        var amount = GetUnboostedProductionAmount(processId);
        var process = Processes.Data.Get(processId);
        // The boost logic also receives the start time and duration, so ask again after a
        // production is rescheduled instead of keeping an old amount.
        return Locator.BoostLogic.GetBoostedProductionAmount(amount, process.StartTime, process.Duration, processId, process.EntityId);
    }

    public ZoneIntData GetProductionLoot(ProcessId processId) => new(GetTypeOfProduction(processId), GetProductionAmount(processId));

    /// <summary>
    /// The main product comes first, followed by the extra items from boosts. Auto production
    /// counts all of them as available for its next restock.
    /// </summary>
    public List<ZoneIntData> GetYield(ProcessId processId) => [GetProductionLoot(processId), .. GetAdditionalResources(processId)];

    public bool IsFinished(ProcessId processId, DateTime atTime) => Processes.IsFinished(processId, atTime);

    public bool IsRunning(ProcessId processId, DateTime atTime) => Processes.IsRunning(processId, atTime);

    public bool IsScheduled(ProcessId processId, DateTime atTime) => Processes.IsScheduled(processId, atTime);

    /// <summary>
    /// A production without an item type counts as uninitialized.
    /// </summary>
    public bool IsUninitialized(ProcessId processId) => GetTypeOfProduction(processId) == Key.None;

    public DateTime GetStartTime(ProcessId processId) => Processes.GetStartTime(processId);

    public DateTime GetEndTime(ProcessId processId) => Processes.GetEndTime(processId);

    public ZoneRecipeConfig GetProductionRecipeConfig(EntityId entityId) => GetProductionRecipeConfig(GetProduction(entityId));

    public TimeSpan GetProductionDuration(EntityId entityId) => GetProductionDuration(GetProduction(entityId));

    public int GetUnboostedProductionAmount(EntityId entityId) => GetUnboostedProductionAmount(GetProduction(entityId));

    public int GetProductionAmount(EntityId entityId) => GetProductionAmount(GetProduction(entityId));

    public ZoneIntData GetProductionLoot(EntityId entityId) => GetProductionLoot(GetProduction(entityId));

    public bool IsFinished(EntityId entityId, DateTime atTime) => IsFinished(GetProduction(entityId), atTime);

    public bool IsRunning(EntityId entityId, DateTime atTime) => IsRunning(GetProduction(entityId), atTime);

    public bool IsScheduled(EntityId entityId, DateTime atTime) => IsScheduled(GetProduction(entityId), atTime);

    public bool IsUninitialized(EntityId entityId) => IsUninitialized(GetProduction(entityId));

    public DateTime GetStartTime(EntityId entityId) => GetStartTime(GetProduction(entityId));

    public DateTime GetEndTime(EntityId entityId) => GetEndTime(GetProduction(entityId));

    public IReadOnlyList<ZoneRecipeConfig> GetRecipes(Key productionLocation) => Design.Recipes.GetRecipesAtLocation(productionLocation);

    /// <summary>
    /// For locations with a single recipe; none or more than one is refused, with the number found
    /// in the message.
    /// </summary>
    public ZoneRecipeConfig GetOnlyRecipe(Key productionLocation)
    {
        var recipes = GetRecipes(productionLocation);
        return recipes is [var only]
            ? only
            : throw Refusal($"Unable to find exactly 1 recipe for {NameOf(productionLocation)}. Found {recipes.Count}");
    }

    /// <summary>
    /// One finished building at any of the item's locations is enough; one still under construction
    /// doesn't count.
    /// </summary>
    public bool HasProductionBuildingFor(Key recipeType) =>
        Design.Recipes.GetProductionLocations(recipeType).Any(location => HasBuilding(location, underConstruction: false));

    /// <summary>
    /// Null means that nothing is missing: either the item has no production location, or a
    /// finished building exists. Otherwise a building under construction is preferred to the first
    /// location: for locations A and B with B being built the result is B, and with neither it is
    /// A.
    /// </summary>
    public Key? GetMissingProductionBuildingFor(Key resource)
    {
        var locations = Design.Recipes.GetProductionLocations(resource);
        return locations.Count == 0 || HasProductionBuildingFor(resource)
            ? null
            : locations.FirstOrDefault(location => HasBuilding(location, underConstruction: true), locations[0]);
    }

    /// <summary>
    /// Items that aren't made in any building never count as missing one.
    /// </summary>
    public bool IsMissingBuilding(IEnumerable<ZoneIntData> cost) =>
        cost.Any(item => GetMissingProductionBuildingFor(item.ZoneType) != null);

    /// <summary>
    /// The flag splits existing buildings into two groups: true matches those still being built,
    /// false those that are finished.
    /// </summary>
    private bool HasBuilding(Key type, bool underConstruction) =>
        Locator.ZoneTypeLogic.Any(type, exists: true, id => Locator.ConstructionLogic.IsUnderConstruction(id) == underConstruction);

    /// <summary>
    /// Uses the same process times as GetProductionAmount, so both boosts are judged over the same
    /// period.
    /// </summary>
    private List<ZoneIntData> GetAdditionalResources(ProcessId processId)
    {
        var process = Processes.Data.Get(processId);
        return Locator.BoostLogic.GetBoostedProductionAdditionalResources(process.StartTime, process.Duration, processId, process.EntityId);
    }
}
