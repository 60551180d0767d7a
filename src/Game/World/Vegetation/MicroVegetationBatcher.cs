namespace Pallmere.Game.World;

/// <summary>
/// Collects the plants of a patch into one draw for each kind and bed. Beds are small, so that distant ones can show fewer plants.
/// </summary>
internal sealed class MicroVegetationBatcher(SceneObject parent)
{
    private const float BedSize = 8;
    private const float ThinnedFrom = 30;

    private readonly Dictionary<(Mesh Mesh, Material Material, int X, int Z), (MicroVegetationEntry Entry, List<Plant> Plants)> _beds = [];

    public List<InstancedRenderer> Batches { get; } = [];

    /// <param name="matrix">The plant's position, rotation and scale in the world.</param>
    /// <param name="rank">Plants with the highest rank are removed first when a bed shows fewer plants.</param>
    public void AddElement(MicroVegetationEntry entry, in Matrix4x4 matrix, Color tint, float rank)
    {
        var key = (entry.Mesh, entry.Material, (int)MathF.Floor(matrix.M41 / BedSize), (int)MathF.Floor(matrix.M43 / BedSize));
        if (!_beds.TryGetValue(key, out var bed))
            _beds[key] = bed = (entry, []);
        bed.Plants.Add(new Plant(matrix, tint, rank));
    }

    /// <summary>Replaces the earlier batches with the plants that were added.</summary>
    public void Finish(bool castsShadows)
    {
        Batches.ForEach(static batch => batch.SceneObject.DestroyNow());
        Batches.Clear();
        Matrix4x4.Invert(parent.Transform.ToWorld, out var toLocal);
        foreach (var (entry, plants) in _beds.Values)
        {
            var batch = new SceneObject("Bed", parent) { Layer = parent.Layer }.Add(new InstancedRenderer
            {
                Mesh = entry.Mesh, Material = entry.Material, CastsShadows = castsShadows && entry.CastsShadows,
                ThinnedFrom = ThinnedFrom, FarthestView = entry.FarthestView,
            });
            plants.Sort(static (left, right) => left.Rank.CompareTo(right.Rank));
            batch.Set([.. plants.Select(plant => plant.Matrix * toLocal)], [.. plants.Select(static plant => plant.Tint)]);
            Batches.Add(batch);
        }

        _beds.Clear();
    }

    private readonly record struct Plant(Matrix4x4 Matrix, Color Tint, float Rank);
}
