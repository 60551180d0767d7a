/*
 * Supplies the shape, colour, icon and size that PrefabPlaceholder.AdaptPlaceHolderPrefab applies,
 * keyed by zone type.
 */
using Modules.ZoneSimulation.Config;

namespace Pallmere.Shared.World;

/// <summary>Configures what replaces a model that is missing.</summary>
public sealed class PrefabPlaceholderConfig : IZoneKeyConfig
{
    public Key ZoneType;
    /// <summary>
    /// The placeholder stands on the bottom of these bounds: a centre height of 1 and a size of 2
    /// put its base at 0.
    /// </summary>
    public Bounds Bounds;
    public Color Color = new(0.5f, 0.5f, 0.5f);
    public Texture? Icon;
    public Texture? IconOverlay;
    public PlaceHolderType PlaceHolderType;

    public Key KeyId => ZoneType;
}
