namespace Modules.ZoneSimulation.State;

/// <summary>The names that saves and the server use for the parts of a player's state.</summary>
public static class GameStateContainerIds
{
    public const string All = "all";
    public const string StagePrefix = "zone";
    public const string HomeStage = "zone";
    public const string CharacterData = "character";
    public const string StageData = "zone_EntityId: ";
    public const string ProceduralStageConfigSuffix = "; config";

    public static string ToProceduralStageConfig(EntityId stageId) => $"{StageData}{stageId.Key}{ProceduralStageConfigSuffix}";

    public static bool IsProceduralStageConfig(string id) =>
        id.StartsWith(StageData, StringComparison.Ordinal) && id.EndsWith(ProceduralStageConfigSuffix, StringComparison.Ordinal);
}
