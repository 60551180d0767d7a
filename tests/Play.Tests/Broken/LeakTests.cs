/*
 * Repeats the same tour of screens, buildings and stages, and checks that objects, subscriptions,
 * graphics objects and memory don't keep growing. The first round warms up the game and isn't
 * measured, and after each later one the garbage is collected and a census and a stock are taken.
 * The checks come after the last round and look for steady growth, because single numbers vary. A
 * restart before the first round also shows whether a closed game is released.
 */
using System.Runtime.CompilerServices;

namespace Pallmere.Play.Tests;

[LongPlays]
public class LeakTests
{
    private static readonly ZoneArchetype[] Buildings =
    [
        ZoneArchetype.ProductionBuilding, ZoneArchetype.ConversionBuilding, ZoneArchetype.ServiceBuilding,
        ZoneArchetype.ProgressionBuilding,
        ZoneArchetype.MerchantBuildingType, ZoneArchetype.NpcHomesType, ZoneArchetype.StorageType, ZoneArchetype.BoatType,
    ];

    /// <param name="isThorough">Whether to click each kind of building on the farm as well, and to draw everything.</param>
    [Theory, InlineData(5, false), InlineData(20, true, Explicit = true)]
    public void Opening_screens_and_visiting_every_stage_again_and_again_leaves_nothing_behind(int rounds, bool isThorough)
    {
        Player.Play(Script, isThorough ? new() { PlayedToLevel = 20 } : new PlaySetup { Level = 20, AfterQuest = "OpenWindmill" });

        IEnumerator Script(Player player)
        {
            // Only a weak reference may be kept, because a local variable of an iterator can live
            // on as a field and would itself hold the closed game.
            var closedGame = new WeakReference(player.Services.MessageHub);
            yield return player.Restart();

            yield return Round(player, isThorough);
            var stocks = new List<Stock>();
            Dictionary<string, (int Count, Census.Way Way)>? growing = null;
            for (var round = 2; round <= rounds; round++)
            {
                yield return Round(player, isThorough);
                // Garbage must be gone before the census, or objects that nobody holds any more
                // would count as growth. The frame afterwards lets the game finish what it does on
                // its next update.
                GC.Collect();
                GC.WaitForPendingFinalizers();
                yield return null;
                // Each census is compared with what was left of the one before. A kind with the
                // counts 4, 5, 5 drops out at the third and can't come back, even if it grows
                // later.
                growing = StillGrowing(player, growing);
                stocks.Add(Stock.Of(player));
            }

            Assert.False(closedGame.IsAlive);
            Assert.True(growing!.Count == 0, string.Join('\n', growing.Select(static kind => $"{kind.Value.Count}: {kind.Value.Way}")));
            // One step without growth is enough, so 10, 11, 11, 12 passes and 10, 11, 12, 13
            // fails.
            AssertSomeRest(stocks.ConvertAll(static stock => stock.Subscriptions));
            AssertSomeRest(stocks.ConvertAll(static stock => stock.GpuObjects));
            // With first rounds of 300 and 310 megabytes, the lower of the last two may be 326 at
            // most. Five rounds give four measurements, just enough to keep the two pairs apart.
            AssertLevel(stocks.ConvertAll(static stock => stock.Megabytes), leeway: 16);
        }
    }

    /// <summary>Returns what grows in every round. Other changes come from pools that fill up and from chests.</summary>
    private static Dictionary<string, (int Count, Census.Way Way)> StillGrowing(
        Player player, Dictionary<string, (int Count, Census.Way Way)>? before) =>
        Census.Take([player.Services, .. LoadedScenes.FindAll<Component>(includeInactive: true)])
            .Where(kind => before == null || before.TryGetValue(kind.Key, out var earlier) && kind.Value.Count > earlier.Count)
            .ToDictionary();

    /// <summary>
    /// Checks that the numbers don't grow in every round. A picture or a bubble can appear late, but a leak grows each time.
    /// </summary>
    private static void AssertSomeRest(List<int> numbers, [CallerArgumentExpression(nameof(numbers))] string what = "") =>
        Assert.True(numbers.Zip(numbers.Skip(1)).Any(static pair => pair.Second <= pair.First), $"{what}: {string.Join(", ", numbers)}");

    /// <summary>Compares the first two rounds with the last two, because a chest may have appeared or disappeared in one of them.</summary>
    private static void AssertLevel(List<int> numbers, int leeway, [CallerArgumentExpression(nameof(numbers))] string what = "") =>
        Assert.True(numbers[^2..].Min() <= numbers[..2].Max() + leeway, $"{what}: {string.Join(", ", numbers)}");

    private static IEnumerator Round(Player player, bool isThorough)
    {
        // The seed stays the same, so that the rounds are comparable.
        var way = new Monkey(player, seed: 0);
        yield return way.FindTheWayBack();
        // The names are copied first, because each visit changes the open views.
        foreach (var element in player.OpenViews.Where(view => view.Contains("Hud", StringComparison.OrdinalIgnoreCase)).ToList())
        {
            var screen = player.Services.UiServiceWrapper.GetOpenScreens().FirstOrDefault(screen => $"{screen.UiDefinition}" == element);
            // A part of the HUD that has closed meanwhile or has no button is passed over.
            if (screen?.SceneObject.GetInChildren<Button>() is not null && element != "HudExtraButton")
                yield return SeeAndLeave(player.ClickHud(element));
        }

        // One building of each type is enough, and the short version clicks none.
        foreach (var building in isThorough ? Buildings.SelectMany(player.EntitiesOf).DistinctBy(player.TypeOf) : [])
            yield return SeeAndLeave(way.Click(building));

        var stages = player.Zone.GameDesign.StageConfigs.Where(stage => stage.StageType == ZoneStageType.Exploration);
        // The home stage comes last, so that each round ends on the farm where the next one
        // begins.
        foreach (var stage in stages.Select(stage => stage.StageId).Append(EntityIdConstants.HomeStage).ToList())
            yield return SeeAndLeave(player.Travel(stage));

        yield return player.Picture("leak-round");

        IEnumerator SeeAndLeave(IEnumerator deed)
        {
            yield return deed;
            yield return player.Wait(1);
            // Drawing is switched on for two frames only, and only in the thorough version, so
            // that what a screen needs for drawing is created without slowing the whole tour.
            Frame.IsDrawing = isThorough;
            yield return player.Robot.Frames(2);
            Frame.IsDrawing = false;
            yield return way.FindTheWayBack();
        }
    }

    /// <summary>
    /// What is measured after a round. The memory comes first, and its full collection runs before
    /// the other two numbers are read.
    /// </summary>
    private sealed record Stock(int Megabytes, int GpuObjects, int Subscriptions)
    {
        public static Stock Of(Player player) => new(
            (int)(GC.GetTotalMemory(forceFullCollection: true) >> 20),
            Gpu.ObjectCount,
            Census.CountSubscriptions(player.Services.MessageHub, player.Services.TickProvider));
    }
}
