using Pallmere.Design;

namespace Pallmere.Content.Startup;

public static class NewGameDocuments
{
    /// <summary>The state on which a first start begins, without a running game.</summary>
    public static ZoneStateContainer Read()
    {
        var player = PallmereJsonConvert.DeserializeObject<ZonePlayerState>(
            DesignDocuments.Read(DocumentNames.Of(GameDesign.GENERATED_ZonePlayerState)).Text)!;
        return new ZoneStateContainer([.. new[] { EntityIdConstants.HomeStage, player.CurrentStage }.Distinct().Select(ReadStage)], player, []);
    }

    /// <summary>A stage as the player first finds it.</summary>
    public static ZoneStageState ReadStage(EntityId stage) =>
        PallmereJsonConvert.DeserializeFromDatabase<ZoneStageState>(DesignDocuments.Read(DocumentNames.OfStageState(stage)).Text)!;
}
