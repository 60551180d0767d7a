namespace Game.Shared;

/// <summary>Under which names downloaded design data are kept, by the number of the document or stage.</summary>
public class GameDesignServerManifest
{
    public Dictionary<int, string> GameDesignData = [];
    public Dictionary<int, string> StageConfigs = [];
    public Dictionary<int, string> StageStates = [];
}
