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
