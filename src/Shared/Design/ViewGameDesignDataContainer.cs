/*
 * Keeps highlight sizes and factory items as lists and answers lookups by Key from them. Each
 * lookup structure is built when it is first needed, so the lists must be filled before that.
 */
using Modules.ZoneSimulation;
using Modules.ZoneSimulation.Logic.Collections;

namespace Game.Shared;

/// <summary>Design data that only the views need.</summary>
public sealed class ViewGameDesignDataContainer : ConfiguredAsset, IViewGameDesignData
{
    /// <summary>The size of the mark around an object to which the player is led.</summary>
    public struct HighlightConfig
    {
        public Key ZoneType;
        public float Height;
        public float Radius;
    }

    public List<HighlightConfig> HighlightConfigs = [];
    public List<ResourceFactoryItemConfig> RecourseFactoryList = [];

    private readonly ZoneDataAccessFactory.DataCache _dataCache = new();
    private Dictionary<Key, ResourceFactoryItemConfig>? _resourceFactoryItems;

    /// <summary>
    /// Items added to the list after the first read don't appear here. Two items with the same
    /// ResourceType make ToDictionary throw.
    /// </summary>
    public IReadOnlyDictionary<Key, ResourceFactoryItemConfig> ResourceFactoryItems =>
        _resourceFactoryItems ??= RecourseFactoryList.ToDictionary(item => item.ResourceType);

    private IZoneListReadAccess<HighlightConfig, Key> HighlightRadiusResolver =>
        field ??= ZoneDataAccessFactory.CreateSingleContainerListResolver(config => config.ZoneType, ref HighlightConfigs, _dataCache);

    public HighlightConfig GetHighlight(Key zoneType) => HighlightRadiusResolver.Get(zoneType);
}
