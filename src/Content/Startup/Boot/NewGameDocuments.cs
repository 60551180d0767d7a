using Pallmere.Design;
using Pallmere.Pipeline;

namespace Pallmere.Content.Startup;

public static class NewGameDocuments
{
    /// <summary>Reads the state with which a new game begins. The game doesn't have to be running.</summary>
    public static ZoneStateContainer Read()
    {
        var player = PallmereJsonConvert.DeserializeObject<ZonePlayerState>(
            DesignDocuments.Read(DocumentNames.Of(GameDesign.GENERATED_ZonePlayerState)).Text)!;
        return new ZoneStateContainer(
            [.. new[] { EntityIdConstants.HomeStage, player.CurrentStage }.Distinct().Select(ReadStage)], player, []);
    }

    /// <summary>Reads the initial state of a stage.</summary>
    public static ZoneStageState ReadStage(EntityId stage) =>
        PallmereJsonConvert.DeserializeFromDatabase<ZoneStageState>(DesignDocuments.Read(DocumentNames.OfStageState(stage)).Text)!;

    /// <summary>Creates a simulation without listeners. The names of the design must have been loaded.</summary>
    /// <param name="otherStages">The stages that the simulation may visit, apart from the farm.</param>
    public static ZoneSimulation Simulate(ZoneStateContainer state, IEnumerable<EntityId> otherStages) =>
        PipelineZoneStateSharedCode.CreateZoneSimulation(
            state, new ZoneGameDesignAccess(ReadDesign(otherStages.Prepend(EntityIdConstants.HomeStage))));

    public static ZoneConfigContainer ReadDesign(IEnumerable<EntityId> stages) => new(
        [.. stages.Select(stage => DesignDocuments.ReadRecord<ZoneStageConfig>(DocumentNames.OfStageConfig(stage)))],
        DesignDocuments.ReadRecord<ZonePlayerConfig>(DocumentNames.Of(GameDesign.GENERATED_ZonePlayerConfig)),
        DesignDocuments.ReadRecord<ZoneGuildConfig>(
            DocumentNames.Of(GameDesign.GENERATED_ZoneGuildConfig), PallmereJsonConvert.JsonParserType.Standard));
}
