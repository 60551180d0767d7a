using System.Numerics;
using Pallmere.Engine.Maths;
using Pallmere.Shared.World;

namespace Pallmere.Design;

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
        var x = Math.Max(1, footprint.GridSizeX);
        var y = Math.Max(1, footprint.GridSizeY);
        var size = new Vector3(x * Cell.WorldSize, height, y * Cell.WorldSize);
        asset.AddClassConfig(new PrefabPlaceholderConfig { Bounds = new Bounds(new Vector3(0, height / 2, 0), size) });
    }
}
