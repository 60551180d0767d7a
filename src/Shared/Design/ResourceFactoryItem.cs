using Modules.ZoneSimulation.Config;

namespace Game.Shared;

/// <summary>The model that stands in a resource factory for one of its goods.</summary>
public struct ResourceFactoryItemConfig : IZoneKeyConfig
{
    public Key ResourceType;
    public PrefabAssetReference Prefab;
    public int OrderIndex;
    public string LocaKey;

    public readonly Key KeyId => ResourceType;
}

public sealed class ResourceFactoryItemSetting : ConfiguredAsset
{
    public Key ResourceType { get; init; }
    public PrefabAssetReference Prefabs { get; init; } = new();
    public int OrderIndex { get; init; }
    public string LocaKey { get; init; } = "";
}
