using Pallmere.Design;

namespace Pallmere.Content.Events;

/// <summary>The scene of the truffle hunt: a long clearing in an autumn wood. The board runs along x.</summary>
internal static class TruffleWood
{
    private const float LandSize = 128;

    /// <summary>Sixteen tiles by six.</summary>
    private static readonly Vector2 Clearing = new(32, 12);

    private static readonly Vector3 LandCorner = new((Clearing.X - LandSize) / 2, 0, (Clearing.Y - LandSize) / 2);

    private static readonly StageLook Look = StageLooks.HazelGap with
    {
        Ground = Color.Lerp(Palette.Meadow, Palette.Moss, 0.4f), GroundShade = Color.Lerp(Palette.Moss, Palette.Amber, 0.45f),
    };

    private static readonly Lazy<GroundPainter> Ground = new(Paint);

    public static SceneObject Build(SoundEffects sounds)
    {
        var root = new SceneObject("Truffle wood");
        var land = SceneryPieces.Land(Ground.Value, LandCorner);
        land.SetParent(root, keepWorldPlacement: false);
        Plant(root);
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
        root.SetLayerOfSubtree(WorldLayers.TileEvent);
        return root;
    }

    private static SceneObject Cell()
    {
        var cell = new SceneObject("Tile");
        var content = new SceneObject("Content", cell);
        var bed = Kinds.Thing("Tile bed", static () => new Sculptor()
            .Paint(Palette.Soil, Look.Way).Block(default, new(1.9f, 0.03f, 1.9f), 0, 0.97f), isOnGround: false);
        var cover = TruffleHuntModels.LeafPile.Make();
        foreach (var part in new[] { bed, cover })
        {
            part.SetParent(cell, keepWorldPlacement: false);
            part.Add<SelectableObjectView>();
        }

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

    private static float DistanceFromClearing(Vector2 place) => Vector2.Distance(place, Vector2.Clamp(place, Vector2.Zero, Clearing));

    /// <summary>Trees keep further away on the two sides from which the camera looks.</summary>
    private static void Plant(SceneObject root)
    {
        var random = new Random(50);
        for (var i = 0; i < 900; i++)
        {
            var place = new Vector2(random.Range(-22, Clearing.X + 24), random.Range(-22, Clearing.Y + 24));
            var (isTree, isInFront) = (i % 3 == 0, place.X < 0 || place.Y < 0);
            if (DistanceFromClearing(place) < (!isTree ? 0.9f : isInFront ? 6 : 2.2f))
                continue;
            var thing = (i % 9) switch
            {
                0 or 3 => Kinds.Plant("Wood maple", () => Trees.Maple()),
                6 => Kinds.Plant("Wood pine", () => Trees.Pine()),
                1 => Kinds.Plant("Wood bush", () => Trees.Bush()),
                2 or 4 => Kinds.Thing("Wood mushrooms", Plants.Mushrooms),
                _ => Kinds.Plant("Wood tuft", () => Plants.Tuft()),
            };
            thing.SetParent(root, keepWorldPlacement: false);
            (thing.Transform.LocalPosition, thing.Transform.LocalRotation) =
                (new(place.X, 0, place.Y), Rotation.Euler(0, random.Range(0, 360), 0));
            thing.Transform.LocalScale = new Vector3(random.Range(0.8f, 1.2f));
        }
    }

    private static GroundPainter Paint()
    {
        var data = new TerrainData(new Vector3(LandSize, 1, LandSize), 33, 257, Look.Layers);
        var (side, corner) = (data.WeightResolution, new Vector2(LandCorner.X, LandCorner.Z));
        var weights = new float[side, side, Look.Layers.Length];
        for (var i = 0; i < side * side; i++)
        {
            var (row, column) = int.DivRem(i, side);
            var place = corner + new Vector2(column, row) / (side - 1) * LandSize;
            var patch = Math.Max(
                Smoothing.Rise(0.48f, 0.66f, Noise.Perlin(place.X * 0.22f + 30, place.Y * 0.22f + 30)),
                    Smoothing.Rise(1.5f, 0, DistanceFromClearing(place)));
            (weights[row, column, 0], weights[row, column, 1]) = (1 - patch, patch);
        }

        data.SetWeights(0, 0, weights);
        return new GroundPainter(data, 1024);
    }
}
