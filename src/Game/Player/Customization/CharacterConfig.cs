namespace Pallmere.Game.Player;

/// <summary>An item of the wardrobe.</summary>
public abstract class CharacterConfig : ConfiguredAsset
{
    /// <summary>
    /// Other items that a figure wears in a preview of this one. For example, a hair colour needs hair that isn't hidden by a hat.
    /// </summary>
    public IReadOnlyList<Key> CustomizationOverridesForPreviewWindows { get; init; } = [];
}
