/*
 * Obtains goods by the same actions that a player would use. Get repeats GetSome until the amount
 * is there, and GetSome chooses a source for the item: a task, a field, the hens, an object to
 * clear or a recipe. Recipes call Get again for their ingredients, so a want is followed down to
 * raw goods. Actions go through Do and waiting goes through WaitUntil, which together move the
 * clock.
 */
namespace Pallmere.Design.Tests;

/// <summary>This part gets the goods that are needed.</summary>
public sealed partial class FirstChapter
{
    private const Key Board = MergeTwoTestBoard;

    private IZoneMergeTwoLogic Workbench => game.MergeTwoLogic;

    private void Get(ZoneIntData wanted)
    {
        // The amount is read again on each pass, since one collection may bring more or less than
        // is missing. For 6 wheat, two harvests of 3 would be enough.
        while (AmountOf(wanted.ZoneType) < wanted.Value)
            GetSome(wanted.ZoneType);
    }

    private void GetSome(Key item)
    {
        switch (item)
        {
            case Screws:
                DeliverTask(WindmillTasks);
                break;
            case Wheat:
                // Sows only when no plot is in use. Otherwise something is already growing, and
                // the next line waits for it.
                if (All(FarmPlot).TrueForAll(IsEmpty))
                    Sow();
                CollectFirstReady(FarmPlot);
                break;
            case Eggs:
                CollectFirstReady(Chicken);
                break;
            case WoodLogs or Stones:
                // Only objects whose first loot entry is the wanted item are considered. First
                // throws when none of them is left on the home stage.
                Collect(game.GameDesign.CollectableLoot.Where(loot => loot.Loot is [var first, ..] && first.Resource == item)
                    .SelectMany(loot => All(loot.CollectableType))
                    .First());
                break;
            default:
                Assert.True(item != SoftCurrency, "The story's own coins aren't enough.");
                Make(game.GameDesign.Recipes.First(recipe => recipe.ProducedGood == item));
                break;
        }
    }

    private void Sow()
    {
        foreach (var plot in All(FarmPlot).FindAll(IsEmpty))
            Do(new ZoneFarmPlotSeedAction { Id = plot, Recipe = Wheat });
    }

    private bool IsEmpty(EntityId plot) => game.ProductionLogic.TryGetProduction(plot) is null;

    private void Make(ZoneRecipeConfig recipe)
    {
        // Uses the first building of the recipe's first location, which must already stand. An
        // empty list throws here.
        var workshop = All(recipe.ProductionLocations[0])[0];
        Array.ForEach(recipe.Ingredients, Get);
        Do(new ZoneProductionStartAction { Id = workshop, ZoneType = recipe.ProducedGood });
        WaitUntil(() => game.ProductionQueueLogic.HasFinishedProductions(workshop, Now));
        Collect(workshop);
    }

    private void CollectFirstReady(Key type)
    {
        WaitUntil(() => All(type).Exists(IsReady));
        // Find can't come back empty here, because the wait ends only when one of them is ready.
        Collect(All(type).Find(IsReady));

        bool IsReady(EntityId id) => game.CollectLogic.IsCollectable(id, Now, ignoreUnsupportedTypes: false);
    }

    private void Collect(EntityId id) => Do(new ZoneCollectAction { Id = id, ZoneType = game.ZoneTypeLogic.Get(id) });

    private void Build(Key type) => Do(Purchase(type));

    public ZoneCreateBuildingAction Purchase(Key type) => TryPurchase(game, type)!.Value;

    /// <summary>Buys a building on the free ground nearest to the player's starting point. It returns null if there is none.</summary>
    public static ZoneCreateBuildingAction? TryPurchase(ZoneSimulation game, Key type)
    {
        var home = game.GameDesign.StageConfigs.Get(HomeStage);
        // Each number stands for one cell: with a width of 40, cell 85 is X 5, Y 2. Cells are
        // tried by their distance in steps along the axes, and equal ones keep their numeric
        // order. The cast to a nullable action makes FirstOrDefault return null, not an empty
        // action, when nothing fits.
        return Enumerable.Range(0, home.Width * home.Height).Select(cell => (X: cell % home.Width, Y: cell / home.Width))
            .OrderBy(cell => Math.Abs(cell.X - home.PlayerStartX) + Math.Abs(cell.Y - home.PlayerStartY))
            .Where(cell => game.GridLogic.IsPlacementValid(type, HomeStage, cell.X, cell.Y, footprintRotation: 0))
            .Select(cell => (ZoneCreateBuildingAction?)new() { ZoneType = type, StageId = HomeStage, X = cell.X, Y = cell.Y })
            .FirstOrDefault();
    }

    private void DeliverTask(Key collection)
    {
        var tasks = game.MergeTwoTaskLogic;
        var task = tasks.GetActiveTaskItem(tasks.GetTaskCollectionState(collection).ActiveTasks[0])!.Value;
        // The drawer may already have produced the item for the task, but the quest requires a merge as well.
        var hasMerged = false;
        while (!hasMerged || !tasks.AreTaskRequirementsFulfilled(Board, task, out _, default))
        {
            // Items of the types that the task asks for are never moved, so a merge doesn't use up
            // what is to be delivered. When no pair is left, the drawer has to give new items.
            if (TryMerge(keep: task.Requirements.ConvertAll(item => item.ZoneType)))
                hasMerged = true;
            else
                Rummage();
        }

        Do(new ZoneMergeTwoDeliverTaskAction { BoardZoneType = Board, TaskId = task.TaskId });
    }

    private bool TryMerge(List<Key> keep)
    {
        // Covered and locked cells take no part. Hidden ones stay in the list because they may be
        // the target of a merge, although they can't be moved themselves.
        var items = Workbench.IterateBoardCells(Board)
            .Where(cell => cell.IsOccupied
                && !Workbench.IsCellCovered(Board, cell.Entity)
                && !Workbench.IsCellLocked(Board, cell.Entity, out _))
            .ToList();
        var pairs =
            from moved in items
            where !Workbench.IsCellHidden(Board, moved.Entity) && !keep.Contains(game.ZoneTypeLogic.Get(moved.Entity))
            from target in items
            where moved != target && Workbench.TryGetEntityCombinationResult(Board, moved.Entity, target.Entity, out _)
            select new ZoneMergeTwoMoveItemAction { BoardZoneType = Board, StartPosition = moved.Position,
                TargetPosition = target.Position };
        // The query is lazy, so the search stops at the first pair. The list pattern tells "no
        // pair" apart from an action with default values.
        if (pairs.Take(1).ToList() is not [var merge])
            return false;
        Do(merge);
        return true;
    }

    private void Rummage()
    {
        var drawer = Workbench.IterateBoardCells(Board).First(cell => cell.IsOccupied && !Workbench.IsCellHidden(Board, cell.Entity)
            && game.MergeTwoProducerLogic.IsProducer(cell.Entity, out _)).Entity;
        // The drawer may not be usable yet. Only time passes here, so it must become ready by
        // itself within the hour that WaitUntil allows.
        WaitUntil(() => Workbench.CanInvoke(Board, drawer, Now, out _));
        Do(new ZoneMergeTwoInvokeItemAction { BoardZoneType = Board, BoardItemEntityId = drawer });
    }
}
