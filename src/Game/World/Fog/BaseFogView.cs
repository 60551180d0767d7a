namespace Pallmere.Game.World;

/// <summary>Covers the undiscovered areas with puffs of cloud. Each puff covers as large a square of cells as possible.</summary>
public class BaseFogView : AbstractFogView
{
    /// <summary>The start size of a puff for each world unit of its square's side.</summary>
    public const float SingleCellParticleSize = 210;

    /// <summary>The side of the largest square that a puff covers, in cells.</summary>
    public const int MaxParticleSize = 5;

    /// <summary>The lifetime of a puff that isn't fading.</summary>
    public const float Forever = 1_000_000;

    /// <summary>The share of a thing that must be visible through the fog for the player to notice it.</summary>
    private const float LeastClearness = 0.5f;

    private static readonly int[] ParticleSizes = [MaxParticleSize, 3, 2, 1];

    private readonly List<FogPatch> _patches = [];
    private TerrainSurface? _terrain;

    [Install] public IInfoService InfoService = null!;
    [Install] public ICharacterLocationService CharacterLocationService = null!;
    [Install] public IStagePrefabsService StagePrefabsService = null!;

    /// <summary>The template of a patch, which has a <see cref="FogPatch"/> on its root.</summary>
    public required Template FogPatchTemplate { get; init; }

    /// <summary>The direction from the ground to the camera's usual position, with a length of 1.</summary>
    public Vector3 ToEye { get; init; } = VectorMaths.Up;

    /// <summary>The side of a patch in world units.</summary>
    public int PatchSize { get; init; } = 32;

    /// <summary>Whether hills and river banks are left without fog.</summary>
    public bool MaskFogOnUnevenTerrain { get; init; } = true;

    public float MaxTerrainHeightDifference { get; init; } = 0.25f;

    /// <summary>The steepest ground that fog covers, in degrees.</summary>
    public float MaxTerrainSteepness { get; init; } = 15;

    public EntityId Stage { get; private set; }

    public int PatchCount => _patches.Count;

    protected virtual ZoneStageMetaConfig StageConfig => InfoService.GameDesign.StageConfigs.Get(Stage);

    /// <summary>The unveil groups of all stages.</summary>
    protected virtual IEnumerable<ZoneStageUnveilGroupConfig> GroupConfigs => InfoService.GameDesign.StageUnveilGroups;

    /// <summary>The middles of the things that the player has already discovered.</summary>
    protected virtual IEnumerable<Vector3> ThingsInTheOpen => InfoService.Stage.UnveilInfo.GetActiveEntitiesInStage(Stage)
        .Select(thing => InfoService.Stage.Location.GetWorldPositionFromEntity(thing).ToVector3()
            + VectorMaths.Up * (InfoService.ViewGameDesign.GetHighlight(InfoService.Stage.ZoneType.Get(thing)).Height / 2));

    protected virtual Vector3 PlayerPosition => CharacterLocationService.GetPosition(Stage);

    private int PatchSizeInCells => (int)(PatchSize / Cell.WorldSize);

    public static int GetPatchIndexFromCell(int cellX, int cellY, int patchXCount, int patchSizeInCells) =>
        cellX / patchSizeInCells + cellY / patchSizeInCells * patchXCount;

    /// <summary>Creates the fog. It is called when the stage's scenery is complete.</summary>
    public void Initialize()
    {
        SetStage(InfoService.Player.Stage.CurrentStage);
        SetTerrain(StagePrefabsService.FindObjectOfTypeInStagePrefabs<TerrainView>()?.Terrain);
        Show();
    }

    public void SetStage(EntityId stageId) => Stage = stageId;

    /// <summary>Sets the terrain. Without one, the ground counts as level.</summary>
    public void SetTerrain(TerrainSurface? terrain) => _terrain = terrain;

    public int GetTotalParticlesCount() => _patches.Sum(static patch => patch.ParticleCount);

    public void RecreateParticles() => SetUnveilGroups(InfoService.Stage.UnveilInfo.GetUnveiledGroups(Stage));

    public void SetUnveilGroups(IReadOnlySet<UnveilGroupId> initialUnveilGroups)
    {
        CreateParticles(initialUnveilGroups);
        UnveilGroups(initialUnveilGroups, immediately: true);
    }

    /// <summary>Removes the fog from the groups, beginning with the parts nearest to the player.</summary>
    public void UnveilGroups(IReadOnlySet<UnveilGroupId> groups, bool immediately)
    {
        var player = PlayerPosition;
        var start = _patches.Select(patch => patch.FindNearestParticlePositionToPlayer(groups, player)).OfType<Vector3>()
            .DefaultIfEmpty(player).MinBy(place => Vector3.DistanceSquared(place, player));
        for (var i = _patches.Count - 1; i >= 0; i--)
        {
            _patches[i].UnveilGroups(groups, start, immediately);
            if (!_patches[i].IsCleared())
                continue;
            _patches[i].SceneObject.Destroy();
            _patches.RemoveAt(i);
        }

        GiveWayToThings();
    }

    /// <summary>Returns whether there is fog between the camera and a point.</summary>
    public bool Hides(Vector3 point, Vector3 eye)
    {
        var clearness = 1f;
        var toEye = (eye - point).Normalized();
        foreach (var patch in _patches)
        {
            if (IsBeside(patch, point))
                clearness *= patch.ClearnessOf(point, toEye);
        }

        return clearness < LeastClearness;
    }

    public override bool IsFlatTerrain(int cellX, int cellY, TerrainSurface terrain, Vector3 stagePosition)
    {
        var place = MiddleOf(cellX, cellY, stagePosition);
        var share = (place - terrain.Transform.Position) / terrain.Data.Size;
        return MathF.Abs(terrain.HeightAt(place.X, place.Z) - stagePosition.Y) < MaxTerrainHeightDifference
            && terrain.Data.SteepnessAt(share.X, share.Z) < MaxTerrainSteepness;
    }

    /// <summary>Does nothing here, because a generated stage shows its fog when its ground has been created.</summary>
    protected virtual void Show() { }

    private static Vector3 MiddleOf(int cellX, int cellY, Vector3 corner) =>
        corner + new Vector3(cellX + 0.5f, 0, cellY + 0.5f) * Cell.WorldSize;

    private static bool TakeSquare(HashSet<int> available, int cell, int size, int stageWidth)
    {
        // A square that crosses the stage's edge would continue at the start of the next row.
        if (cell % stageWidth + size > stageWidth)
            return false;
        for (var i = 0; i < size * size; i++)
        {
            if (!available.Contains(cell + i % size + i / size * stageWidth))
                return false;
        }

        for (var i = 0; i < size * size; i++)
            available.Remove(cell + i % size + i / size * stageWidth);
        return true;
    }

    private void GiveWayToThings()
    {
        var things = ThingsInTheOpen.ToList();
        foreach (var patch in _patches)
            patch.GiveWayTo(things.Where(thing => IsBeside(patch, thing)), ToEye);
    }

    /// <summary>Returns whether the patch is near enough for its puffs to cover the point.</summary>
    private bool IsBeside(FogPatch patch, Vector3 point)
    {
        var inside = patch.Transform.ToLocalPoint(point);
        return MathF.Min(inside.X, inside.Z) > -MaxParticleSize && MathF.Max(inside.X, inside.Z) < PatchSize + MaxParticleSize;
    }

    private void CreateParticles(IReadOnlySet<UnveilGroupId> unveiledGroups)
    {
        _patches.Clear();
        while (SceneObject.Children.Count > 0)
            SceneObject.Children[^1].DestroyNow();
        var stage = StageConfig;
        Transform.Position = new Vector3(stage.OffsetX, stage.OffsetY, stage.OffsetZ);

        var patchXCount = (stage.Width + PatchSizeInCells - 1) / PatchSizeInCells;
        var puffs = GroupConfigs.Where(group => group.StageId == Stage && !unveiledGroups.Contains(group.Id))
            .SelectMany(group => Cover(group, stage.Width))
            .GroupBy(puff => GetPatchIndexFromCell(puff.X, puff.Y, patchXCount, PatchSizeInCells), static puff => puff.Particle);
        foreach (var particles in puffs.OrderBy(static particles => particles.Key))
        {
            var patch = FogPatchTemplate.Instantiate(SceneObject).Get<FogPatch>()!;
            patch.Transform.LocalPosition = new Vector3(particles.Key % patchXCount, 0, particles.Key / patchXCount) * PatchSize;
            patch.Initialize([.. particles]);
            _patches.Add(patch);
        }
    }

    private IEnumerable<(int X, int Y, Particle Particle)> Cover(ZoneStageUnveilGroupConfig group, int stageWidth)
    {
        var available = group.Cells.ToHashSet();
        if (_terrain != null && MaskFogOnUnevenTerrain && !group.Flags.IsSet(ZoneStageUnveilGroupFlags.KeepFogOnUnevenTerrain))
            available.RemoveWhere(cell => !IsFlatTerrain(cell % stageWidth, cell / stageWidth, _terrain, Transform.Position));
        foreach (var size in ParticleSizes)
        {
            foreach (var cell in group.Cells)
            {
                ZoneStageUnveilGroupConfig.ToCellCoords(cell, stageWidth, out var x, out var y);
                if (TakeSquare(available, cell, size, stageWidth))
                    yield return (x, y, NewPuff(x, y, size, group.Id, turn: new Random(cell).Range(0, 360)));
            }
        }
    }

    private Particle NewPuff(int x, int y, int size, UnveilGroupId group, float turn)
    {
        var place = MiddleOf(x, y, Transform.Position);
        var ground = Math.Max((_terrain?.HeightAt(place.X, place.Z) ?? place.Y) - place.Y, 0);
        var inCells = new Vector3(x % PatchSizeInCells, 0.5f, y % PatchSizeInCells) + new Vector3(size / 2f);
        return new Particle
        {
            RandomSeed = (uint)group.Key,
            Position = inCells * Cell.WorldSize + new Vector3(0, ground, 0),
            StartSize = SingleCellParticleSize * size * Cell.WorldSize,
            StartLifetime = Forever,
            RemainingLifetime = Forever,
            StartColor = Color.White,
            Rotation = new Vector3(0, 0, turn),
        };
    }
}
