namespace Pallmere.Content.World;

/// <summary>
/// Defines the ground below objects. Nothing grows below buildings, and there is bare earth around a house. Natural objects stand in the
/// grass.
/// </summary>
internal static class GroundPatches
{
    // The layer of the ground that contains the paths in every land.
    private const int PathLayer = 2;
    private const float LeastHouse = 2.5f;

    private static readonly Dictionary<Vector2, SplatMapPatch> BySize = [];

    public static SplatMapPatch? Under(WorldObjectComponent subject)
    {
        if (ZoneKeyLookUp.GetArchetype(subject.ZoneType) is ZoneArchetype.Collectable or ZoneArchetype.ResourceFactoryCollectableType)
            return null;
        var size = subject.FootprintSize;
        return BySize.GetValueOrDefault(size) ?? (BySize[size] = Paint(size));
    }

    private static SplatMapPatch Paint(Vector2 size)
    {
        var patch = new SplatMapPatch();
        patch.Resize(size.X, size.Y);
        if (Math.Min(size.X, size.Y) < LeastHouse)
            return patch;
        patch.AddTerrainLayer(PathLayer);
        for (var y = 0; y < patch.ResolutionY; y++)
        {
            for (var x = 0; x < patch.ResolutionX; x++)
                patch.SetOpacityMask(x, y, Inside(x, patch.ResolutionX) * Inside(y, patch.ResolutionY));
        }

        return patch;

        static float Inside(int texel, int count) => texel == 0 || texel == count - 1 ? 0.62f : 1;
    }
}
