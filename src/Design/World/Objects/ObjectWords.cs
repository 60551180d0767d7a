using System.Numerics;
using Pallmere.Engine.Maths;
using Pallmere.Shared.World;

namespace Pallmere.Design;

public static partial class Words
{
    /// <summary>
    /// Declares an object that covers cells and can't be moved. Screens show a photograph of its model, except for animals, which have
    /// drawn icons.
    /// </summary>
    public static KeyDraft Thing(Key key, ZoneArchetype archetype, (int X, int Y) size)
    {
        var thing = Declare(key, archetype, Group.WorldObject).WithDefault(FootprintOf(key, size));
        return archetype is ZoneArchetype.Animals or ZoneArchetype.Blocker or ZoneArchetype.SpawnPoint
            ? thing
            : thing.In(Group.GenerateTexture);
    }

    public static ZoneFootprintConfig FootprintOf(Key key, (int X, int Y) size) =>
        new() { ZoneType = key, GridSizeX = size.X, GridSizeY = size.Y };
}

public sealed partial class KeyDraft
{
    /// <summary>
    /// Sets the height in world units, which is used for the arrow above the object and for its placeholder. Without it, the height is
    /// estimated from the footprint.
    /// </summary>
    public KeyDraft Height(float height)
    {
        Draft.Current.Later(Phase.Changes, () => Placeholders.Add(_asset, height));
        return this;
    }
}

/// <summary>Creates the placeholder box of every type that can be placed. The guidance needs it for its highlight.</summary>
internal static class Placeholders
{
    private const float TallestGuess = 3;

    public static void AddIfMissing(ZoneKeyData asset)
    {
        if (!asset.HasConfig<PrefabPlaceholderConfig>() && asset.TryGetConfig<ZoneFootprintConfig>(out var footprint))
            Add(asset, Math.Min(TallestGuess, Math.Min(footprint.GridSizeX, footprint.GridSizeY) * Cell.WorldSize));
    }

    public static void Add(ZoneKeyData asset, float height)
    {
        var footprint = asset.GetConfig<ZoneFootprintConfig>();

        // An animal covers no cell, but the guidance can point at it.
        var (x, y) = (Math.Max(1, footprint.GridSizeX), Math.Max(1, footprint.GridSizeY));
        var size = new Vector3(x * Cell.WorldSize, height, y * Cell.WorldSize);
        asset.AddClassConfig(new PrefabPlaceholderConfig { Bounds = new Bounds(new Vector3(0, height / 2, 0), size) });
    }
}
