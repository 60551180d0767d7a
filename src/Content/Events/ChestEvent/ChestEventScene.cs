/*
 * Builds the scene of the event: a root with the scenery, a camera and a branch of empty path
 * markers. PlaceOf turns a step number and a sideways distance into a position on a winding line.
 * Stones, lanterns, plants, camera places and the painted ground all use it or MiddleAt, so they
 * stay aligned when the curve changes. Build collects the parts in a ChestEventSceneView and sets
 * the layer of the whole tree last. The ground is painted once and shared by later builds.
 */
using Pallmere.Design;

namespace Pallmere.Content.Events;

/// <summary>Creates a path with lanterns through a meadow at dusk. It runs along x and has a lane for each kind of chest.</summary>
internal static class ChestEventScene
{
    /// <summary>
    /// The number of steps. There are two more than a grand prize costs, because the silver and the gold chest still need their own places
    /// one step before it.
    /// </summary>
    private const int Steps = 14;
    private const float StepLength = 2.1f;
    private const float Lane = 1.9f;
    private const float LandSize = 128;

    private static readonly Vector3 LandCorner = new(-36, 0, -LandSize / 2);
    private static readonly Quaternion CameraTurn = Rotation.Euler(30, 84, 0);
    /// <summary>
    /// Lazy, because painting needs Lanterns, which is initialised after this field and would still
    /// be unset if Paint ran here.
    /// </summary>
    private static readonly Lazy<GroundPainter> Ground = new(Paint);

    /// <summary>
    /// Lanterns stand halfway between steps on alternating sides, the first at step 0.5 and the
    /// last at step 15.5, just beyond the goal stone.
    /// </summary>
    private static readonly Vector3[] Lanterns =
        [.. Enumerable.Range(0, Steps + 2).Select(static i => PlaceOf(i + 0.5f, i % 2 == 0 ? 3.7f : -3.7f))];

    public static SceneObject Build()
    {
        var root = new SceneObject("Chest event");
        var scenery = new SceneObject("Scenery", root);
        var land = Under(scenery, SceneryPieces.Land(Ground.Value, LandCorner), LandCorner);
        var figure = new SceneObject("Figure", scenery);
        // The view of the avatar turns its figures towards the viewer of a screen, which is undone here.
        var avatar = Under(figure, new SceneObject("Avatar"), default, -PlayerVisualizationView.FacingThePlayer);
        var camera = new SceneObject("Camera", root) { Transform = { LocalRotation = CameraTurn } };
        camera.Add(new VirtualCamera { Priority = GameCamera.EnabledCameraPriority + 1, FieldOfView = 44 });
        Plant(scenery);

        root.Add(new ChestEventSceneView
        {
            Weather = NewKeys.Night,
            Sun = scenery.Add(new SunLightView { Light = new SceneObject("Sun", scenery).Add<Light>() }),
            Terrain = land.Get<TerrainView>()!,
            Scenery = scenery,
            Figure = figure.Transform,
            PlayerView = avatar.Add(new PlayerVisualizationView()),
            ActivityMapping = Interactions.HumanActivities,
            ChestInteractionActivity = Key.Picking,
            EventPath = LayPath(root, scenery),
            Camera = camera,
            // The sky and the fireflies of the weather are on the default layer.
            CullingMask = Layers.MaskOf(WorldLayers.ChestEvent) | Layers.MaskOf(Layers.Default),
            ChestWorldOffset = new(1.1f, 0, 0),
            BronzeChest = Chest(scenery, TreasureModels.WoodenChest, 1),
            SilverChest = Chest(scenery, TreasureModels.SilverChest, 1.15f),
            GoldChest = Chest(scenery, TreasureModels.GoldenChest, 1.3f),
        });
        // Must follow everything that attaches children, including LayPath, Chest and Plant. The
        // culling mask admits only this layer and the default one, and a child added later
        // wouldn't get the layer from this call.
        root.SetLayerOfSubtree(WorldLayers.ChestEvent);
        return root;
    }

    /// <summary>
    /// The path swings up to 1.4 to either side of z = 0, with a full wave about every 39 units.
    /// </summary>
    private static float MiddleAt(float x) => 1.4f * MathF.Sin(x * 0.16f);

    /// <summary>
    /// Steps may be fractional. Side is measured along z, not at a right angle to the bend. Step 2
    /// gives x = 4.2 and z = 0.87 plus side.
    /// </summary>
    private static Vector3 PlaceOf(float step, float side = 0) => new(step * StepLength, 0, MiddleAt(step * StepLength) + side);

    /// <summary>
    /// Overwrites the local placement that the thing had before, and returns the thing so that
    /// calls can be chained.
    /// </summary>
    private static SceneObject Under(SceneObject parent, SceneObject thing, Vector3 place, float turn = 0, float scale = 1)
    {
        thing.SetParent(parent, keepWorldPlacement: false);
        thing.Transform.LocalPosition = place;
        thing.Transform.LocalRotation = Rotation.Euler(0, turn, 0);
        thing.Transform.LocalScale = new Vector3(scale);
        return thing;
    }

    private static ChestEventPath LayPath(SceneObject root, SceneObject scenery)
    {
        var markers = new SceneObject("Path", root);
        Under(scenery, Kinds.Thing("Goal arch", ChestEventModels.GoalArch), PlaceOf(Steps + 1.6f));
        Under(scenery, ChestEventModels.FireflyJar.Make(), PlaceOf(Steps + 2.4f), scale: 1.6f);
        return markers.Add(new ChestEventPath
        {
            Start = Stone(PlaceOf(0)),
            StartCamera = CameraAt(0),
            Steps = [.. Enumerable.Range(1, Steps).Select(step =>
                new PathStep(Marker(PlaceOf(step, Lane)), Stone(PlaceOf(step)), Marker(PlaceOf(step, -Lane)), CameraAt(step)))],
            Goal = Stone(PlaceOf(Steps + 1)),
            GoalCamera = CameraAt(Steps),
        });

        Transform Marker(Vector3 place) => Under(markers, new SceneObject("Marker"), place).Transform;

        // Starts 1.9 steps ahead, then goes back 14 units along the z axis as turned by
        // CameraTurn, and up by 0.6. The camera has the same turn, so it looks at the path ahead
        // from each marker.
        Transform CameraAt(int step) =>
            Marker(PlaceOf(step + 1.9f) - Vector3.Transform(new Vector3(0, 0, 14), CameraTurn) + new Vector3(0, 0.6f, 0));

        // The stone belongs to the scenery, the returned marker to the path. The turn grows with
        // x, so neighbours look different: 84 degrees for step 1 and 168 for step 2.
        Transform Stone(Vector3 place)
        {
            Under(scenery, Kinds.Thing("Stepping stone", ChestEventModels.SteppingStone), place, place.X * 40);
            return Marker(place);
        }
    }

    private static ChestEventChestView Chest(SceneObject scenery, ModelKit kit, float scale)
    {
        var chest = Under(scenery, new SceneObject(kit.Name), default);
        // Only the inner model is turned and scaled. The effects hang on the outer object, so they
        // don't grow with the chest. The kit must have a part named Lid, or building the view
        // fails.
        var model = Under(chest, kit.Make(), default, 90, scale);
        return chest.Add(new ChestEventChestView
        {
            Lid = model.Find("Lid")!.Transform,
            OpenAngle = TreasureModels.OpenAngle,
            FadeObjectView = model.Add<FadeObjectView>(),
            AppearVfx = Effect(VisualEffects.Dust),
            IdleVfx = Effect(VisualEffects.Sparkle, loops: true),
            CollectVfx = Effect(VisualEffects.Confetti),
            DisappearVfx = Effect(VisualEffects.Dust),
        });

        ParticleSystem Effect(VisualEffectDefinition effect, bool loops = false)
        {
            var particles = Under(chest, VisualEffects.TemplateOf(effect).Instantiate(), new(0, 0.4f, 0)).Get<ParticleSystem>()!;
            particles.PlaysOnEnable = false;
            particles.Loops = loops;
            return particles;
        }
    }

    private static void Plant(SceneObject scenery)
    {
        // The fixed seed repeats the same meadow at each build. An additional draw changes
        // everything that is drawn after it.
        var random = new Random(49);
        foreach (var place in Lanterns)
            Under(scenery, TreasureModels.Lantern.Make(1), place, place.Z > MiddleAt(place.X) ? -90 : 90);

        for (var i = 0; i < 90; i++)
        {
            var place = PlaceOf(random.Range(0, Steps + 3), random.Range(-8, 8)) with { Y = random.Range(0.6f, 2.6f) };
            Under(scenery, Kinds.Thing("Firefly", ChestEventModels.Firefly, isOnGround: false), place)
                .Add(new Drifter { Radius = random.Range(0.3f, 1), Speed = random.Range(0.2f, 0.6f), Bob = 0.2f });
        }

        for (var i = 0; i < 420; i++)
        {
            var step = random.Range(-3, Steps + 12);
            var side = random.Range(-1, 1);
            var isTree = i % 3 == 0;
            // Keeps the path clear, with trees further away than small plants. Beyond step 18 the
            // path has ended, so things may stand in its middle.
            var verge = step > Steps + 4 ? 0 : isTree ? 6.2f : 3.1f;
            var thing = isTree ? HomeWoods.AnyTree(random) : (i % 5) switch
            {
                0 => Kinds.Plant("Path bush", () => Trees.Bush()),
                1 => ReedlightFenModels.Glowcaps.Make(),
                2 => Kinds.Plant("Path lavender", () => Plants.Lavender()),
                _ => Kinds.Plant("Path tuft", () => Plants.Tuft()),
            };
            // The verge takes the sign of side, so the gap is kept on both sides. With a side of
            // -1, a tree lands at -6.2 - 16 = -22.2 and a bush at -3.1 - 7 = -10.1.
            Under(scenery, thing, PlaceOf(step, MathF.CopySign(verge, side) + side * (isTree ? 16 : 7)), random.Range(0, 360),
                random.Range(0.8f, 1.2f));
        }
    }

    private static GroundPainter Paint()
    {
        var layers = StageLooks.HazelGap.Layers;
        var data = new TerrainData(new Vector3(LandSize, 1, LandSize), 33, 257, layers);
        var weights = new float[data.WeightResolution, data.WeightResolution, layers.Length];
        for (var i = 0; i < data.WeightResolution * data.WeightResolution; i++)
        {
            var (row, column) = int.DivRem(i, data.WeightResolution);
            // Rows run along z and columns along x. Dividing by the resolution minus 1 puts the
            // last sample exactly on the far edge of the land.
            var place = LandCorner + new Vector3(column, 0, row) / (data.WeightResolution - 1) * LandSize;
            var noise = Noise.Perlin(place.X * 0.25f + 20, place.Z * 0.25f + 20);
            // Full near the middle of the path and gone beyond a distance of about 3.3, with noise
            // to fray the edge. The second factor ends the path between x = 35 and 38, which is
            // near step 18.
            var way = Smoothing.Rise(3.3f, 2.4f, MathF.Abs(place.Z - MiddleAt(place.X)) + noise - 0.5f) * Smoothing.Rise(38, 35, place.X);
            var patch = Smoothing.Rise(0.5f, 0.66f, noise) * (1 - way);
            // The three weights add up to 1, and patch is at most 1 - way, so none is negative.
            // The stage must have at least three layers.
            weights[row, column, 0] = 1 - way - patch;
            weights[row, column, 1] = patch;
            weights[row, column, 2] = way;
        }

        data.SetWeights(0, 0, weights);
        return new GroundPainter(data, 1024, Lamplight());
    }

    /// <summary>Returns the colour map with a warm, round patch below each lantern.</summary>
    private static TerrainColorMap Lamplight()
    {
        const float Reach = 4.4f;
        var light = new TerrainColorMap(256) { Haze = new Color(1, 0.68f, 0.28f) };
        for (var i = 0; i < light.Pixels.Length; i++)
        {
            var (row, column) = int.DivRem(i, light.Size);
            var place = LandCorner + new Vector3(column, 0, row) * LandSize / light.Size;
            var glow = Smoothing.Rise(Reach, 0.3f, Lanterns.Min(lantern => Vector3.Distance(lantern, place)));
            // Only the nearest lantern counts, so patches don't add up and the bytes stay in
            // range. A glow of 0 gives 128 and 0, 0.5 gives 191 and 50, and 1 gives 255 and 200.
            light.Pixels[i] = ((byte)(128 + 127 * glow), (byte)(200 * glow * glow));
        }

        return light;
    }
}
