/*
 * Holds, as a configured asset, the same kinds of values as one ResourceFactoryItemConfig.
 */
namespace Game.Shared;

public sealed class ResourceFactoryItemSetting : ConfiguredAsset
{
    public Key ResourceType { get; init; }
    public PrefabAssetReference Prefabs { get; init; } = new();
    public int OrderIndex { get; init; }
    public string LocaKey { get; init; } = "";
}
