using Generated;
using Pallmere.Shared.Utils;

namespace Pallmere.Design;

/// <summary>The names of the exported documents. Those of the stages match a server's archives.</summary>
public static class DocumentNames
{
    public const string ViewData = "GENERATED_ViewGameDesignDataContainer.json";

    /// <summary>Maps the names of quest texts in the language files to the keys that the game uses.</summary>
    public const string QuestTextKeys = "QuestTextKeys.json";

    public const string BalancingHash = PallmereConstants.ClientGameDesignBalancingHashFileName;
    public const string StagesHash = PallmereConstants.ClientGameDesignStagesHashFileName;
    public const string StageHashes = PallmereConstants.ClientGameDesignStagesHashFileNameJson;

    public static string Of(GameDesign document) => $"{document}.json";

    public static string OfStageConfig(EntityId stage) => FormattableString.Invariant($"StageConfigs/GENERATED_{stage.Key}.json");

    public static string OfStageState(EntityId stage) => FormattableString.Invariant($"StageStates/GENERATED_{stage.Key}.json");
}
