/*
 * Builds the scene in which the Truffle Hunt is played, and the template of one tile. The board
 * starts at the origin, and the land, the trail, the camp and the fence are all laid out from
 * Clearing. Build takes the painted ground, adds the plants and the furniture, hands the parts to
 * a TileEventSceneView and sets the layer of the whole tree last. DistanceFromClearing is shared
 * by the planting and the painting, so the trees and the bare soil keep to the same outline.
 */
using Pallmere.Design;

namespace Pallmere.Content.Events;

/// <summary>Creates the scene of the Truffle Hunt: a long clearing in an autumn wood, with the board along x.</summary>
internal static class TruffleWood
{
    private const float LandSize = 128;

    /// <summary>The size of the board, which has sixteen by six tiles.</summary>
    private static readonly Vector2 Clearing = new(32, 12);

    /// <summary>
    /// Centers the land on the board: (32 - 128) / 2 is -48 and (12 - 128) / 2 is -58, so the land
    /// covers -48 to 80 along x and -58 to 70 along z. Clearing must be declared above, as this
    /// reads it during initialization.
    /// </summary>
    private static readonly Vector3 LandCorner = new((Clearing.X - LandSize) / 2, 0, (Clearing.Y - LandSize) / 2);

    /// <summary>
    /// The copy changes three colors and leaves the look it starts from as it is.
    /// </summary>
    public static readonly StageLook Look = StageLooks.HazelGap with
    {
        Ground = Color.Lerp(Palette.Meadow, Palette.Moss, 0.4f),
        GroundShade = Color.Lerp(Palette.Moss, Palette.Amber, 0.45f),
        Way = Color.Lerp(Palette.Timber, Palette.Path, 0.35f),
    };

    /// <summary>
    /// Plant keeps a circle of 2 units around this point free, and Furnish puts the tent there.
    /// </summary>
    private static readonly Vector2 Camp = new(-5.5f, 10.5f);

    /// <summary>
    /// The trail ends at (0, 5), on the short edge of the board. It is kept free of plants and
    /// painted as trodden ground.
    /// </summary>
    private static readonly Trail Way = new(new(-40, -8), new(-22, 1), new(-12, 2), new(-6, 5), new(0, 5));

    private static readonly (string Name, Func<Sculptor> Model)[] Canopy =
    [
        ("maple", static () => Trees.Maple()), ("second maple", static () => Trees.Maple(2)), ("pine", static () => Trees.Pine()),
        ("birch", static () => Trees.Birch()),
        ("red maple", static () => Trees.Maple(3).Recolor(static (color, _) => color * new Color(1, 0.68f, 0.8f))),
    ];

    /// <summary>
    /// Repeated entries make a plant more likely, as each entry has the same chance: litter is
    /// picked three times in eight and ferns twice.
    /// </summary>
    private static readonly (string Name, Func<Sculptor> Model)[] Undergrowth =
    [
        ("litter", TruffleHuntModels.Litter), ("litter", TruffleHuntModels.Litter), ("litter", TruffleHuntModels.Litter),
        ("toadstools", TruffleHuntModels.Toadstools), ("ferns", RiftModels.Ferns), ("ferns", RiftModels.Ferns),
        ("bush", static () => Trees.BerryBush()), ("mushrooms", Plants.Mushrooms),
    ];

    /// <summary>
    /// The ground is painted on first use and then reused by later calls of Build. Reading Look or
    /// Exhibit for the map does not start the painting.
    /// </summary>
    private static readonly Lazy<GroundPainter> Ground = new(Paint);

    /// <summary>Adds what the map shows of the wood.</summary>
    public static Sculptor Exhibit(Sculptor islet) => islet
        .Put(Trees.Maple(), new(-1.2f, 0, 0.9f), 0, 0.8f).Put(Trees.Maple(2), new(1.3f, 0, 1), 0, 0.7f)
        .Put(TruffleHuntModels.LeafPile.Shape(0), new(1.3f, 0, -0.9f), 0, 0.8f)
        .Put(TruffleHuntModels.Toadstools(), new(-0.3f, 0, -1.5f), 0, 1.4f);

    public static SceneObject Build(SoundEffects sounds, AudioContainer song)
    {
        var root = new SceneObject("Truffle wood");
        var land = SceneryPieces.Land(Ground.Value, LandCorner);
        land.SetParent(root, keepWorldPlacement: false);
        Plant(root);
        Furnish(root);
        // The grid of tiles needs no offset, because the corner of the board is the origin of the
        // root. The template makes a tile through Cell, which sets the layers of the tile itself.
        root.Add(new TileEventSceneView
        {
            Weather = NewKeys.Noon,
            Sun = new SceneObject("Sun", root).Add<Light>(),
            Terrain = land.Get<TerrainView>()!,
            CullingMask = Layers.MaskOf(WorldLayers.TileEvent) | Layers.MaskOf(Layers.Default),
            CameraBoundsPadding = (Top: 3, Right: 0, Bottom: 0, Left: 0),
            TileGridRoot = new SceneObject("Tiles", root).Transform,
            TileCellPrefab = new Template(Cell),
            PlayerView = new SceneObject("Figure", root).Add(new PlayerVisualizationView()),
            EasyTileRemoveEffectDefinition = VisualEffects.Leaves,
            NormalTileRemoveEffectDefinition = VisualEffects.Chips,
            DifficultTileRemoveEffectDefinition = VisualEffects.Pebbles,
            StartUseToolAudioContainer = sounds.Tap,
            UseSingleCellToolAudioContainer = sounds.Dig,
            UseExpandingColumnToolAudioContainer = sounds.CutGrass,
            UseSurroundingCellsToolAudioContainer = sounds.Pig,
            CollectRewardAudioContainer = sounds.Loot,
            CollectMissionAudioContainer = sounds.TurnPage,
            StageExitViewType = UiViewTypes.Get(nameof(TileEventStageExitView)),
            TileEventMainScreenViewType = UiViewTypes.Get(nameof(TileEventMainScreenView)),
        });
        root.Add(new SceneryPieces.InterludeMusic { Song = song });
        // This must come after everything has been added, since it reaches the objects that are
        // below the root at this moment.
        root.SetLayerOfSubtree(WorldLayers.TileEvent);
        return root;
    }

    /// <summary>
    /// Makes one tile from a bed of soil, a pile of leaves that covers it, an empty holder for the
    /// content and a separate click target. The bed is 1.88 wide on a tile of 2 units, which leaves
    /// a narrow gap between neighbors.
    /// </summary>
    private static SceneObject Cell()
    {
        var cell = new SceneObject("Tile");
        var content = new SceneObject("Content", cell);
        var bed = Kinds.Thing("Tile bed", static () => new Sculptor()
            .Paint(Palette.Soil, Color.Lerp(Palette.Path, Palette.Amber, 0.3f)).Block(default, new(1.88f, 0.03f, 1.88f), 0, 0.97f),
                isOnGround: false);
        var cover = TruffleHuntModels.LeafPile.Make();
        foreach (var part in new[] { bed, cover })
        {
            part.SetParent(cell, keepWorldPlacement: false);
            part.Add<SelectableObjectView>();
        }

        // The target is created after this call so that it keeps the clickable layer. If it were
        // created earlier, the call would overwrite that layer.
        cell.SetLayerOfSubtree(WorldLayers.TileEvent);
        var target = new SceneObject("Target", cell) { Layer = WorldLayers.Clickable };
        cell.Add(new TileEventCellView
        {
            ClickableCollider = target.Add(new BoxCollider()),
            ClickableObject = target.Add(new ClickableObject { FeedbackTransform = content.Transform }),
            Content = content,
            HiddenEmptyPlaceholder = cover,
        });
        return cell;
    }

    /// <summary>
    /// Gives 0 for a place on the board and otherwise the distance to its nearest edge or corner:
    /// from (35, 16) the nearest point is (32, 12), so the result is 5.
    /// </summary>
    private static float DistanceFromClearing(Vector2 place) => Vector2.Distance(place, Vector2.Clamp(place, Vector2.Zero, Clearing));

    /// <summary>Adds the trees. They are farther away on the two sides from which the camera looks.</summary>
    private static void Plant(SceneObject root)
    {
        // The fixed seed gives the same wood on each build. Another draw, or a changed limit,
        // shifts the numbers that follow and thereby rearranges the remaining plants.
        var random = new Random(50);
        for (var i = 0; i < 1200; i++)
        {
            var place = new Vector2(random.Range(-22, Clearing.X + 24), random.Range(-22, Clearing.Y + 24));
            // One try in four is a tree, so at most 300 trees and 900 smaller plants are set, less
            // those that are too close.
            var isTree = i % 4 == 0;
            var isInFront = place.X < 0 || place.Y < 0;
            // The room is the smallest distance to the board, the trail and the circle of the
            // camp. A tree at (36, 6) has 4 units and stands, since 2.6 are enough there. At (16,
            // -4) it also has 4 but is skipped, because the front side asks for 5.
            var room = Math.Min(DistanceFromClearing(place), Math.Min(Way.DistanceTo(place), Vector2.Distance(place, Camp) - 2));
            if (room < (!isTree ? 1.4f : isInFront ? 5 : 2.6f))
                continue;
            var (name, model) = random.Pick(isTree ? Canopy : Undergrowth);
            Put(root, Kinds.Plant($"Wood {name}", model), place, random.Range(0, 360), random.Range(0.8f, 1.3f));
        }
    }

    /// <summary>Adds the camp of the truffle hunters, and a fence along the far sides of the board.</summary>
    private static void Furnish(SceneObject root)
    {
        Put(root, BellwetherTopModels.Tent.Make(), Camp, 15, 1.2f);
        Put(root, Kinds.Thing("Woodpile", Yard.Woodpile), Camp + new Vector2(2.4f, 2), 10);
        Put(root, Kinds.Thing("Wheelbarrow", Yard.Wheelbarrow), new(-2.6f, 1.5f), 150, 1.2f);
        Put(root, Kinds.Thing("Signpost", Yard.Signpost), new(-2.4f, 7.6f), 40, 1.2f);
        // The step must equal the length of a railing, which is 4. Eight pieces then cover 0 to 32
        // without a gap, and three more cover 0 to 12 on the short side, turned so that they run
        // along z.
        for (var x = 0f; x < Clearing.X; x += 4)
            Put(root, Kinds.Thing("Wood fence", Fence), new(x, Clearing.Y + 0.6f));
        for (var y = 0f; y < Clearing.Y; y += 4)
            Put(root, Kinds.Thing("Wood fence", Fence), new(Clearing.X + 0.6f, y), -90);

        static Sculptor Fence() => new Sculptor().Railing(default, new(4, 0, 0), 0.8f);
    }

    /// <summary>
    /// The y of a place becomes the z of the scene, and the height is 0. All three parts of the
    /// local placement are overwritten, so whatever the thing had before is lost.
    /// </summary>
    private static void Put(SceneObject root, SceneObject thing, Vector2 place, float turn = 0, float scale = 1)
    {
        thing.SetParent(root, keepWorldPlacement: false);
        thing.Transform.LocalPosition = new Vector3(place.X, 0, place.Y);
        thing.Transform.LocalRotation = Rotation.Euler(0, turn, 0);
        thing.Transform.LocalScale = new Vector3(scale);
    }

    /// <summary>
    /// Paints three layers: the ground, patches on it, and the trodden soil of the board and the
    /// trail. The look must have at least three layers, and weights of further ones stay 0.
    /// </summary>
    private static GroundPainter Paint()
    {
        var data = new TerrainData(new Vector3(LandSize, 1, LandSize), 33, 257, Look.Layers);
        var side = data.WeightResolution;
        var corner = new Vector2(LandCorner.X, LandCorner.Z);
        var weights = new float[side, side, Look.Layers.Length];
        for (var i = 0; i < side * side; i++)
        {
            var (row, column) = int.DivRem(i, side);
            // Dividing by one less than the side puts the first and the last point exactly on the
            // edges of the land. Rows run along z and columns along x.
            var place = corner + new Vector2(column, row) / (side - 1) * LandSize;
            var fray = Noise.Perlin(place.X * 0.8f + 90, place.Y * 0.8f + 90);
            // The limits are in falling order, so the value is 1 near the board or trail and sinks
            // to 0 farther out. Noise makes the border ragged: where it is 0.5, the soil is bare
            // up to 0.5 units away and has faded out at 1.2.
            var trodden = Smoothing.Rise(1, 0.3f, Math.Min(DistanceFromClearing(place), Way.DistanceTo(place)) - fray + 0.3f);
            // Patches get a share of what the trodden soil leaves, so the three weights add up to
            // 1 and the first cannot become negative. With 0.5 trodden and a patch noise of 0.4,
            // the patch is 0.2 and the ground 0.3.
            var patch = Smoothing.Rise(0.44f, 0.62f, Noise.Perlin(place.X * 0.22f + 30, place.Y * 0.22f + 30)) * (1 - trodden);
            weights[row, column, 0] = 1 - patch - trodden;
            weights[row, column, 1] = patch;
            weights[row, column, 2] = trodden;
        }

        data.SetWeights(0, 0, weights);
        return new GroundPainter(data, 1024);
    }
}
