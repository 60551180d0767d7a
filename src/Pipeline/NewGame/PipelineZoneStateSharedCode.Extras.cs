using Modules.ZoneSimulation.Actions.Farming;

namespace Pallmere.Pipeline;

/// <summary>Steps that only some designs add to a new game.</summary>
public static partial class PipelineZoneStateSharedCode
{
    private const int InitialCowFeed = 12;

    /// <summary>
    /// Sows peas on every empty plot at home, for free, and so long ago that they are ripe. This must not be called inside an action.
    /// </summary>
    public static void InitCompleteCropsForTutorial(ZoneSimulation simulation, IStageContentProvider stageContentProvider)
    {
        var coins = simulation.SoftCurrencyLogic.GetAmount();
        foreach (var id in stageContentProvider.GetHomeStage().WorldObjects.Select(placed => placed.EntityId))
        {
            if (simulation.ZoneTypeLogic.Get(id) == Key.FarmPlot && simulation.ProductionLogic.TryGetProduction(id) is null)
            {
                simulation.ExecuteZoneAction(
                    new ZoneFarmPlotSeedAction { Id = id, Recipe = Key.Peas, ExecutionTime = ZoneSimulationDateTime });
            }
        }

        simulation.SoftCurrencyLogic.Add(coins - simulation.SoftCurrencyLogic.GetAmount());
    }

    public static void InitInitialFeed(
        IZoneLocator locator, IEnumerable<ZoneRecipeConfig> recipes, DavoStageData homeStage, IZoneTypeForWorldObject zoneTypeResolver)
    {
        var byLocation = recipes.ToLookup(recipe => recipe.ProductionLocations.GetFirst());
        foreach (var (_, animal) in PipelineSharedCode.GetAnimals(homeStage, zoneTypeResolver))
        {
            var feed = byLocation[animal].First().Ingredients[0].ZoneType;
            locator.AnimalFeedLogic.AddFeedAmount(feed, InitialAnimalProductionCycles, homeStage.StageId);
        }

        locator.AnimalFeedLogic.AddFeedAmount(Key.CowFood1Portion, InitialCowFeed, EntityIdConstants.HomeStage);
    }

    public static void InitOrderBoardSlots(IZoneLocator game)
    {
        game.OrderBoardLogic.UnlockOrderSlotsForLevel(1);
        game.OrderBoardLogic.UpdateOrderBoard(1);
    }
}
