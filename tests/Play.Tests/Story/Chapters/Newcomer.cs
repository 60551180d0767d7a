using Pallmere.Design;
using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

/// <summary>
/// Plays the rest of the first chapter after the tutorial. It reads the state of the game, but only changes it with the mouse.
/// </summary>
internal sealed class Newcomer(Player player)
{
    private const Key Board = MergeTwoTestBoard;

    private static readonly EntityId Windmill = DesignIds.Of("Home/Windmill");

    private IInfoService Info => player.Services.ZoneInfoService;

    private VisualProgressionBubbleView WindmillBubble => (VisualProgressionBubbleView)player.BubbleOf(
        Windmill, GameWorldOverlayService.GameWorldOverlayType.VisualProgressionBuildingBubble)!;

    private MergeTwoBoardItemView Drawer => player.Bench.BoardItemViews.Values
        .First(piece => !piece.IsHidden && player.Zone.MergeTwoProducerLogic.IsProducer(piece.Entity, out _));

    public IEnumerator FinishChapter()
    {
        yield return BackToFarm();
        yield return RepairSawmill();
        yield return Get(1 * Plank);
        yield return Claim("Home/RepairSawmill");

        yield return Build(Bakery);
        yield return Get(1 * NewKeys.Bread);
        yield return Claim("Home/Bread");

        yield return MendWindmill();
        // Leaving before the reward is claimed would skip the end of the chapter, so the dialog leads to the quests.
        yield return SetOut();
        yield return Complete("Home/MendWindmill");
    }

    public IEnumerator SetOut()
    {
        yield return LookAtWindmill();
        yield return player.Click(WindmillBubble.StageView.StageEnterButton);
    }

    private IEnumerator Claim(string quest)
    {
        yield return player.Click<QuestHUDButton>("Root");
        yield return Complete(quest);
    }

    private IEnumerator Complete(string quest)
    {
        yield return player.UntilOpen<QuestOverviewView>();
        yield return player.Wait(1.5f);
        yield return player.Click(player.CardOf(quest).ClaimReward);
        yield return BackToFarm();
        Assert.True(player.Quests.IsQuestCompleted(DesignIds.Of(quest)));
    }

    private IEnumerator BackToFarm()
    {
        yield return player.Settle();
        yield return player.UntilMainHud();
    }

    private IEnumerator RepairSawmill()
    {
        var sawmill = player.EntitiesOf(Sawmill).Single();
        for (var step = 0; step < 2; step++)
        {
            yield return GetAll(player.Zone.ConstructionLogic.GetRequiredMaterials(sawmill));
            yield return player.Open<BuildingStagesScreen>(sawmill);
            yield return player.Click(player.Screen<BuildingStagesScreen>().Card.CompleteStageButton);
            yield return BackToFarm();
        }
    }

    private IEnumerator Build(Key workshop)
    {
        yield return player.LookAt(player.ObjectOf(player.EntitiesOf(FeedMill)[0]).Transform.Position + new Vector3(4, 0, 0));
        yield return player.OpenBuildMenu(MarketScreenView.TabType.ProductionBuildings);
        yield return player.Click(player.CardOf(workshop).ItemButton);
        yield return player.UntilOpen<ConfirmPanelView>();
        yield return player.Wait(0.6f);
        yield return player.ConfirmPreview();
        yield return BackToFarm();
    }

    private IEnumerator MendWindmill()
    {
        for (var step = 0; step < 8; step++)
        {
            // The coins are collected last, because seeds cost some.
            yield return GetAll(Info.Stage.VisualProgressionBuildingInfo.GetNextStepCost(PGB_Feedmill).Reverse());
            yield return LookAtWindmill();
            yield return player.Click(WindmillBubble.UpgradeView.SubmitButton);
            yield return BackToFarm();
        }
    }

    private IEnumerator LookAtWindmill()
    {
        yield return player.LookAt(player.ObjectOf(Windmill).Transform.Position);
        yield return player.Wait(0.5f);
        if (Player.Reachable.Contains(WindmillBubble.Button))
            yield return player.Click(WindmillBubble.Button);
        yield return player.Wait(1.2f);
    }

    private IEnumerator GetAll(IEnumerable<ZoneIntData> goods) => goods.ToList().Select(Get).GetEnumerator();

    private IEnumerator Get(ZoneIntData wanted)
    {
        for (var turn = 0; player.AmountOf(wanted.ZoneType) < wanted.Value; turn++)
        {
            Assert.True(turn < 6, $"The newcomer can't come by {wanted.ZoneType}.");
            yield return wanted.ZoneType switch
            {
                WoodLogs or Stones => Gather(wanted.ZoneType),
                Wheat => Farm(),
                Eggs => KeepHens(),
                Screws or SoftCurrency => Deliver(wanted.ZoneType),
                _ => Make(player.Zone.GameDesign.Recipes.First(recipe => recipe.ProducedGood == wanted.ZoneType)),
            };
            yield return BackToFarm();
        }
    }

    private IEnumerator Gather(Key good)
    {
        var obstacle = player.Zone.GameDesign.CollectableLoot.Where(loot => loot.Loot is [var first, ..] && first.Resource == good)
            .SelectMany(loot => player.EntitiesOf(loot.CollectableType))
            .MinBy(id => Vector3.Distance(player.ObjectOf(id).Transform.Position, player.FarmerPlace));
        yield return player.Clear(obstacle);
        yield return player.Until(() => !player.Entities.Contains(obstacle));
    }

    private IEnumerator Farm()
    {
        var plots = player.EntitiesOf(FarmPlot);
        if (plots.FindAll(plot => player.Zone.ProductionLogic.TryGetProduction(plot) is null) is [_, ..] bare)
            yield return player.Sweep(Wheat, bare);
        yield return player.Skip(TimeSpan.FromMinutes(1));
        yield return player.Sweep(None, plots);
    }

    private IEnumerator KeepHens()
    {
        yield return Get(1 * ChickenFeed);
        yield return player.Sweep(ChickenFeed, player.EntitiesOf(ChickensFeedingSlot)[0]);
        yield return player.Skip(TimeSpan.FromMinutes(1));
        yield return player.Click(player.EntitiesOf(Chicken)[0]);
    }

    private IEnumerator Make(ZoneRecipeConfig recipe)
    {
        yield return GetAll(recipe.Ingredients.Reverse());
        yield return player.Open<ProductionScreenView>(player.EntitiesOf(recipe.ProductionLocations[0])[0]);
        yield return player.StartRecipe(recipe.ProducedGood);
        yield return player.Skip(TimeSpan.FromMinutes(1));
        yield return player.Click(player.Screen<ProductionScreenView>().CloseScreenButtons[0]);
    }

    private IEnumerator Deliver(Key reward)
    {
        yield return player.OpenBench();
        var card = player.Bench.TaskView.SpawnedTasks.First(task => task.Rewards.Any(paid => paid.ZoneType == reward));
        for (var move = 0; !card.IsFulfilled(); move++)
        {
            Assert.True(move < 100, "The task can't be fulfilled.");
            yield return Merge(keep: [.. card.TaskItem.Requirements.Select(static item => item.ZoneType)])
                ?? player.Click(Drawer);
            yield return player.Wait(0.3f);
        }

        yield return player.Wait(1);
        yield return player.Click(card.DeliverButton);
        yield return player.Wait(2);
        yield return player.CloseBench();
    }

    private IEnumerator? Merge(List<Key> keep)
    {
        var rules = player.Zone.MergeTwoLogic;
        var pieces = player.Bench.BoardItemViews.Values
            .Where(piece => !rules.IsCellCovered(Board, piece.Entity) && !rules.IsCellLocked(Board, piece.Entity, out _)
                && !player.Zone.MergeTwoItemBubbleLogic.IsInBubble(piece.Entity))
            .ToList();
        return (
            from moved in pieces
            where !moved.IsHidden && !keep.Contains(moved.CurrentItem)
            from target in pieces
            where moved != target && rules.TryGetEntityCombinationResult(Board, moved.Entity, target.Entity, out _)
            select player.Drag(moved, target)).FirstOrDefault();
    }
}
