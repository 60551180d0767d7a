namespace Pallmere.Play.Tests;

public class LeakTests
{
    private const long Megabyte = 1 << 20;

    private static readonly ZoneArchetype[] Buildings =
    [
        ZoneArchetype.ProductionBuilding, ZoneArchetype.ConversionBuilding, ZoneArchetype.ServiceBuilding,
            ZoneArchetype.ProgressionBuilding,
        ZoneArchetype.MerchantBuildingType, ZoneArchetype.NpcHomesType, ZoneArchetype.StorageType, ZoneArchetype.BoatType,
    ];

    /// <param name="isThorough">Also clicks each kind of building on the farm, and draws all that it sees.</param>
    [Theory, InlineData(5, false), InlineData(20, true, Explicit = true)]
    public void Opening_screens_and_visiting_every_stage_again_and_again_leaves_nothing_behind(int rounds, bool isThorough)
    {
        Player.Play(Script, isThorough ? new() { PlayedToLevel = 20 } : new PlaySetup { Level = 20, AfterQuest = "OpenWindmill" });

        IEnumerator Script(Player player)
        {
            var closedGame = new WeakReference(player.Services.MessageHub);
            yield return player.Restart();

            var stocks = new List<Stock>();
            for (var round = 1; round <= rounds; round++)
            {
                yield return Round(player, isThorough);
                GC.Collect();
                GC.WaitForPendingFinalizers();
                yield return null;
                if (round >= 2)
                    stocks.Add(Stock.Of(player));
            }

            var (second, last) = (stocks[0], stocks[^1]);
            Assert.False(closedGame.IsAlive);
            Assert.Empty(KindsThatGrewInEveryRound(stocks));
            Assert.Equal(second.Subscriptions, last.Subscriptions);
            Assert.InRange(last.GpuObjects, 1, second.GpuObjects);
            Assert.InRange(last.Bytes, 1, second.Bytes + 20 * Megabyte);
        }
    }

    /// <summary>Pools fill up and chests turn up now and then; only a leak grows in every round.</summary>
    private static IEnumerable<string> KindsThatGrewInEveryRound(List<Stock> stocks) =>
        from kind in stocks[^1].Objects
        let numbers = stocks.ConvertAll(stock => stock.Objects.GetValueOrDefault(kind.Key).Count)
        where numbers.Zip(numbers.Skip(1)).All(pair => pair.Second > pair.First)
        select $"{string.Join(", ", numbers)}: {kind.Value.Way}";

    private static IEnumerator Round(Player player, bool isThorough)
    {
        var way = new Monkey(player, seed: 0);
        yield return way.FindTheWayBack();
        foreach (var element in player.OpenViews.Where(view => view.Contains("Hud", StringComparison.OrdinalIgnoreCase)).ToList())
        {
            var screen = player.Services.UiServiceWrapper.GetOpenScreens().FirstOrDefault(screen => $"{screen.UiDefinition}" == element);
            if (screen?.SceneObject.GetInChildren<Button>() is not null && element != "HudExtraButton")
                yield return SeeAndLeave(player.ClickHud(element));
        }

        foreach (var building in isThorough ? Buildings.SelectMany(player.EntitiesOf).DistinctBy(player.TypeOf) : [])
            yield return SeeAndLeave(way.Click(building));

        var stages = player.Zone.GameDesign.StageConfigs.Where(stage => stage.StageType == ZoneStageType.Exploration);
        foreach (var stage in stages.Select(stage => stage.StageId).Append(EntityIdConstants.HomeStage).ToList())
            yield return SeeAndLeave(player.Travel(stage));

        yield return player.Picture("leak-round");

        IEnumerator SeeAndLeave(IEnumerator deed)
        {
            yield return deed;
            yield return player.Wait(1);
            Frame.IsDrawing = isThorough;
            yield return player.Robot.Frames(2);
            Frame.IsDrawing = false;
            yield return way.FindTheWayBack();
        }
    }

    private sealed record Stock(
        long Bytes, int GpuObjects, Dictionary<string, int> Subscriptions, OrderedDictionary<string, (int Count, Census.Way Way)> Objects)
    {
        public static Stock Of(Player player) => new(
            GC.GetTotalMemory(forceFullCollection: true),
            Gpu.ObjectCount,
            Census.SubscriptionsAt(player.Services.MessageHub, player.Services.TickProvider),
            Census.Take([player.Services, .. LoadedScenes.FindAll<Component>(includeInactive: true)]));
    }
}
