/*
 * Maps each kind of design data to a list of files, where every entry pairs a key with a file
 * name.
 */
namespace Game.Shared;

public enum GameDesignDataType
{
    ALL,
    BALANCING_DATA,
    STAGES_DATA,
}

public class GameDesignDataManifestEntry
{
    public string key = "";
    public string fileName = "";
}

/// <summary>The files that contain the design data.</summary>
[Spare]
public class GameDesignDataManifest : Dictionary<GameDesignDataType, List<GameDesignDataManifestEntry>>;
