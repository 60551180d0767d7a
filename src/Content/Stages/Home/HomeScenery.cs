using System.Collections;

namespace Pallmere.Content.Stages;

/// <summary>The home farm as the player first sees it: what people have built there, and who lives in it.</summary>
public sealed class HomeScenery
{
    private readonly Site _site;

    private HomeScenery(Site site) => _site = site;

    /// <summary>Builds a part of it with each step, so that the window stays awake meanwhile.</summary>
    public static IEnumerator Build(SceneObject parent)
    {
        var root = new SceneObject("Home scenery", parent);
        var ground = BackgroundWork.Run(HomeLand.Shape);
        while (!ground.IsCompleted)
            yield return null;
        var land = HomeLand.Build(ground.Result);
        land.SetParent(root, keepWorldPlacement: false);
        yield return null;
        var site = new Site(root, land.Get<TerrainSurface>()!);
        var scenery = new HomeScenery(site);
        Action[] parts =
        [
            scenery.BuildFarm, scenery.BuildFields, scenery.BuildShore, scenery.BuildYard, scenery.Populate,
            () => HomeWoods.Plant(site), () => HomeHorizon.Raise(site),
        ];
        foreach (var part in parts)
        {
            part();
            yield return null;
        }

        yield return HomeMeadows.Sow(site);
        while (!SharedMeshes.AreShaped)
            yield return null;
    }

    private void BuildFarm()
    {
        _site.Put(Kinds.Building("Farmhouse", Buildings.Farmhouse, new Vector3(1.25f, 4.9f, 0.62f)), -4.2f, 9);
        _site.Put(Kinds.Building("Barn", Buildings.Barn), 6.5f, 11);
        _site.Put(Kinds.Building("Silo", Buildings.Silo), 11, 13);
        _site.Put(Kinds.Building("Chicken coop", Buildings.ChickenCoop), -10, 2.6f);
        _site.Put(Kinds.Building("Well", Buildings.Well), 1.6f, 5.6f);
        _site.Put(Kinds.Building("Market stall", Buildings.MarketStall), 5.5f, -8.2f);
        _site.Put(
            Kinds.Building("Cottage", () => Buildings.Cottage(Palette.Denim, Palette.Slate), new Vector3(-0.8f, 3.95f, 0.5f)), -23, 17.5f);
        var mill = _site.Put(Kinds.Building("Windmill", Buildings.Windmill), 22, 21, 18);
        var sails = Kinds.Thing("Windmill sails", Buildings.WindmillSails, isOnGround: false);
        sails.SetParent(mill, keepWorldPlacement: false);
        sails.Transform.LocalPosition = Buildings.SailsHub;
        sails.Add(new Spinner { DegreesPerSecond = new Vector3(0, 0, -22) });
    }

    private void BuildFields()
    {
        foreach (var plot in Plot.All)
            _site.Put(Kinds.Field(plot), plot.X, plot.Y);
        _site.Put(Kinds.Thing("Scarecrow", Yard.Scarecrow), 17.3f, -3.2f, 15);
        BuildPen(new Vector2(-6.5f, -6.5f), 5, 4);
        _site.PutRow(
            i => Kinds.Thing($"Stone wall {i % 2}", () => Yard.StoneWall(i % 2)), Yard.FenceLength, new Vector2(4.9f, -13.2f),
            new Vector2(8.3f, -19.5f));
    }

    private void BuildShore()
    {
        _site.PutAfloat(Kinds.Thing("Bridge", () => Buildings.Bridge(9)), -15.6f, 9.2f, -68 + HomeLand.Heading, 0.55f);
        _site.PutAfloat(Kinds.Thing("Jetty", Buildings.Jetty), -19, -3.5f, -62, 0.15f);
        _site.PutAfloat(Kinds.Thing("Rowboat", Yard.Rowboat), -22.2f, -4.7f, 15, -0.1f);
        foreach (var (x, y) in new[] { (-24f, -5.5f), (-15.5f, 13.5f), (-16.8f, 14.2f) })
            _site.PutAfloat(Folk.Duck(), x, y, 0, -0.02f);
        foreach (var (x, y, turn) in new[] { (-17.4f, 2.4f, 10f), (-13.6f, 16.4f, 80f), (-26.4f, -5.4f, 40f), (-19.7f, 6.5f, 120f) })
            _site.PutAfloat(Kinds.Plant("Lily pads", Plants.LilyPads), x, y, turn, 0.01f);
    }

    private void BuildYard()
    {
        (string Name, Func<Sculptor> Model, float X, float Y, float Turn)[] things =
        [
            ("Cart", Yard.Cart, 2.4f, 8.8f, 60),
            ("Hay bale", Yard.HayBale, 10.6f, 8.4f, 20),
            ("Hay bale", Yard.HayBale, 11.9f, 8.9f, -30),
            ("Hay bale", Yard.HayBale, 11.1f, 9.9f, 5),
            ("Hay bale", Yard.HayBale, -20.5f, -17, 70),
            ("Hay bale", Yard.HayBale, -22.3f, -19.5f, 25),
            ("Hay bale", Yard.HayBale, -18.6f, -22, -40),
            ("Haystack", Yard.Haystack, 15.8f, 11.8f, 0),
            ("Haystack", Yard.Haystack, 18.5f, 13, 70),
            ("Woodpile", Yard.Woodpile, -8.6f, 8.3f, 0),
            ("Stump", Trees.Stump, -9.9f, 6.9f, 0),
            ("Log", Trees.Log, -20.5f, 13.4f, 30),
            ("Barrel", Yard.Barrel, -1, 9.5f, 0),
            ("Barrel", Yard.Barrel, -0.5f, 10.2f, 40),
            ("Bench", Yard.Bench, -6.1f, 5.6f, -20),
            ("Bench", Yard.Bench, -2.2f, -22.8f, 190),
            ("Laundry", Yard.Laundry, -8.6f, 12.6f, 10),
            ("Wheelbarrow", Yard.Wheelbarrow, 7.8f, -3.7f, 130),
            ("Signpost", Yard.Signpost, -1.3f, -5.4f, -35),
            ("Lamp post", Yard.LampPost, -2.3f, 2.6f, 0),
            ("Lamp post", Yard.LampPost, 3.6f, -4.8f, 0),
            ("Lamp post", Yard.LampPost, -12.2f, 6.1f, 0),
            ("Trough", Yard.Trough, -3.9f, -8.6f, -35),
            ("Beehive", Buildings.Beehive, -1.7f, 15.5f, 10),
            ("Beehive", Buildings.Beehive, -0.6f, 15.7f, -5),
            ("Beehive", Buildings.Beehive, -8, -18.6f, 20),
            ("Beehive", Buildings.Beehive, -7.2f, -19.6f, 40),
            ("Crate of tomatoes", static () => Yard.Crate(Palette.Tomato), 7.5f, -8.1f, 20),
            ("Crate of carrots", static () => Yard.Crate(Palette.Carrot), 8.1f, -7.3f, -15),
            ("Basket of apples", static () => Tools.Basket(Palette.Tomato), 3.1f, 13.7f, 0),
            ("Basket of apples", static () => Tools.Basket(Palette.Tomato), -3.2f, -14.9f, 0),
            ("Watering can", Tools.WateringCan, 2.6f, 4.9f, 60),
        ];
        foreach (var (name, model, x, y, turn) in things)
            _site.Put(Kinds.Plant(name, model), x, y, turn);
    }

    private void Populate()
    {
        _site.Put(Folk.Busy(Villagers.Rosa, HumanActivity.Wave), -0.6f, 3.2f, 168);
        _site.Put(Folk.Busy(Villagers.Anton, HumanActivity.Sow), 8.3f, -0.6f, 80);
        _site.Put(Folk.Dog(), 0.9f, 2.3f, 195);
        _site.Put(Folk.Cat(), -6.3f, 4.3f, 140);
        foreach (var (seed, x, y, turn) in new[]
        {
            (1, -5.3f, -4.6f, 150f), (2, -8, -6.9f, 60), (3, -4, -6.8f, -40), (1, -7.4f, -4.5f, 230),
        })
            _site.Put(Folk.Sheep(seed), x, y, turn);
        _site.Put(Folk.Cow(1), 2.5f, -14.2f, 120);
        _site.Put(Folk.Cow(4), 21.6f, 12, 215);
        _site.Put(Folk.Pig(), 9.6f, 6.6f, 190);
        for (var i = 0; i < 5; i++)
            _site.Put(Folk.Chicken(i), -8.9f + i * 0.8f, 1.3f + i * 37 % 11 * 0.16f, i * 97);
        foreach (var (wings, x, y) in new[]
        {
            (Palette.Cornflower, -3.1f, -1.4f), (Palette.Corn, 5.4f, 2.6f), (Palette.Poppy, -11, -3.5f), (Palette.Daisy, -12, -16),
        })
            _site.Put(Folk.Butterfly(wings), x, y).Transform.LocalPosition += new Vector3(0, 0.9f, 0);
    }

    /// <summary>A square of rails with a gate in its near side, its middle at the spot.</summary>
    private void BuildPen(Vector2 middle, int across, int along)
    {
        var pen = new SceneObject("Pen");
        var half = new Vector2(across, along) * Yard.FenceLength / 2;
        for (var i = 0; i < across; i++)
        {
            AddRail(-half.X + i * Yard.FenceLength, -half.Y, 0, i == across / 2);
            AddRail(half.X - i * Yard.FenceLength, half.Y, 180, false);
        }

        for (var i = 0; i < along; i++)
        {
            AddRail(-half.X, half.Y - i * Yard.FenceLength, 90, false);
            AddRail(half.X, -half.Y + i * Yard.FenceLength, -90, false);
        }

        _site.Put(pen, middle.X, middle.Y);

        void AddRail(float x, float z, float turn, bool isGate)
        {
            var rail = isGate ? Kinds.Thing("Gate", Yard.Gate) : Kinds.Thing("Fence", static () => Yard.Fence());
            rail.SetParent(pen, keepWorldPlacement: false);
            rail.Transform.LocalPosition = new Vector3(x, 0, z);
            rail.Transform.LocalRotation = Rotation.Euler(0, turn, 0);
        }
    }
}
