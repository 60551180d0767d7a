/*
 * Lets views look up highlight sizes and factory items by Key.
 */
namespace Game.Shared;

public interface IViewGameDesignData
{
    ViewGameDesignDataContainer.HighlightConfig GetHighlight(Key zoneType);
    IReadOnlyDictionary<Key, ResourceFactoryItemConfig> ResourceFactoryItems { get; }
}
