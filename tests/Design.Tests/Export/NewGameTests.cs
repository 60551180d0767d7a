/*
 * Checks the state in which a new player begins, and that exporting and reading the documents
 * loses nothing. Each test gets its own ExportedGame, while the shipped documents behind it are
 * exported once and shared. The tests ask either the simulation's logic or the loaded state, and
 * the last ones compare exported bytes.
 */
using Modules.ZoneSimulation.Logic;
using Pallmere.Core.Json;

namespace Pallmere.Design.Tests;

public sealed class NewGameTests
{
    private readonly ExportedGame _game = new();

    [Fact]
    public void Every_stage_begins_with_its_start_area_open_and_its_objects_there()
    {
        var unveiling = _game.Simulation.UnveilLogic;

        Assert.All(_game.Design.StageConfigs.Where(stage => stage.StageType != Event), stage =>
            Assert.True(unveiling.IsCellUnveiled(stage.StageId, new Cell(stage.PlayerStartX, stage.PlayerStartY)), stage.Name));
        Assert.NotEmpty(_game.Simulation.EntityQuery.GetAll(Has.LocationState, HomeStage, FarmPlot));
        // At least one area of the home stage must still be veiled, or there would be nothing left
        // to open.
        Assert.Contains(_game.Design.GetStageConfig(HomeStage).StageUnveilGroups, area => !unveiling.IsGroupUnveiled(area.Id));
    }

    [Fact]
    public void One_quest_runs_and_the_player_has_the_starting_values()
    {
        var player = _game.State.Player;

        Assert.Single(_game.Simulation.Quests.GetAllActiveQuests(false, true));
        Assert.Equal((1, 50, 100), (_game.Simulation.LevelXpLogic.Level, player.HardCurrency, player.EnergyData.LastEnergyValue));
        Assert.Equal((HomeStage, OutfitStandard), (player.CurrentStage, player.Customization.Outfit));
        Assert.False(player.RngState.IsInvalid());
        Assert.Contains(PremiumFeature, player.UnlockedFeatures);
        Assert.Contains(player.VideoAds, video => video.EntityId == EntityIdConstants.VideoAdBalloon);
    }

    /// <summary>
    /// The ids are written out because saves refer to them, so an export that numbers the troughs
    /// differently fails. Sorting makes the result independent of the order of the query.
    /// </summary>
    [Fact]
    public void Troughs_that_were_moved_keep_the_ids_under_which_saves_hold_their_feed() => Assert.Equal(
        [1151218253, 2044224871],
        _game.Simulation.EntityQuery.GetAll(Has.LocationState, HomeStage, ChickensFeedingSlot).Select(trough => trough.Key).Order());

    /// <summary>
    /// ExportedGame reads this stage with DeserializeFromDatabase and not with the generated
    /// parser. Writing it again must give the exported bytes, so a property that the reader drops
    /// shows up as a difference.
    /// </summary>
    [Fact]
    public void The_general_reader_gets_all_of_the_home_stage() => Assert.Equal(
        _game.Documents[DocumentNames.OfStageState(HomeStage)], StreamingJson.Serialize(_game.State.GetStage(HomeStage)));

    /// <summary>
    /// The second export runs in the same process, so anything that the first one leaves behind
    /// must not change the result.
    /// </summary>
    [Fact]
    public void The_same_sheets_give_the_same_bytes() => Assert.Equal(_game.Documents, Exporter.Export(Draft.AllSheets));
}
