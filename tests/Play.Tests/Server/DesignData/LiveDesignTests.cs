/*
 * Starts plays on drafts of the design sheets instead of the finished documents. The constructor
 * writes the drafts and switches the live design on before each test, and Dispose puts back the
 * static key tables afterwards. One script harvests, travels and then edits a sheet in the running
 * game, and the other waits for a cinematic.
 */
using Pallmere.Content.Startup;
using Pallmere.Design;
using Pallmere.Pipeline;

namespace Pallmere.Play.Tests;

/// <summary>Tests the game on the authoring assets, in the way that a designer runs it.</summary>
public sealed class LiveDesignTests : IDisposable
{
    private readonly AssetStore _store = AssetStore.Open();

    public LiveDesignTests()
    {
        Draft.Write(Draft.AllSheets);
        ZavirazozAzureduvService.SetEnabled(true);
        _store.IsPlaying = true;
    }

    public void Dispose()
    {
        // The key names and their mapping are static and outlive this test, so they are set back
        // to those of the design documents for the tests that follow.
        _store.Dispose();
        GameEnum<Key>.Initialize(DesignDocuments.KeyNames);
        DesignDocuments.KeyMapping.Initialize();
    }

    [Fact]
    public void The_game_runs_on_the_assets_and_follows_an_edit_without_a_restart() => Player.Play(HarvestTravelAndEdit);

    [Fact]
    public void A_cinematic_plays_from_its_key() => Player.Play(Arrive, new PlaySetup { PlaysTutorial = true });

    private static IEnumerator Arrive(Player player) => player.Until(() => player.Services.CinematicService.IsCinematicPlaying());

    private static IEnumerator HarvestTravelAndEdit(Player player)
    {
        // Without this check the test could pass on the ordinary design and prove nothing about
        // the assets.
        Assert.IsType<DavoDesignAccess>(player.Zone.GameDesign);
        var plot = player.EntitiesOf(Key.FarmPlot)[0];
        var wheat = player.AmountOf(Key.Wheat);
        yield return player.Sweep(Key.None, plot);
        yield return player.Until(() => player.AmountOf(Key.Wheat) > wheat);

        yield return player.Travel(EntityIdConstants.StageC1S1);
        Assert.Distinct(player.Zone.GetStateContainer().Stages.SelectMany(stage => stage.ProcessData).Select(x => x.ProcessId));
        yield return player.Travel(EntityIdConstants.HomeStage);

        var trees = player.NearestOf(ZoneArchetype.Collectable).Where(id => player.TypeOf(id) == Key.AshTreeSmall);
        var eggs = player.AmountOf(Key.Eggs);
        // The edit comes while the game runs and before the tree is cleared. The wait below only
        // ends if clearing gives exactly the 3 eggs set here.
        new DavoDesignEditor().CollectableLoot.Set(Words.LootOf(Key.AshTreeSmall, energy: 4, new ZoneIntData(Key.Eggs, 3)));
        yield return player.Clear(trees.First());
        yield return player.Until(() => player.AmountOf(Key.Eggs) == eggs + 3);
    }
}
