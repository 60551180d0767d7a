namespace Pallmere.Pipeline;

/// <summary>An id with the asset that has it.</summary>
public sealed class IdToData
{
    public int Id;
    public ConfiguredAsset? Data;
    public List<string>? ConfigTypeNames;
    public string Name = "";
    public List<Group>? GroupIds;
}
