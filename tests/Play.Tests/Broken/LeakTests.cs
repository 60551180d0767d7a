namespace Pallmere.Play.Tests;

public class LeakTests
{
    /// <summary>Subscriptions, scene objects and what lies on the graphics card are all among what the census counts.</summary>
    [Theory, InlineData(5), InlineData(20, Explicit = true)]
    public void Opening_every_screen_of_the_hud_and_visiting_every_stage_again_and_again_leaves_nothing_behind(int rounds)
    {
        Player.Play(Script, new PlaySetup { Level = 20, AfterQuest = "OpenWindmill" });

        IEnumerator Script(Player player)
        {
            yield return Round(player);
            yield return Round(player);
            var counts = new List<OrderedDictionary<string, (int Count, Census.Way Way)>>();
            for (var round = 2; round <= rounds; round++)
            {
                counts.Add(Census.Take([player.Services, .. LoadedScenes.FindAll<Component>()]));
                if (round < rounds)
                    yield return Round(player);
            }

            // Pools fill up and chests turn up now and then; only a leak grows in every round.
            var grown = (from kind in counts[^1]
                         let numbers = counts.ConvertAll(census => census.GetValueOrDefault(kind.Key).Count)
                         where numbers.Zip(numbers.Skip(1)).All(pair => pair.Second > pair.First)
                         select $"{string.Join(", ", numbers)}: {kind.Value.Way}").ToList();
            Assert.True(grown is [], string.Join("\n", grown));
        }
    }

    private static IEnumerator Round(Player player)
    {
        var way = new Monkey(player, seed: 0);
        yield return way.FindTheWayBack();
        foreach (var element in player.OpenViews.Where(view => view.Contains("Hud", StringComparison.OrdinalIgnoreCase)).ToList())
        {
            var screen = player.Services.UiServiceWrapper.GetOpenScreens().FirstOrDefault(screen => $"{screen.UiDefinition}" == element);
            if (screen?.SceneObject.GetInChildren<Button>() is null || element == "HudExtraButton")
                continue;
            yield return player.ClickHud(element);
            yield return player.Wait(1);
            yield return way.FindTheWayBack();
        }

        var stages = player.Zone.GameDesign.StageConfigs.Where(stage => stage.StageType == ZoneStageType.Exploration);
        foreach (var stage in stages.Select(stage => stage.StageId).Append(EntityIdConstants.HomeStage).ToList())
        {
            yield return player.Travel(stage);
            yield return way.FindTheWayBack();
        }

        yield return player.Picture("leak-round");
    }
}
