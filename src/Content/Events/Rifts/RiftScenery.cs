/*
 * Builds the scene of a rift and hands its parts to one ProceduralEnvironmentView. The land comes
 * first, because the view is given its terrain, its meadows and its surface. The water has no mesh
 * at that moment: Sea waits until the heights of the land change, and then makes the shore water
 * over the land and a ring of open water around it.
 */
namespace Pallmere.Content.Events;

/// <summary>Creates the empty land on which every rift is generated, and the water around it.</summary>
internal static class RiftScenery
{
    public const float Height = 14;

    private const int Size = 96;
    private const int PixelsPerUnit = 2;

    public static SceneObject Build(ZoneStageMetaConfig stage)
    {
        var root = new SceneObject("Rift");
        // RiftLands.All must hold at least one land, as the ground starts with the layers of the
        // first. A side of 96 units has 97 heights, one at each end of every unit, and 192 pixels,
        // as many as the color map.
        var data = new TerrainData(new Vector3(Size, Height, Size), Size + 1, Size * PixelsPerUnit, RiftLands.All[0].Look.Layers);
        var colors = new TerrainColorMap(Size * PixelsPerUnit);
        // The land must be sown before the view is made below, which looks up the child "Meadows"
        // and relies on finding it.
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

    /// <summary>Adds the water when the land has been generated, because the shores depend on its heights.</summary>
    private sealed class Sea : Component
    {
        /// <summary>
        /// The side of a piece of water in world units. The distant world bends down, and the edges of larger pieces would be visible.
        /// </summary>
        private const int Piece = Size / 6;

        private const int PiecesToHorizon = 18;

        public required TerrainSurface Land { get; init; }

        /// <summary>
        /// The handler ignores which part has changed and floods the whole land.
        /// </summary>
        protected override void OnCreated() => Land.Data.HeightsChanged += (_, _, _, _) => Flood();

        private static Mesh OpenWater()
        {
            // Six pieces span the land and 18 more lie on either side, so there are 42 pieces and
            // 43 corners in a row. Shifted by 18 pieces of 16 units, they reach from -288 to 384,
            // while the land covers 0 to 96.
            const int Across = Size / Piece + 2 * PiecesToHorizon, Corners = Across + 1;
            var corners = Enumerable.Range(0, Corners * Corners).Select(static i => new Vector2(i % Corners, i / Corners));
            // A piece is numbered by its first corner, so a row counts 43 and not 42: piece (0, 1)
            // starts at corner 43. The 36 pieces over the land are left out.
            var pieces = Enumerable.Range(0, Across * Across).Select(static i => (X: i % Across, Y: i / Across))
                .Where(static at => !IsLand(at.X) || !IsLand(at.Y)).Select(static at => (uint)(at.Y * Corners + at.X));
            return new Mesh(
                [.. corners.Select(static at => Piece * (at - new Vector2(PiecesToHorizon))).Select(static at =>
                    new Vertex(new(at.X, 0, at.Y), VectorMaths.Up, Color.White.ToBytes(), new(2.3f, 0)))],
                [.. pieces.SelectMany(static i => new[] { i, i + Corners, i + Corners + 1, i, i + Corners + 1, i + 1 })]);

            static bool IsLand(int piece) => piece is >= PiecesToHorizon and < PiecesToHorizon + Size / Piece;
        }

        private void Flood()
        {
            // The level is measured from the foot of the land at this moment, so the water must
            // have its final height before the heights change. The child is lowered by the same
            // amount, which brings it back to the foot of the land.
            var level = Transform.Position.Y - Land.Transform.Position.Y;
            var overLand = new SceneObject("Over the land", SceneObject) { Transform = { LocalPosition = new(0, -level, 0) } };
            SceneryPieces.Flood(overLand, Land.Data, level, Size);
            var sea = SceneryPieces.Water(SceneObject, Materials.DeepWater);
            sea.Mesh = sea.Own(OpenWater());
        }
    }
}
