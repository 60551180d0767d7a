/*
 * Builds the scene tree of the home farm: one root object with the land and everything that
 * stands, floats or grows on it. Places are given as flat spots (x, y), which HomeLand.ToWorld
 * turns into world x and z. Build creates the instance, whose constructor fetches the land's
 * surface, and then runs one method per group of things. Nearly all of them place through Put,
 * which takes the ground height from that surface, so the land has to exist before anything else.
 * Things on water, in the air or on the horizon get their height replaced or raised afterwards.
 */
using Pallmere.Game.World.Ambience;

namespace Pallmere.Content.Scenery;

/// <summary>The home farm as the player first sees it. Places count as those of <see cref="HomeLand"/>.</summary>
public sealed class HomeScenery
{
    private readonly SceneObject _root = new("Home scenery");
    /// <summary>
    /// Gives Put its ground heights and is the surface that SowMeadows sows on.
    /// </summary>
    private readonly TerrainSurface _land;

    private HomeScenery()
    {
        var land = HomeLand.Build();
        land.SetParent(_root, keepWorldPlacement: false);
        // Relies on HomeLand.Build attaching a TerrainSurface. Put reads from it, so it has to be
        // set before the first thing is placed.
        _land = land.Get<TerrainSurface>()!;
    }

    /// <summary>
    /// Each call builds a new tree. The HomeScenery instance is needed only while building; the
    /// returned root holds the result.
    /// </summary>
    public static SceneObject Build()
    {
        var scenery = new HomeScenery();
        scenery.BuildFarm();
        scenery.BuildFields();
        scenery.BuildShore();
        scenery.BuildYard();
        scenery.Populate();
        scenery.PlantTrees();
        scenery.SowMeadows();
        scenery.RaiseBackdrop();
        return scenery._root;
    }

    private void BuildFarm()
    {
        Put(Kinds.Building("Farmhouse", Buildings.Farmhouse, new Vector3(1.25f, 4.9f, 0.62f)), -4.2f, 9);
        Put(Kinds.Building("Barn", Buildings.Barn), 6.5f, 11);
        Put(Kinds.Building("Silo", Buildings.Silo), 11, 13);
        Put(Kinds.Building("Chicken coop", Buildings.ChickenCoop), -10, 2.6f);
        Put(Kinds.Building("Well", Buildings.Well), 1.6f, 5.6f);
        Put(Kinds.Building("Market stall", Buildings.MarketStall), 5.5f, -8.2f);
        Put(Kinds.Building("Cottage", () => Buildings.Cottage(Palette.Denim, Palette.Slate), new Vector3(-0.8f, 3.95f, 0.5f)), -23, 17.5f);
        // The mill is kept in a variable because the sails become its child and so follow its
        // place and its turn of 18.
        var mill = Put(Kinds.Building("Windmill", Buildings.Windmill), 22, 21, 18);
        var sails = Kinds.Thing("Windmill sails", Buildings.WindmillSails);
        sails.SetParent(mill, keepWorldPlacement: false);
        // Relative to the mill, not to the root, so the sails stay on the hub wherever the mill is
        // put.
        sails.Transform.LocalPosition = Buildings.SailsHub;
        // At 22 degrees per second a full turn takes about 16 seconds.
        sails.Add(new Spinner { DegreesPerSecond = new Vector3(0, 0, -22) });
    }

    private void BuildFields()
    {
        Put(Kinds.Field("Wheat", Crops.Wheat, 3, 8, 11), 12.5f, -2.5f);
        Put(Kinds.Field("Corn", Crops.Corn, 3, 7, 7), 20.5f, 1.8f);
        Put(Kinds.Field("Pumpkins", Crops.Pumpkin, 3, 4, 6, 0.8f), 14.5f, -10.5f);
        Put(Kinds.Field("Cabbages", Crops.Cabbage, 3, 5, 6), 21.5f, -6.5f);
        Put(Kinds.Field("Sunflowers", Crops.Sunflower, 3, 2, 8, 0.7f), 14.8f, 6.3f);
        Put(Kinds.Field("Carrots", Crops.Carrot, 3, 4, 5), -15, -9);
        Put(Kinds.Thing("Scarecrow", Yard.Scarecrow), 17.3f, -3.2f, 15);
        // The four sheep of Populate stand within about 2.6 units of this middle, so the pen and
        // the sheep have to be moved together.
        Fence(new Vector2(-6.5f, -6.5f), 5, 4);
    }

    private void BuildShore()
    {
        // Put uses a turn as it is, without the land's heading. Adding HomeLand.Heading here makes
        // the bridge follow if the heading changes.
        Afloat(Kinds.Thing("Bridge", () => Buildings.Bridge(9)), -15.6f, 9.2f, -68 + HomeLand.Heading, 0.55f);
        Afloat(Kinds.Thing("Jetty", Buildings.Jetty), -19, -3.5f, -62, 0.15f);
        // A negative last argument sinks the thing: the boat's origin lies 0.1 below the water
        // level, that of the ducks 0.02 below.
        Afloat(Kinds.Thing("Rowboat", Yard.Rowboat), -22.2f, -4.7f, 15, -0.1f);
        foreach (var (x, y) in new[] { (-24f, -5.5f), (-15.5f, 13.5f), (-16.8f, 14.2f) })
            Afloat(Folk.Duck(), x, y, 0, -0.02f);
        foreach (var (x, y, turn) in new[] { (-17.4f, 2.4f, 10f), (-13.6f, 16.4f, 80f), (-26.4f, -5.4f, 40f), (-19.7f, 6.5f, 120f) })
            Afloat(Kinds.Plant("Lily pads", Plants.LilyPads), x, y, turn, 0.01f);
    }

    private void BuildYard()
    {
        (Func<Sculptor> Model, string Name, float X, float Y, float Turn)[] things =
        [
            (Yard.Cart, "Cart", 2.4f, 8.8f, 60), (Yard.HayBale, "Hay bale", 10.6f, 8.4f, 20), (Yard.HayBale, "Hay bale", 11.9f, 8.9f, -30),
                (Yard.HayBale, "Hay bale", 11.1f, 9.9f, 5),
            (Yard.Woodpile, "Woodpile", -8.6f, 8.3f, 0), (Trees.Stump, "Stump", -9.9f, 6.9f, 0), (Yard.Barrel, "Barrel", -1, 9.5f, 0),
                (Yard.Barrel, "Barrel", -0.5f, 10.2f, 40),
            (Yard.Bench, "Bench", -6.1f, 5.6f, -20), (Yard.Laundry, "Laundry", -8.6f, 12.6f, 10),
                (Yard.Wheelbarrow, "Wheelbarrow", 7.8f, -3.7f, 130), (Yard.Signpost, "Signpost", -1.3f, -5.4f, -35),
            (Yard.LampPost, "Lamp post", -2.3f, 2.6f, 0), (Yard.LampPost, "Lamp post", 3.6f, -4.8f, 0),
                (Yard.LampPost, "Lamp post", -12.2f, 6.1f, 0), (Yard.Trough, "Trough", -3.9f, -8.6f, -35),
            (Buildings.Beehive, "Beehive", -1.7f, 15.5f, 10), (Buildings.Beehive, "Beehive", -0.6f, 15.7f, -5),
                (Yard.Haystack, "Haystack", 15.8f, 11.8f, 0), (Yard.Haystack, "Haystack", 18.5f, 13, 70),
            (Trees.Log, "Log", -20.5f, 13.4f, 30), (() => Yard.Crate(Palette.Tomato), "Crate of tomatoes", 7.5f, -8.1f, 20),
                (() => Yard.Crate(Palette.Carrot), "Crate of carrots", 8.1f, -7.3f, -15),
            (() => Tools.Basket(Palette.Tomato), "Basket of apples", 3.1f, 13.7f, 0), (Tools.WateringCan, "Watering can", 2.6f, 4.9f, 60),
        ];
        // Every row gets Leafy, which has the WIND switch that Solid lacks. A thing that needs
        // another material can't be a row here without a further column.
        foreach (var (model, name, x, y, turn) in things)
            Put(Kinds.Thing(name, model, Materials.Leafy), x, y, turn);
    }

    private void Populate()
    {
        Put(Folk.Waving("Rosa", People.Rosa), -0.6f, 3.2f, 168);
        Put(Folk.Working("Anton", People.Anton), 8.3f, -0.6f, 80);
        Put(Folk.Dog(), 0.9f, 2.3f, 195);
        Put(Folk.Cat(), -6.3f, 4.3f, 140);
        foreach (
            var (seed, x, y, turn) in new[] { (1, -5.3f, -4.6f, 150f), (2, -8, -6.9f, 60), (3, -4, -6.8f, -40), (1, -7.4f, -4.5f, 230) })
            Put(Folk.Sheep(seed), x, y, turn);
        Put(Folk.Cow(1), 2.5f, -14.2f, 120);
        Put(Folk.Cow(4), 21.6f, 12, 215);
        Put(Folk.Pig(), 9.6f, 6.6f, 190);
        // The remainder scatters the row without a random generator: i * 37 % 11 gives 0, 4, 8, 1,
        // 5, so y becomes 1.3, 1.94, 2.58, 1.46 and 2.1 while x advances by 0.8.
        for (var i = 0; i < 5; i++)
            Put(Folk.Chicken(i), -8.9f + i * 0.8f, 1.3f + i * 37 % 11 * 0.16f, i * 97);
        // The lift of 0.9 has to follow Put, which sets the whole position and would overwrite an
        // earlier one.
        foreach (var (wings, x, y) in new[] { (Palette.Cornflower, -3.1f, -1.4f), (Palette.Corn, 5.4f, 2.6f), (Palette.Poppy, -11, -3.5f) })
            Put(Folk.Butterfly(wings), x, y).Transform.LocalPosition += new Vector3(0, 0.9f, 0);
    }

    private void PlantTrees()
    {
        Put(Tree("Oak", Trees.Oak, 1), -10.8f, 10.8f, 0, 1.15f);
        Put(Tree("Cherry", Trees.Cherry, 3), 4.9f, 0.4f, 0, 0.95f);
        Put(Tree("Willow", Trees.Willow, 2), -14.5f, -1.2f, 0, 1.2f);
        Put(Tree("Maple", Trees.Maple, 2), 15.5f, 15.2f, 0, 1.1f);
        // Three columns by i % 3 and three rows by the whole-number division i / 3. For i = 5 that
        // is column 2, row 1: the spot (6.3, 18.9) with seed 3 and a turn of 355.
        for (var i = 0; i < 9; i++)
            Put(Tree("Apple tree", seed => Trees.Apple(seed), 1 + i % 3), 0.5f + i % 3 * 2.9f, 16.2f + i / 3 * 2.7f, i * 71, 0.85f);
        // The seed, 1 or 2, comes from the whole part of x: -12.3 gives 12, which is even, so 1;
        // 3.7 gives 3, so 2. Moving a bush in x can therefore change its shape as well as its
        // turn.
        foreach (
            var (x, y) in new[] {
            (-12.3f, 1.3f), (-7.1f, 10.9f), (3.7f, 14), (13.4f, 13.9f), (9.7f, -12.8f), (25.3f, 4), (-2.5f, -9.2f), (-20.5f, 11) })
            Put(Tree("Bush", Trees.Bush, 1 + (int)MathF.Abs(x) % 2), x, y, x * 50);
        PlantForest();
    }

    /// <summary>
    /// Tries 2600 random spots and plants a tree only where all the tests below let it, so the
    /// number of trees follows from the tests and is well below 2600.
    /// </summary>
    private void PlantForest()
    {
        (string Name, Func<int, Sculptor> Model)[] kinds =
            [("Pine", seed => Trees.Pine(seed)), ("Pine", seed => Trees.Pine(seed)), ("Small pine", seed => Trees.Pine(seed, 4)),
                ("Birch", Trees.Birch), ("Far oak", Trees.Bushy), ("Far maple", Trees.BushyMaple)];
        // The fixed seed repeats the same sequence. Rejected spots use fewer numbers than planted
        // ones, so changing a test, a range or the order of the draws moves all the trees after
        // it.
        var random = new Random(5);
        for (var i = 0; i < 2600; i++)
        {
            var spot = new Vector2(random.Range(-70, 70), random.Range(-26, 95));
            var height = HomeLand.HeightAt(spot);
            // Two factors: the distance from about (2, 2), compared with 21 and 30, keeps the farm
            // open, and the noise breaks the forest into groves. For the spot (20, 20) the
            // distance is the length of (18, 19), about 26.2, between the two limits. As they are
            // multiplied, a zero in either means no tree.
            var wild = HomeLand.Rise(21, 30, (spot * new Vector2(1, 1.05f) - new Vector2(2, 2)).Length()) * HomeLand.Rise(
                0.42f, 0.58f, Noise.Perlin(spot.X * 0.09f, spot.Y * 0.09f + 3));
            // Chance comes last, so a number is drawn only for spots that pass the height, road
            // and river tests. The factor 0.55 thins out even the densest forest.
            if (height < -0.1f || HomeLand.RoadAt(spot) < 2.6f || HomeLand.RiverAt(spot) < 4.5f || !random.Chance(wild * 0.55f))
                continue;
            // The two centres are the places of the windmill and the cottage in BuildFarm; change
            // them together, or trees may grow into the buildings. The && binds tighter than the
            // ||, so the last test is one strip: (0, -5) is skipped, (50, -5) is not.
            if (Vector2.Distance(spot, new Vector2(22, 21)) < 6 || Vector2.Distance(spot, new Vector2(-23, 17.5f)) < 5 || spot.Y < 1
                && MathF.Abs(spot.X) < 38)
                continue;
            // Pine is listed twice in kinds, which doubles its share. The upper bound of Next is
            // exclusive, so the seeds below are 1 to 3.
            var (name, model) = random.Pick(kinds);
            Put(Tree(name, model, random.Next(1, 4)), spot.X, spot.Y, random.Range(0, 360), random.Range(0.85f, 1.45f));
        }
    }

    private void SowMeadows()
    {
        // Opposite corners of a square with a side of 88 around HomeLand.Middle. They go to
        // growth.Sow without ToWorld, unlike the spots elsewhere in this class.
        var (from, to) = (HomeLand.Middle - new Vector2(44), HomeLand.Middle + new Vector2(44));
        Sow("Grass", () => Plants.Tuft(), (grass, _) => grass * 1.8f, 1, takesGroundColor: true);
        // Each kind of flower reads the noise at its own scale or offset, so the patches of
        // daisies, poppies and lavender don't coincide. Multiplying by grass keeps them off ground
        // where no grass grows.
        Sow("Daisies", () => Plants.Flowers(Palette.Daisy, Palette.Corn, 2), (grass, spot) =>
            grass * HomeLand.Rise(0.6f, 0.74f, Noise.Perlin(spot.X * 0.16f, spot.Y * 0.16f)) * 0.9f, 2);
        Sow("Poppies", () => Plants.Flowers(Palette.Poppy, Palette.Coal), (grass, spot) =>
            grass * HomeLand.Rise(0.62f, 0.76f, Noise.Perlin(spot.X * 0.14f + 30, spot.Y * 0.14f)) * 0.8f, 3);
        Sow("Lavender", () => Plants.Lavender(), (grass, spot) =>
            grass * HomeLand.Rise(0.66f, 0.78f, Noise.Perlin(spot.X * 0.12f, spot.Y * 0.12f + 60)) * 0.8f, 4);
        // Reeds ignore the grass value and depend on the ground height alone: outside the band
        // from -0.95 to -0.35 the density is 0.
        Sow("Reeds", () => Plants.Reeds(), (_, spot) =>
            HomeLand.HeightAt(spot) is > -0.95f and < -0.35f
            ? 1.7f * HomeLand.Rise(0.45f, 0.6f, Noise.Perlin(spot.X * 0.2f, spot.Y * 0.2f + 9)) : 0, 5);
        // Beside the road, at 1.3 to 2, the density is a flat 0.2 wherever there is any grass;
        // elsewhere it is 0.006 times the grass value. The last factor removes stones from ground
        // at -0.8 or lower.
        Sow("Stones", () => Plants.Rock(), (grass, spot) =>
            (HomeLand.RoadAt(spot) is > 1.3f and < 2 && grass > 0 ? 0.2f : 0.006f * grass) * (HomeLand.HeightAt(spot) > -0.8f ? 1 : 0),
            6, Materials.Solid, size: 0.45f);

        void Sow(
            string name, Func<Sculptor> model, Func<float, Vector2, float> density, int seed, Material? material = null,
            bool takesGroundColor = false, float size = 1)
        {
            // The density function receives world places. The "is var" pattern always matches and
            // only names the converted spot, so that GrassAt and the density share one call of
            // ToSpot.
            var growth = new Growth(name, SharedMeshes.Get(name, model))
            {
                Density = world => HomeLand.ToSpot(world) is var spot ? density(HomeLand.GrassAt(spot), spot) : 0,
                Material = material ?? Materials.Lawn,
                TakesGroundColor = takesGroundColor,
                Size = size,
                Seed = seed,
            };
            growth.Sow(_land, from, to).SetParent(_root, keepWorldPlacement: false);
        }
    }

    private void RaiseBackdrop()
    {
        new SceneObject("Sky", _root).Add(new SkyRenderer { Material = Materials.Sky });
        var (near, far) = (Color.Lerp(Palette.Pine, Palette.Slate, 0.35f), Color.Lerp(Palette.Slate, Palette.Lavender, 0.35f));
        // The two near ranges overlap in front of a longer, higher and paler one. The division by
        // 18 makes the third argument of Mountains follow the length: 130 gives 7, 150 gives 8 and
        // 330 gives 18.
        foreach (var (x, y, length, height, seed, color) in new[]
            { (-62f, 116f, 130f, 13f, 3, near), (80f, 122f, 150f, 15f, 8, near), (10f, 165f, 330f, 27f, 5, far) })
        {
            var range = new SceneObject("Mountains", _root).Add(new MeshRenderer { Material = Materials.Solid, CastsShadows = false });
            // The mesh goes through the renderer's own Own method, so the renderer has to exist
            // first and the mesh can't be set in its initializer.
            range.Mesh = range.Own(
                Backdrop.Mountains(length, height, (int)(length / 18), color, Color.Lerp(color, Palette.Blossom, 0.45f), seed));
            SetFar(range.SceneObject, x, y, HomeLand.WaterLevel);
        }

        // Clouds don't use Put, which would take their height from the ground and reset their
        // scale. The seed also goes into the name, so each shape has a name of its own.
        foreach (var (x, y, height, size, seed) in new[]
            { (-52f, 118f, 15f, 5f, 1), (-16f, 128f, 21f, 4.5f, 2), (24f, 116f, 14f, 4f, 3), (56f, 124f, 21f, 5.5f, 4),
                (-85f, 112f, 20f, 5.5f, 5), (95f, 112f, 17f, 5f, 6) })
        {
            var cloud = Kinds.Thing($"Cloud {seed}", () => Backdrop.Cloud(seed));
            cloud.Get<MeshRenderer>()!.CastsShadows = false;
            cloud.Transform.LocalScale = new Vector3(size);
            cloud.SetParent(_root, keepWorldPlacement: false);
            SetFar(cloud, x, y, height);
            cloud.Add(new Drifter { Radius = 9, Speed = 0.12f, KeepsHeading = true });
        }

        // Placed with Put rather than Afloat, because it needs a scale and the returned object for
        // its Drifter. The ground height that Put sets is then replaced by one just below the
        // water level.
        var sail = Put(Kinds.Thing("Sailboat", Backdrop.Sailboat), 14, 60, 0, 1.5f);
        sail.Transform.LocalPosition = sail.Transform.LocalPosition with { Y = HomeLand.WaterLevel - 0.1f };
        sail.Add(new Drifter { Radius = 7, Speed = 0.35f, Bob = 0.06f });
        // The heights are added to the ground height from Put: 9, 10.2, 11.4, 9 and 10.2.
        for (var i = 0; i < 5; i++)
            Put(Folk.Gull(), -8 + i * 3.1f, 52 + i * 2).Transform.LocalPosition += new Vector3(0, 9 + i % 3 * 1.2f, 0);
    }

    /// <summary>
    /// Places a thing at a fixed height, whatever the ground does, and turns it with the land. It
    /// sets local values, so the thing must already be a child of the root; its scale is left
    /// alone.
    /// </summary>
    private static void SetFar(SceneObject thing, float x, float y, float height)
    {
        var place = HomeLand.ToWorld(new Vector2(x, y));
        thing.Transform.LocalPosition = new Vector3(place.X, height, place.Y);
        thing.Transform.LocalRotation = Rotation.Euler(0, HomeLand.Heading, 0);
    }

    /// <summary>
    /// The seed is part of the name, as in "Oak 1", so trees with different shapes never share a
    /// name. "Small pine" is a separate name for the same reason.
    /// </summary>
    private static SceneObject Tree(string name, Func<int, Sculptor> model, int seed) => Kinds.Plant($"{name} {seed}", () => model(seed));

    /// <summary>A square of rails with a gate in its near side, its middle at the spot.</summary>
    private void Fence(Vector2 middle, int across, int along)
    {
        var pen = new SceneObject("Pen");
        // Half the size of the pen. For 5 across and 4 along the corners lie 2.5 and 2 fence
        // lengths from the middle.
        var half = new Vector2(across, along) * Yard.FenceLength / 2;
        for (var i = 0; i < across; i++)
        {
            // The gate replaces the middle rail: for 5 across, 5 / 2 is 2, the third of five. An
            // even number has no middle rail, and the gate then lies one place past the centre
            // line.
            AddRail(-half.X + i * Yard.FenceLength, -half.Y, 0, i == across / 2);
            // The far side is laid from the opposite corner and turned by 180, so that its rails
            // run back towards the first corner. The sides below follow the same scheme with 90
            // and -90.
            AddRail(half.X - i * Yard.FenceLength, half.Y, 180, false);
        }

        for (var i = 0; i < along; i++)
        {
            AddRail(-half.X, half.Y - i * Yard.FenceLength, 90, false);
            AddRail(half.X, -half.Y + i * Yard.FenceLength, -90, false);
        }

        // Only the pen itself is set on the ground. The rails keep a local height of 0 and all
        // stand at the ground height of the middle, so a pen needs fairly level ground.
        Put(pen, middle.X, middle.Y);

        void AddRail(float x, float z, float turn, bool isGate)
        {
            var rail = isGate ? Kinds.Thing("Gate", Yard.Gate) : Kinds.Thing("Fence", () => Yard.Fence());
            rail.SetParent(pen, keepWorldPlacement: false);
            rail.Transform.LocalPosition = new Vector3(x, 0, z);
            rail.Transform.LocalRotation = Rotation.Euler(0, turn, 0);
        }
    }

    /// <summary>
    /// Sets the parent, position, rotation and scale of a thing, so changes to these belong after
    /// the call. World values are used as local ones, which holds as long as the root isn't moved
    /// or turned.
    /// </summary>
    private SceneObject Put(SceneObject thing, float x, float y, float turn = 0, float scale = 1)
    {
        var place = HomeLand.ToWorld(new Vector2(x, y));
        thing.SetParent(_root, keepWorldPlacement: false);
        thing.Transform.LocalPosition = new Vector3(place.X, _land.HeightAt(place.X, place.Y), place.Y);
        thing.Transform.LocalRotation = Rotation.Euler(0, turn, 0);
        thing.Transform.LocalScale = new Vector3(scale);
        return thing;
    }

    /// <summary>On the water, or a little above it.</summary>
    private void Afloat(SceneObject thing, float x, float y, float turn, float above)
    {
        // Put supplies x, z and the turn; its ground height, here that of the river bed, is thrown
        // away.
        var transform = Put(thing, x, y, turn).Transform;
        transform.LocalPosition = transform.LocalPosition with { Y = HomeLand.WaterLevel + above };
    }
}
