namespace Game.Shared;

/// <summary>The names under which downloaded design data are stored, by the number of the document or stage.</summary>
public class GameDesignServerManifest
{
    public Dictionary<int, string> GameDesignData = [];
    public Dictionary<int, string> StageConfigs = [];
    public Dictionary<int, string> StageStates = [];
}
