using Pallmere.Design.Tests;

namespace Pallmere.Play.Tests;

internal static partial class StorySaves
{
    /// <summary>The saves that were already created. The simulated player needs a second or two for each.</summary>
    private static readonly Dictionary<(string? Quest, int Level, DateTime Date), string> Played = [];

    /// <summary>Creates a new game with access to all stages of the story.</summary>
    public static ZoneSimulation SimulateStory()
    {
        EntityId[] stages =
            [EntityIdConstants.StageC1S1, EntityIdConstants.StageC1S2, EntityIdConstants.StageC1S3, EntityIdConstants.StageC1S4];
        var state = NewGameDocuments.Read();
        state.Stages.AddRange(stages.Select(NewGameDocuments.ReadStage));
        return Simulate(state, stages);
    }

    /// <summary>Returns the state with which a test begins, before its own changes.</summary>
    public static ZoneStateContainer For(PlaySetup setup)
    {
        var key = (setup.AfterQuest, setup.PlayedToLevel, setup.Date);
        var isPlayed = setup.PlayedToLevel > 0 || setup.AfterQuest?.Contains('/') == true;
        var state = !isPlayed ? NewGameDocuments.Read()
            : PallmereJsonConvert.DeserializeObject<ZoneStateContainer>(Played.GetValueOrDefault(key) ?? (Played[key] = Play(setup)))!;
        Advance(state, isPlayed ? setup with { AfterQuest = null } : setup);
        return state;
    }

    /// <summary>Plays the story. It ends on the stage of the quest, or at home.</summary>
    private static string Play(PlaySetup setup)
    {
        var game = SimulateStory();
        // This is early enough for the whole story, so that everything that was started has ended by the time of the test.
        var player = new SimulatedPlayer(game, setup.Date.AddDays(-20));
        if (setup.AfterQuest is { } quest)
            player.PlayThrough(quest);
        player.PlayUntil(() => game.LevelXpLogic.Level >= setup.PlayedToLevel);
        player.TravelTo(
            setup.AfterQuest is null ? EntityIdConstants.HomeStage : game.Quests.GetQuestStageId(Design.DesignIds.Of(setup.AfterQuest)));
        player.PlayUntil(() => true);

        var state = game.GetStateContainer();
        state.Stages.RemoveAll(stage => stage.EntityId != EntityIdConstants.HomeStage && !game.StageLogic.WasStageVisited(stage.EntityId));
        return PallmereJsonConvert.SerializeObject(state);
    }
}
