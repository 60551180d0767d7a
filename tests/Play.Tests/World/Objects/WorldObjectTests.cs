/*
 * Checks how the objects of the world are made, from the prefabs in the asset database to the
 * views that appear on the farm. The tests cover every state chart, the pace and batches of
 * loading, and objects whose model is missing. UnveilAll opens the current stage to set many
 * objects loading at once, and HasView tells when one of them is complete. Loading goes on over
 * frames, so checks wait on a condition or count what is shown from frame to frame.
 */
namespace Pallmere.Play.Tests;

public class WorldObjectTests
{
    [Fact]
    public void Every_template_makes_its_chart_and_all_that_stands_at_home_comes_to_rest_with_a_view()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            var database = BuiltInResources.Find<GameAssetDatabase>(GameAssetDatabase.ResourceName)!;
            var expected = 0;
            var made = 0;
            foreach (var category in new[] { AssetCategory.StateChartPrefab, AssetCategory.WorldObjectPrefab })
            {
                foreach (var (reference, _) in database.GetAllAssetsWithZoneType(category))
                {
                    expected++;
                    player.Services.AssetService.LoadAssetReference<SceneObject>(reference, prototype =>
                    {
                        if (prototype!.Get<WorldObjectStateChart>() is { } chart)
                            StateChartFactory.Create(chart.SetupStateChart);
                        // Assets without a chart count as made too, or the total would never be
                        // reached.
                        made++;
                    });
                }
            }

            // Zero made equals zero expected, so the second condition keeps an empty database from
            // passing.
            yield return player.Until(() => made == expected && made > 0);

            // A chart that never comes to rest would stop the frame for ever.
            UnveilAll(player);
            yield return player.Until(() => player.Entities.TrueForAll(id => HasView(player, id)), 60);
            yield return player.Wait(1);
            Assert.All(player.Entities, id => Assert.True(player.ObjectOf(id).Get<WorldObjectStateChart>()!.RootStateChart.IsActive));
        }
    }

    [Fact]
    public void What_is_unveiled_appears_two_a_frame_in_one_batch_and_a_batch_ends_even_with_nothing_to_load()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            var batches = new List<string>();
            player.Services.MessageHub.Subscribe<AssetBatchLoadingStartedEvent>(_ => batches.Add("start"));
            player.Services.MessageHub.Subscribe<AssetBatchLoadingCompleteEvent>(_ => batches.Add("end"));
            var before = Shown();
            UnveilAll(player);
            // More than two new entities are needed, or the limit of two a frame would hold
            // without being tested.
            Assert.True(player.Entities.Count > before + 2);
            var atOnce = Shown();
            yield return player.Robot.Frames(1);
            // With 10 shown before the frame, 10 to 12 may be shown after it, but not 13.
            Assert.InRange(Shown() - atOnce, 0, 2);
            yield return player.Until(() => batches.Contains("end"), 60);
            Assert.Equal(player.Entities.Count, Shown());
            Assert.Equal(["start", "end"], batches);

            var gone = player.EntitiesOf(ZoneArchetype.Collectable)[0];
            // An entity is announced as created and removed again before a frame passes, so its
            // batch has nothing left to load. The batch must still send its end, or whoever waits
            // for it would wait for ever.
            player.Publish(new WorldObjectsCreatedEvent(player.CurrentStage, [gone], SelectAfterCreated: false));
            player.Arrange(game => game.UnveilLogic.RemoveEntity(gone));
            player.Publish(new WorldObjectRemovedEvent(gone, default, Instant: false));
            yield return player.Robot.Frames(3);
            Assert.Null(player.Services.WorldAssetService.GetWorldObject(gone));
            Assert.Equal(["start", "end", "start", "end"], batches);

            int Shown() => player.Entities.Count(id => player.Services.WorldAssetService.GetWorldObject(id) != null);
        }
    }

    /// <summary>
    /// The two cases differ in what is logged: without an id only the warning is expected, while an
    /// unknown id must also be named in a message.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("A model that isn't in the catalogue")]
    public void An_object_without_a_model_shows_the_placeholder_and_holds_nobody_up(string? model)
    {
        Player.Play(Script);

        IEnumerator Script(Player player)
        {
            player.ExpectWarning("SoftCurrency has no model");
            if (model != null)
                player.Expect(model);
            var node = new LoadViewStateChart { AssetReference = new() { GUID = model }, LoadedStateChart = new BlockClickStateChart() };
            var subject = new Template(() => WorldObjectBuilder.Build(Key.SoftCurrency, _ => node)).Instantiate()
                .Get<WorldObjectComponent>()!;
            yield return player.Until(() => subject.IsViewLoaded, 1);
            Assert.Equal("Placeholder", subject.LoadedView!.Name);
            // The chart that follows the view has to start even though only the placeholder was
            // loaded.
            Assert.True(node.LoadedStateChart.IsActive);
        }
    }

    /// <summary>
    /// An object can be registered before its view has loaded, so both are asked for.
    /// </summary>
    private static bool HasView(Player player, EntityId id) =>
        player.Services.GameWorldReferenceService.TryGetWorldReference(id, out var subject) && subject.IsViewLoaded;

    private static void UnveilAll(Player player) => player.Arrange(game =>
    {
        foreach (var group in player.Services.ZoneInfoService.GameDesign.StageUnveilGroups)
        {
            // The state is asked for at each group, because an earlier cascade may have opened it
            // already.
            if (group.StageId == player.CurrentStage && !game.UnveilLogic.IsGroupUnveiled(group.Id))
                game.UnveilLogic.UnveilGroupCascading(group.Id, Time.UtcNow);
        }
    });
}
