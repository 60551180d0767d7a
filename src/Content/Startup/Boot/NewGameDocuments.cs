using Pallmere.Design;
using Pallmere.Pipeline;

namespace Pallmere.Content.Startup;

public static class NewGameDocuments
{
    /// <summary>The state on which a first start begins, without a running game.</summary>
    public static ZoneStateContainer Read()
    {
        var player = PallmereJsonConvert.DeserializeObject<ZonePlayerState>(
            DesignDocuments.Read(DocumentNames.Of(GameDesign.GENERATED_ZonePlayerState)).Text)!;
        return new ZoneStateContainer(
            [.. new[] { EntityIdConstants.HomeStage, player.CurrentStage }.Distinct().Select(ReadStage)], player, []);
    }

    /// <summary>A stage as the player first finds it.</summary>
    public static ZoneStageState ReadStage(EntityId stage) =>
        PallmereJsonConvert.DeserializeFromDatabase<ZoneStageState>(DesignDocuments.Read(DocumentNames.OfStageState(stage)).Text)!;

    /// <summary>The rules over a state, with nobody listening. The design's names must be loaded.</summary>
    /// <param name="otherStages">Those that it may come to, besides the home.</param>
    public static ZoneSimulation Simulate(ZoneStateContainer state, IEnumerable<EntityId> otherStages) =>
        PipelineZoneStateSharedCode.CreateZoneSimulation(
            state, new ZoneGameDesignAccess(ReadDesign(otherStages.Prepend(EntityIdConstants.HomeStage))));

    public static ZoneConfigContainer ReadDesign(IEnumerable<EntityId> stages) => new(
        [.. stages.Select(stage => DesignDocuments.ReadRecord<ZoneStageConfig>(DocumentNames.OfStageConfig(stage)))],
        DesignDocuments.ReadRecord<ZonePlayerConfig>(DocumentNames.Of(GameDesign.GENERATED_ZonePlayerConfig)),
        DesignDocuments.ReadRecord<ZoneGuildConfig>(
            DocumentNames.Of(GameDesign.GENERATED_ZoneGuildConfig), PallmereJsonConvert.JsonParserType.Standard));
}
