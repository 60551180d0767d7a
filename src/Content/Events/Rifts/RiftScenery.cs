namespace Pallmere.Content.Events;

/// <summary>The bare land that every rift is grown on, and the water around it.</summary>
internal static class RiftScenery
{
    public const float Height = 14;

    private const int Size = 96;
    private const int PixelsPerUnit = 2;

    public static SceneObject Build(ZoneStageMetaConfig stage)
    {
        var root = new SceneObject("Rift");
        var data = new TerrainData(new Vector3(Size, Height, Size), Size + 1, Size * PixelsPerUnit, RiftLands.All[0].Look.Layers);
        var colors = new TerrainColorMap(Size * PixelsPerUnit);
        var land = Meadows.Sow(
            SceneryPieces.Land(new GroundPainter(data, 768) { ColorMap = colors }, Vector3.Zero), new(colors.Size, colors.Size));
        land.SetParent(root);
        SceneryPieces.Floor(new(stage.OffsetX, stage.OffsetY, stage.OffsetZ), stage.Width, stage.Height, static (_, _) => true)
            .SetParent(root);
        root.Add(new ProceduralEnvironmentView
        {
            Terrain = land.Get<TerrainView>()!,
            MicroVegetation = land.Find("Meadows")!.Get<MicroVegetationView>()!,
            TerrainColorMap = colors,
            WaterPlane = new SceneObject("Water", root).Add(new Sea { Land = land.Get<TerrainSurface>()! }).Transform,
            PropsRoot = new SceneObject("Props", root),
        });
        return root;
    }

    /// <summary>Takes its shores from the land when that has its heights.</summary>
    private sealed class Sea : Component
    {
        private const float Horizon = 300;

        public required TerrainSurface Land { get; init; }

        protected override void OnCreated() => Land.Data.HeightsChanged += (_, _, _, _) => Flood();

        private static Mesh OpenWater()
        {
            Vector2[] shore = [new(0, 0), new(0, Size), new(Size, Size), new(Size, 0)];
            var corners = shore.Concat(shore.Select(static corner => corner + Horizon * (2 * corner / Size - Vector2.One)));
            return new Mesh(
                [.. corners.Select(static at => new Vertex(new(at.X, 0, at.Y), VectorMaths.Up, Color.White.ToBytes(), new(2.3f, 0)))],
                [.. new uint[] { 0, 1, 2, 3 }.SelectMany(
                    static i => new[] { i, 4 + i, 4 + (i + 1) % 4, i, 4 + (i + 1) % 4, (i + 1) % 4 })]);
        }

        private void Flood()
        {
            var level = Transform.Position.Y - Land.Transform.Position.Y;
            Add(WaterMesh.Build(Land.Data, level, Size, deep: false), Materials.Water, -level);
            Add(WaterMesh.Build(Land.Data, level, Size, deep: true), Materials.DeepWater, -level);
            Add(OpenWater(), Materials.DeepWater, 0);
        }

        private void Add(Mesh mesh, Material material, float height)
        {
            var water = new SceneObject(
                "Surface", SceneObject) { Layer = WorldLayers.Water, Transform = { LocalPosition = new(0, height, 0) } }
                .Add(new MeshRenderer { Material = material, CastsShadows = false });
            water.Mesh = water.Own(mesh);
        }
    }
}
