namespace Pallmere.Game.Server;

/// <summary>Lists the files of a download. The key is the number of a <see cref="GameDesign"/> value or a stage.</summary>
public sealed class GameDesignServerManifest
{
    public Dictionary<int, string> GameDesignData { get; init; } = [];
    public Dictionary<int, string>? StageConfigs { get; init; }
    public Dictionary<int, string>? StageStates { get; init; }
}
