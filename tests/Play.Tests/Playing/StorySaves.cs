using Generated;
using Pallmere.Content.Startup;
using Pallmere.Design;
using Pallmere.Design.Tests;

namespace Pallmere.Play.Tests;

/// <summary>Continues a new game with the rules of the game, so that a test begins with a state that a player could have.</summary>
internal static partial class StorySaves
{
    private static void Advance(ZoneStateContainer state, PlaySetup setup)
    {
        var game = Simulate(state, [.. state.Stages.Select(static stage => stage.EntityId).Except([EntityIdConstants.HomeStage])]);

        // The player begins an hour earlier, so that everything that was started has ended.
        var player = new FirstChapter(game, setup.Date.AddHours(-1));
        if (setup.AfterQuest is { } quest)
            player.PlayThrough(quest);
        player.RiseTo(setup.Level);
    }

    public static ZoneSimulation Simulate(ZoneStateContainer state, params EntityId[] otherStages)
    {
        GeneratedJsonInitializer.InitializeGeneratedResolver();
        GameEnum<Key>.Initialize(Read<Dictionary<string, Key>>(GameDesign.GENERATED_ZoneEnum_ZoneKey));
        Read<ZoneEnumsMapping>(GameDesign.GENERATED_ZoneEnumsMapping).Initialize();
        return NewGameDocuments.Simulate(state, otherStages);
    }

    private static T Read<T>(GameDesign document) =>
        PallmereJsonConvert.DeserializeObject<T>(DesignDocuments.Read(DocumentNames.Of(document)).Text)!;
}
